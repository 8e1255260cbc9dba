using System.Numerics;
using System.Security.Cryptography;

namespace Utility;

/// <summary>
/// Base58 encoding of withdrawal addresses, with a four-byte checksum. The checksum comes from a single SHA-256, not the double hash that is
/// usual with this alphabet. Decoding takes quadratic time, so limit the length of outside input first. Log lines go to the caller's
/// <c>log</c> and never contain a whole address.
/// </summary>
public static class Base58
{
    const string Base58Alphabet = "123456789ABCDEFGHJKLMNPQRSTUVWXYZabcdefghijkmnopqrstuvwxyz";
    const int CheckSumSize = 4;

    /// <summary>Characters logged at each end of an address.</summary>
    const int LoggedLength = 4;

    public static string Encode(ReadOnlySpan<byte> data) => EncodePlain([.. data, .. GetCheckSum(data)]);

    /// <summary>Decodes an address; null if it has an invalid character or a wrong checksum.</summary>
    public static byte[]? Decode(string data, Action<string>? log = null)
    {
        if (DecodePlain(data, log) is not { } decoded) return null;
        var payload = WithoutCheckSum(decoded);
        var isCorrect = decoded.AsSpan(payload.Length).SequenceEqual(GetCheckSum(payload));
        log?.Invoke($"[Decode] Base58 address {Abbreviate(data)} checksum {(isCorrect ? "is correct" : "invalid")}");
        return isCorrect ? payload : null;
    }

    /// <summary>A diagnostic: decodes an address, encodes its payload again and decodes that, logging each step.</summary>
    public static void Check(string data, Action<string> log)
    {
        log($"[Check] Checking address {Abbreviate(data)}");
        if (DecodePlain(data, log) is not { } decoded) return;
        log($"[Check] decoded[{decoded.Length}]");
        var payload = WithoutCheckSum(decoded);
        log($"[Check] dataItself[{payload.Length}]");
        var back = Encode(payload);
        log($"[Check] backEncode={Abbreviate(back)}");
        log($"[Check] Source {Abbreviate(data)} {(data == back ? "equal" : "not equal")} destination {Abbreviate(back)}");
        log(Decode(back, log) is { } again ? $"[Check] backDecode[{again.Length}]" : "[Check] backDecode is null");
    }

    /// <summary>The form of an address for logs: its first and last four characters, or none if that would be all of it.</summary>
    public static string Abbreviate(string address) =>
        address.Length > 2 * LoggedLength ? $"{address[..LoggedLength]}...{address[^LoggedLength..]}" : "...";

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
    public static byte[]? DecodePlain(string data, Action<string>? log = null)
    {
        var number = BigInteger.Zero;
        foreach (var letter in data)
        {
            var digit = Base58Alphabet.IndexOf(letter);
            if (digit < 0)
            {
                log?.Invoke($"[DecodePlain] Invalid Base58 character '{letter}'");
                return null;
            }
            number = number * 58 + digit;
        }
        var zeros = data.Length - data.TrimStart('1').Length;
        return [.. new byte[zeros], .. number.IsZero ? [] : number.ToByteArray(isUnsigned: true, isBigEndian: true)];
    }

    static byte[] WithoutCheckSum(byte[] decoded) => decoded[..Math.Max(0, decoded.Length - CheckSumSize)];

    static int LeadingZeros(ReadOnlySpan<byte> input) =>
        input.IndexOfAnyExcept((byte)0) is var first && first < 0 ? input.Length : first;
}
