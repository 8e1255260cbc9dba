using System.Net.Mail;
using System.Text.RegularExpressions;

namespace Server;

/// <summary>What a name, an address and a password must look like. The client says the same before it asks.</summary>
static class Credentials
{
    const int LongestName = 30, LongestEmail = 200, LongestPassword = 200;

    public static bool IsName(string text) =>
        text.Length is >= 2 and <= LongestName && Regex.IsMatch(text, @"\w") && !text.Any(char.IsControl);

    public static bool IsPassword(string text) =>
        text.Length is >= 6 and <= LongestPassword && text.Any(char.IsLetter) && text.Any(char.IsDigit);

    public static bool IsEmail(string text) => text.Length <= LongestEmail && MailAddress.TryCreate(text, out var address) && address.Address == text;
}
