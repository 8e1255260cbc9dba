namespace RPC;

/// <summary>Which passwords are valid. The game checks before it calls, so that it can say why; the server checks again.</summary>
public static class PasswordRule
{
    /// <summary>In UTF-16 code units.</summary>
    public const int MinLength = 6, MaxLength = 200;

    public static bool IsValid(string password) =>
        password.Length is >= MinLength and <= MaxLength && password.Any(char.IsLetter) && password.Any(char.IsDigit);
}
