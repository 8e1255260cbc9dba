using Utility;

namespace Server;

static class WalletAddress
{
    /// <param name="size">The number of bytes besides the checksum.</param>
    public static bool IsValid(string text, int size) => text.Length <= Limits.WalletAddressLength && Base58.Decode(text)?.Length == size;
}
