using System.Globalization;
using System.Text;
using static System.Globalization.UnicodeCategory;

namespace RPC;

public enum NameFault { None, TooShort, TooLong, ControlCharacter, TooManyAccents }

/// <summary>Which player names are valid. The game checks before it calls, so that it can say why; the server checks again.</summary>
public static class NameRule
{
    /// <summary>In UTF-16 code units.</summary>
    public const int MinLength = 2, MaxLength = 30;

    public const int MinWordCharacters = 1;

    /// <summary>Marks stacked on one letter. Vietnamese needs two, Thai and Hindi three, pointed Hebrew four.</summary>
    const int MaxAccents = 4;

    public static NameFault Check(string name)
    {
        if (name.Length > MaxLength) return NameFault.TooLong;
        var (wordCharacters, accents) = (0, 0);
        foreach (var sign in name.EnumerateRunes())
        {
            var category = Rune.GetUnicodeCategory(sign);
            if (category is Control or LineSeparator or ParagraphSeparator || OverridesDirection(sign)) return NameFault.ControlCharacter;
            if (Rune.IsLetter(sign) || category is NonSpacingMark or DecimalDigitNumber or ConnectorPunctuation) wordCharacters++;
            if (category is NonSpacingMark or EnclosingMark) accents++;
            else if (StartsNewStack(category)) accents = 0;
            if (accents > MaxAccents) return NameFault.TooManyAccents;
        }
        return name.Length < MinLength || wordCharacters < MinWordCharacters ? NameFault.TooShort : NameFault.None;
    }

    /// <summary>Embeddings, overrides and isolates, which reorder the text that follows the name. Joiners and direction marks are allowed.</summary>
    static bool OverridesDirection(Rune sign) => sign.Value is >= 0x202A and <= 0x202E or >= 0x2066 and <= 0x2069;

    /// <summary>Joiners and other invisible characters do not: the accents after them land on the same letter.</summary>
    static bool StartsNewStack(UnicodeCategory category) => category != Format;
}
