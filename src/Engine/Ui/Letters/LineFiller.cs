using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A run of letters with the same face, ink and direction. X is its offset from the left edge of the text.</summary>
record struct Piece(int Start, int End, FontFace Face, Ink Ink, byte Level, float Width)
{
    public float X { get; set; }
    public float Top { get; set; }
    public readonly bool RunsLeft => Level % 2 == 1;
}

/// <summary>Wraps text into lines no wider than the wrap width.</summary>
sealed class LineFiller(Markup text, TextStyle style, float wrapWidth)
{
    readonly string letters = text.Letters;
    readonly float blankWidth = style.Face.WidthOf(" ", style.Size, isRightToLeft: false);
    readonly List<Piece> pieces = [];
    readonly List<(int End, float Width)> lines = [];
    byte[]? levels;
    int paragraphStart;
    int lineStart;
    float lineWidth;
    float lastBlanks;

    public float Width { get; private set; }
    public float Height => lines.Count * style.LineSize;

    /// <summary>Whether a word was longer than a line.</summary>
    public bool BreaksWords { get; private set; }

    /// <param name="align">Alignment of shorter lines, from 0 (left) to 1 (right).</param>
    public List<Piece> Fill(float align)
    {
        for (int start = 0, end; start <= letters.Length; start = end + 1)
        {
            end = letters.IndexOf('\n', start);
            if (end < 0) end = letters.Length;
            AddParagraph(start, end);
        }
        var placed = CollectionsMarshal.AsSpan(pieces);
        var i = 0;
        foreach (var (end, width) in lines)
            for (; i < end; i++) placed[i].X += (Width - width) * align;
        return pieces;
    }

    void AddParagraph(int start, int end)
    {
        (levels, paragraphStart) = (ReadingOrder.Levels(letters.AsSpan(start..end)), start);
        for (int next; start < end; start = next)
        {
            next = float.IsInfinity(wrapWidth) ? end : start + WordBreaks.WordLength(letters.AsSpan(start..end));
            AddWord(start, next);
        }
        lastBlanks = 0;
        EndLine(pieces.Count);
    }

    void AddWord(int start, int end)
    {
        var first = pieces.Count;
        var width = Cut(start, end);
        var blanks = (end - start - letters.AsSpan(start..end).TrimEnd(' ').Length) * blankWidth;
        if (lineWidth > 0 && lineWidth + width - blanks > wrapWidth) EndLine(first);
        if (width - blanks > wrapWidth && WordBreaks.LetterLength(letters.AsSpan(start..end)) < end - start)
        {
            pieces.RemoveRange(first, pieces.Count - first);
            BreaksWords = true;
            AddLetters(start, end);
            return;
        }
        lineWidth += width;
        lastBlanks = blanks;
    }

    /// <summary>Adds a word letter by letter, so that a word longer than a line can break anywhere.</summary>
    void AddLetters(int start, int end)
    {
        for (int next; start < end; start = next)
        {
            next = start + WordBreaks.LetterLength(letters.AsSpan(start..end));
            AddWord(start, next);
        }
    }

    /// <summary>Splits a range of letters into pieces and returns their total width.</summary>
    float Cut(int start, int end)
    {
        var width = 0f;
        for (int next; start < end; start = next)
        {
            var (ink, inkEnd) = text.At(start);
            var (face, level) = (FaceAt(start, end), LevelAt(start));
            next = start;
            do next += WordBreaks.LetterLength(letters.AsSpan(next..end));
            while (next < Math.Min(end, inkEnd) && FaceAt(next, end) == face && LevelAt(next) == level);
            var piece = new Piece(start, next, face, ink, level, 0);
            pieces.Add(piece with { Width = WidthOf(piece) });
            width += pieces[^1].Width;
        }
        return width;
    }

    float WidthOf(Piece piece) =>
        piece.Ink.Picture is null ? piece.Face.WidthOf(letters.AsSpan(piece.Start..piece.End), style.Size, piece.RunsLeft) : style.PictureSize;

    FontFace FaceAt(int letter, int end) => style.Face.FaceFor(letters.AsSpan(letter, WordBreaks.LetterLength(letters.AsSpan(letter..end))));

    byte LevelAt(int letter) => levels?[letter - paragraphStart] ?? 0;

    void EndLine(int end)
    {
        var line = CollectionsMarshal.AsSpan(pieces)[lineStart..end];
        if (levels is not null) ReadingOrder.Arrange(line, static piece => piece.Level);
        var x = 0f;
        foreach (ref var piece in line)
        {
            (piece.X, piece.Top) = (x, Height);
            x += piece.Width;
        }
        lines.Add((end, lineWidth - lastBlanks));
        Width = Math.Max(Width, lineWidth - lastBlanks);
        (lineStart, lineWidth, lastBlanks) = (end, 0, 0);
    }
}
