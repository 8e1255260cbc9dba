namespace Engine;

/// <summary>
/// A simplified Unicode bidirectional algorithm, without explicit direction marks. Even levels run left to right, odd levels right to left;
/// a number inside Arabic text has level 2.
/// </summary>
static class ReadingOrder
{
    enum Kind { Neutral, Digit, Rightward, Leftward }

    /// <summary>Returns the level of each character, or null if the paragraph has no right-to-left text.</summary>
    public static byte[]? Levels(ReadOnlySpan<char> paragraph)
    {
        var isMixed = false;
        foreach (var letter in paragraph) isMixed |= KindOf(letter) == Kind.Leftward;
        return isMixed ? Mixed(paragraph) : null;
    }

    static byte[] Mixed(ReadOnlySpan<char> paragraph)
    {
        var levels = new byte[paragraph.Length];
        var first = 0;
        while (KindOf(paragraph[first]) < Kind.Rightward) first++;
        var runsLeft = KindOf(paragraph[first]) == Kind.Leftward;
        var (baseLevel, rightward) = runsLeft ? ((byte)1, (byte)2) : ((byte)0, (byte)0);
        var (before, wasDigit, begin) = (runsLeft, false, 0);
        for (var i = 0; i < paragraph.Length; i++)
        {
            var kind = KindOf(paragraph[i]);
            if (kind == Kind.Neutral) continue;
            var isDigit = kind == Kind.Digit;
            var now = isDigit ? before : kind == Kind.Leftward; // digits take the direction of the preceding text
            levels[i] = (now, isDigit) switch { (true, true) => 2, (true, false) => 1, _ => rightward };

            var joinsDigits = wasDigit && isDigit && i - begin == 1; // a single separator inside a number, as in 12:30
            var between = joinsDigits ? levels[i] : now != before ? baseLevel : now ? (byte)1 : rightward;
            levels.AsSpan(begin..i).Fill(between);
            (before, wasDigit, begin) = (now, isDigit, i + 1);
        }
        levels.AsSpan(begin).Fill(baseLevel);
        return levels;
    }

    /// <summary>Reorders the pieces of a line from logical order to visual order, left to right.</summary>
    public static void Arrange<T>(Span<T> pieces, Func<T, int> levelOf)
    {
        var highest = 0;
        foreach (var piece in pieces) highest = Math.Max(highest, levelOf(piece));
        for (; highest > 0; highest--)
            for (var (i, end) = (0, 0); i < pieces.Length; i = end + 1)
            {
                end = i;
                while (end < pieces.Length && levelOf(pieces[end]) >= highest) end++;
                pieces[i..end].Reverse();
            }
    }

    static Kind KindOf(char letter) => letter switch
    {
        < '\u0590' when char.IsAsciiDigit(letter) => Kind.Digit,
        >= '\u0660' and <= '\u0669' or >= '\u06f0' and <= '\u06f9' => Kind.Digit,
        >= '\u0590' and < '\u0900' or >= '\ufb1d' and < '\ufe00' or >= '\ufe70' and < '\uff00' => Kind.Leftward,
        _ => char.IsLetter(letter) ? Kind.Rightward : Kind.Neutral
    };
}
