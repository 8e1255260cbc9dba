namespace Server;

/// <summary>Validates names, e-mail addresses and passwords. The client makes the same checks before it calls.</summary>
static class Credentials
{
    public static bool IsName(string text) => NameRule.Check(text) == NameFault.None;

    public static bool IsPassword(string text) => PasswordRule.IsValid(text);

    public static bool IsEmail(string text) => EmailRule.IsValid(text);
}
