using System.Security.Cryptography;
using System.Text;

namespace Storage;

/// <summary>The SHA-256 of a JSON object, stored as its first property. It covers every byte that follows that property.</summary>
static class Checksum
{
    const int HexLength = SHA256.HashSizeInBytes * 2;

    static ReadOnlySpan<byte> Opening => "{\"Checksum\":\""u8;
    static ReadOnlySpan<byte> Closing => "\","u8;
    static int PrefixLength => Opening.Length + HexLength + Closing.Length;

    /// <summary>Returns the bytes that open the object.</summary>
    /// <param name="rest">The object without its opening brace, in parts.</param>
    public static byte[] PrefixFor(params ReadOnlySpan<ReadOnlyMemory<byte>> rest)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (var part in rest) hash.AppendData(part.Span);
        return [.. Opening, .. Encoding.ASCII.GetBytes(Convert.ToHexString(hash.GetHashAndReset())), .. Closing];
    }

    public static bool IsIn(ReadOnlySpan<byte> content) => content.StartsWith(Opening);

    public static bool Matches(ReadOnlyMemory<byte> content) =>
        content.Length > PrefixLength && content.Span.StartsWith(PrefixFor(content[PrefixLength..]));
}
