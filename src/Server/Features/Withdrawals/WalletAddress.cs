using Utility;

namespace Server;

static class WalletAddress
{
    /// <summary>Above the length of any valid address. Decoding takes quadratic time.</summary>
    const int MaxLength = 64;

    /// <param name="size">The number of bytes besides the checksum.</param>
    public static bool IsValid(string text, int size) => text.Length <= MaxLength && Base58.Decode(text)?.Length == size;
}
