using System.Globalization;

namespace Engine;

/// <summary>Where text may be taken apart.</summary>
static class WordBreaks
{
    // No line begins or ends with these in Chinese and Japanese.
    const string Closing = "、。，．！？：；）」』】〉》ーぁぃぅぇぉっゃゅょァィゥェォッャュョ…";
    const string Opening = "（「『【〈《";

    /// <summary>How many characters the first letter has: an ä may be two, a waving hand seven.</summary>
    public static int LetterLength(ReadOnlySpan<char> text) =>
        text.Length < 2 || text[1] < '\u0300' ? Math.Min(1, text.Length) : StringInfo.GetNextTextElementLength(text);

    /// <summary>The length of the first word with the blanks behind it, which may stand out at the end of a line.</summary>
    public static int WordLength(ReadOnlySpan<char> text)
    {
        for (int i = 0, next; ; i = next)
        {
            next = i + LetterLength(text[i..]);
            if (next >= text.Length || MayPart(text[i], text[next]) && !IsPictureBefore(text, i)) return next;
        }
    }

    static bool MayPart(char before, char after)
    {
        if (before is ' ' or '\u200b') return after != ' ';
        return (IsEastern(before) || IsEastern(after)) && after != ' ' && !Closing.Contains(after) && !Opening.Contains(before);
    }

    /// <summary>A coin stays on the line of its number.</summary>
    static bool IsPictureBefore(ReadOnlySpan<char> text, int blank) => blank > 0 && text[blank - 1] == Markup.PictureLetter;

    static bool IsEastern(char letter) => letter is >= '\u2e80' and < '\ua000' or >= '\uf900' and < '\ufb00' or >= '\uff00' and < '\uff66';
}
