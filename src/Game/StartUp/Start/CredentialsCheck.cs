using System.Globalization;

namespace Game;

/// <summary>The rules for valid names and passwords. The server applies the same rules.</summary>
public static class CredentialsCheck
{
    const int minNameLength = 2, minNamePrintableCount = 1;
    const int minPasswordLength = 6, minPasswordLetterCount = 1, minPasswordDigitCount = 1;

    public static Term NameRules => Terms.UI.NameEntryRules.With(minNameLength, minNamePrintableCount);
    public static Term PasswordRules => Terms.UI.PasswordEntryRules.With(minPasswordLength, minPasswordLetterCount, minPasswordDigitCount);

    public static bool IsValidName(string? name) => name?.Length >= minNameLength && name.Count(IsPartOfWord) >= minNamePrintableCount;

    public static bool IsValidPassword(string? password) =>
        password?.Length >= minPasswordLength
        && password.Count(char.IsLetter) >= minPasswordLetterCount && password.Count(char.IsDigit) >= minPasswordDigitCount;

    static bool IsPartOfWord(char sign) =>
        char.IsLetter(sign) || char.GetUnicodeCategory(sign) is
            UnicodeCategory.NonSpacingMark or UnicodeCategory.DecimalDigitNumber or UnicodeCategory.ConnectorPunctuation;
}
