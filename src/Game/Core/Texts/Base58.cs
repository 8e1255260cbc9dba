using System.Numerics;
using System.Security.Cryptography;

namespace Game;

/// <summary>
/// Base58 encoding of withdrawal addresses, with a four-byte checksum. The checksum comes from a single SHA-256, not the double hash that is
/// usual with this alphabet.
/// </summary>
public static class Base58
{
    const string Base58Alphabet = "123456789ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz";
    const int CheckSumSize = 4;

    public static string Encode(ReadOnlySpan<byte> data) => EncodePlain([.. data, .. GetCheckSum(data)]);

    /// <summary>Decodes an address; null if it has an invalid character or a wrong checksum.</summary>
    public static byte[]? Decode(string data)
    {
        if (DecodePlain(data) is not { } decoded) return null;
        var payload = decoded[..Math.Max(0, decoded.Length - CheckSumSize)];
        var isCorrect = decoded.AsSpan(payload.Length).SequenceEqual(GetCheckSum(payload));
        Log.Info($"[Decode] Base58 address {data} checksum {(isCorrect ? "is correct" : "invalid")}");
        return isCorrect ? payload : null;
    }

    public static byte[] GetCheckSum(ReadOnlySpan<byte> input) => SHA256.HashData(input)[..CheckSumSize];

    /// <summary>Encodes without a checksum. Each leading zero byte becomes a "1".</summary>
    public static string EncodePlain(ReadOnlySpan<byte> input)
    {
        var digits = new Stack<char>();
        for (var number = new BigInteger(input, isUnsigned: true, isBigEndian: true); number > 0; number /= 58)
            digits.Push(Base58Alphabet[(int)(number % 58)]);
        return new string('1', LeadingZeros(input)) + string.Concat(digits);
    }

    /// <summary>Decodes without a checksum; null if a character is not in the alphabet.</summary>
    public static byte[]? DecodePlain(string data)
    {
        var number = BigInteger.Zero;
        foreach (var letter in data)
        {
            var digit = Base58Alphabet.IndexOf(letter);
            if (digit < 0)
            {
                Log.Info($"[DecodePlain] Invalid Base58 character '{letter}'");
                return null;
            }
            number = number * 58 + digit;
        }
        var zeros = data.Length - data.TrimStart('1').Length;
        return [.. new byte[zeros], .. number.IsZero ? [] : number.ToByteArray(isUnsigned: true, isBigEndian: true)];
    }

    static int LeadingZeros(ReadOnlySpan<byte> input) =>
        input.IndexOfAnyExcept((byte)0) is var first && first < 0 ? input.Length : first;
}
