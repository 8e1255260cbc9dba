using System.Globalization;

namespace Engine;

/// <summary>Finds letter boundaries and the places where a line may break.</summary>
static class WordBreaks
{
    // In Chinese and Japanese, no line starts with a closing character or ends with an opening one.
    const string Closing = "、。，．！？：；）」』】〉》ーぁぃぅぇぉっゃゅょァィゥェォッャュョ…";
    const string Opening = "（「『【〈《";

    /// <summary>Returns the length of the first letter (grapheme cluster) in UTF-16 characters: an ä may take two, an emoji seven.</summary>
    public static int LetterLength(ReadOnlySpan<char> text) =>
        text.Length < 2 || text[1] < '\u0300' ? Math.Min(1, text.Length) : StringInfo.GetNextTextElementLength(text);

    /// <summary>Returns the length of the first word, including its trailing spaces.</summary>
    public static int WordLength(ReadOnlySpan<char> text)
    {
        for (int i = 0, next; ; i = next)
        {
            next = i + LetterLength(text[i..]);
            if (next >= text.Length || MayBreak(text[i], text[next]) && !IsPictureBefore(text, i)) return next;
        }
    }

    static bool MayBreak(char before, char after)
    {
        if (before is ' ' or '\u200b') return after != ' ';
        return (IsEastern(before) || IsEastern(after)) && after != ' ' && !Closing.Contains(after) && !Opening.Contains(before);
    }

    /// <summary>Whether an icon precedes this space. Lines don't break there, so that a coin stays with its amount.</summary>
    static bool IsPictureBefore(ReadOnlySpan<char> text, int blank) => blank > 0 && text[blank - 1] == Markup.PictureLetter;

    static bool IsEastern(char letter) => letter is >= '\u2e80' and < '\ua000' or >= '\uf900' and < '\ufb00' or >= '\uff00' and < '\uff66';
}
