using System.Text;
using static System.Globalization.UnicodeCategory;

namespace RPC;

public enum NameFault { None, TooShort, TooLong, ControlCharacter, TooManyAccents }

/// <summary>
/// Which names are valid, those of schools too. The game checks before it calls, so that it can say why; the server checks again, and keeps the
/// clean text.
/// </summary>
public static class NameRule
{
    /// <summary>In UTF-16 code units.</summary>
    public const int MinLength = 2, MaxLength = 30;

    public const int MinWordCharacters = 1;

    public static NameFault Check(string name)
    {
        var clean = WrittenText.Clean(name, out var fault);
        if (clean.Length > MaxLength) return NameFault.TooLong;
        if (fault != NameFault.None) return fault;
        var wordCharacters = clean.EnumerateRunes().Count(IsWordCharacter);
        return clean.Length < MinLength || wordCharacters < MinWordCharacters ? NameFault.TooShort : NameFault.None;
    }

    static bool IsWordCharacter(Rune sign) =>
        Rune.IsLetter(sign) || Rune.GetUnicodeCategory(sign) is NonSpacingMark or DecimalDigitNumber or ConnectorPunctuation;
}
