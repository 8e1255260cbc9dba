namespace Server;

/// <summary>Validates names, e-mail addresses and passwords. The client makes the same checks before it calls.</summary>
static class Credentials
{
    const int MaxPasswordLength = 200;

    public static bool IsName(string text) => NameRule.Check(text) == NameFault.None;

    public static bool IsPassword(string text) =>
        text.Length is >= 6 and <= MaxPasswordLength && text.Any(char.IsLetter) && text.Any(char.IsDigit);

    public static bool IsEmail(string text) => EmailRule.IsValid(text);
}
