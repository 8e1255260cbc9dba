namespace Game;

/// <summary>The rules for valid names and passwords. The server applies the same rules.</summary>
public static class CredentialsCheck
{
    static readonly int minNameLength = NameRule.MinLength, minNamePrintableCount = NameRule.MinWordCharacters;
    static readonly int minPasswordLength = PasswordRule.MinLength, minPasswordLetterCount = 1, minPasswordDigitCount = 1;

    public static Term NameRules => Terms.UI.NameEntryRules.With(minNameLength, minNamePrintableCount);
    public static Term PasswordRules => Terms.UI.PasswordEntryRules.With(minPasswordLength, minPasswordLetterCount, minPasswordDigitCount);

    public static bool IsValidName(string? name) => name is not null && NameRule.Check(name) == NameFault.None;

    /// <summary>The message that explains why an invalid name is refused.</summary>
    public static Term NameRefusal(string name) => NameRule.Check(name) switch
    {
        NameFault.TooLong => Terms.Screens.NameRule_TooLongText.With(NameRule.MaxLength),
        NameFault.ControlCharacter => Terms.Screens.NameRule_ControlCharacterText,
        NameFault.TooManyAccents => Terms.Screens.NameRule_TooManyAccentsText,
        _ => NameRules,
    };

    public static bool IsValidPassword(string? password) => password is not null && PasswordRule.IsValid(password);
}
