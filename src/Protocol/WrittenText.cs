using System.Globalization;
using System.Text;
using static System.Globalization.UnicodeCategory;

namespace RPC;

/// <summary>
/// The one rule for what players write and others read: names, chat lines, announcements. The text stays in its own line, and nothing in it
/// is invisible.
/// </summary>
public static class WrittenText
{
    /// <summary>Marks stacked on one letter. Vietnamese needs two, Thai and Hindi three, pointed Hebrew four.</summary>
    const int MaxAccents = 4;

    static readonly Rune Keycap = new(0x20E3), BlackFlag = new(0x1F3F4);

    /// <summary>The text as others see it: in one line, with single blanks, and without whatever would disturb them.</summary>
    public static string Clean(string text) => Clean(text, out _);

    /// <param name="fault">The last thing removed that a player should know of: a line break, an override of the direction, an accent.</param>
    internal static string Clean(string text, out NameFault fault)
    {
        var (clean, signs) = (new StringBuilder(text.Length), text.EnumerateRunes().ToArray());
        var (before, accents) = (default(Rune), 0);
        fault = NameFault.None;
        for (var i = 0; i < signs.Length; i++)
        {
            var (sign, category) = (signs[i], Rune.GetUnicodeCategory(signs[i]));
            if (category is Control or LineSeparator or ParagraphSeparator || OverridesDirection(sign)) fault = NameFault.ControlCharacter;
            if (IsBlank(sign, category))
            {
                if (before != default) clean.Append(' ');
                (before, accents) = (default, 0);
            }
            else if (!IsInvisible(sign) || HasEffect(sign, before, after: signs.ElementAtOrDefault(i + 1)))
            {
                if (category is NonSpacingMark or EnclosingMark) accents++;
                else if (category != Format) accents = 0; // joiners do not start a new stack
                if (accents > MaxAccents) fault = NameFault.TooManyAccents;
                else if (accents > 0 && clean.Length > 0 && AccentedLetters.Join(clean[^1], sign.Value) is { } letter) clean[^1] = letter;
                else clean.Append(sign);
                before = sign;
            }
        }
        return clean.ToString().TrimEnd();
    }

    /// <summary>Whether two names look the same but for the case of their letters.</summary>
    public static bool LooksLike(string one, string other) => Visible(one).Equals(Visible(other), StringComparison.OrdinalIgnoreCase);

    static string Visible(string text) => string.Concat(Clean(text).EnumerateRunes().Where(sign => !IsInvisible(sign)));

    /// <summary>Also a few letters that look like a blank.</summary>
    static bool IsBlank(Rune sign, UnicodeCategory category) =>
        category is Control or LineSeparator or ParagraphSeparator or SpaceSeparator
        || sign.Value is 0x115F or 0x1160 or 0x2800 or 0x3164 or 0xFFA0;

    /// <summary>Embeddings, overrides and isolates, which reorder the text that follows.</summary>
    static bool OverridesDirection(Rune sign) => sign.Value is >= 0x202A and <= 0x202E or >= 0x2066 and <= 0x2069;

    /// <summary>The characters that Unicode lets every font ignore.</summary>
    static bool IsInvisible(Rune sign) => sign.Value is 0x00AD or 0x034F or 0x061C or 0x17B4 or 0x17B5 or 0xFEFF
        or >= 0x180B and <= 0x180F or >= 0x200B and <= 0x200F or >= 0x202A and <= 0x202E or >= 0x2060 and <= 0x206F
        or >= 0xFE00 and <= 0xFE0F or >= 0xFFF0 and <= 0xFFFB or >= 0x1BCA0 and <= 0x1BCA3 or >= 0x1D173 and <= 0x1D17A
        or >= 0xE0000 and <= 0xE0FFF;

    /// <summary>Whether an invisible character changes how its neighbours look, as between the parts of an emoji.</summary>
    static bool HasEffect(Rune sign, Rune before, Rune after) => sign.Value switch
    {
        0x200C or 0x200D => Joins(before) && Joins(after) && !IsInvisible(after) && !IsBlank(after, Rune.GetUnicodeCategory(after)),
        >= 0x180B and <= 0x180F or >= 0xFE00 and <= 0xFE0F => Joins(before) || after == Keycap,
        >= 0xE0020 and <= 0xE007F => before == BlackFlag || before.Value >= 0xE0020, // the flags of England, Scotland and Wales
        >= 0xE0100 and <= 0xE01EF => before.Value is >= 0x2E80 and < 0xE0000, // another way to write a Chinese character
        _ => false,
    };

    /// <summary>Emoji, and the scripts between Arabic and Mongolian, whose letters change with their neighbours. Latin ones never do.</summary>
    static bool Joins(Rune sign) => sign.Value is >= 0x0600 and < 0x1D00 or >= 0x2000 and < 0x2E80 or >= 0xA800 and < 0xAC00
        or >= 0xFE00 and < 0xFE10 or >= 0x10000 and < 0x20000;
}
