using SkiaSharp;

namespace Engine;

/// <summary>Text broken into lines and placed, ready to be drawn in every frame. Y runs down from the first line's top.</summary>
sealed class TextLayout : IDisposable
{
    readonly Markup text;
    readonly TextStyle style;
    readonly List<Piece> pieces;
    readonly List<(SKColor? Color, SKTextBlob Letters)> blobs;

    public TextLayout(Markup text, TextStyle style, TextAlign align, float wrapWidth)
    {
        (this.text, this.style) = (text, style);
        var lines = new LineFiller(text, style, wrapWidth);
        var share = align switch { TextAlign.Left => 0, TextAlign.Center => 0.5f, _ => 1 };
        pieces = lines.Fill(share);
        if (lines.Height > style.LineSize && !float.IsInfinity(wrapWidth)) Balance(share, ref lines, ref pieces);
        Size = new(lines.Width, lines.Height);
        blobs = new GlyphWriter(text.Letters, style).Write(pieces);
    }

    public SKSize Size { get; }

    /// <summary>Narrows the text as far as it needs no further line, so that no short word stands alone in the last one.</summary>
    void Balance(float align, ref LineFiller lines, ref List<Piece> pieces)
    {
        for (float narrow = lines.Width / 2, wide = lines.Width; wide - narrow > 1;)
        {
            var width = (narrow + wide) / 2;
            var tried = new LineFiller(text, style, width);
            var placed = tried.Fill(align);
            if (tried.Height > lines.Height || tried.BreaksWords) narrow = width;
            else (wide, lines, pieces) = (Math.Min(width, tried.Width), tried, placed); // blanks at the end of a paragraph may stick out
        }
    }

    public void Draw(SKCanvas canvas, float left, float top, SKPaint paint, SKColor color)
    {
        if (style.OutlineWidth > 0) DrawOutline(canvas, left, top, paint, color.Alpha);
        paint.Style = SKPaintStyle.Fill;
        foreach (var (ownColor, letters) in blobs)
        {
            paint.Color = ownColor?.WithAlpha(color.Alpha) ?? color;
            canvas.DrawText(letters, left, top, paint);
        }
        var (size, margin) = (style.PictureSize, (style.LineSize - style.PictureSize) / 2);
        var tint = SKColors.White.WithAlpha(color.Alpha);
        foreach (var piece in pieces)
            if (piece.Ink.Picture is { } picture)
                canvas.DrawPicture(picture, SKRect.Create(left + piece.X, top + piece.Top + margin, size, size), tint);
    }

    /// <summary>Returns the x position of the caret before a letter, in single-line text.</summary>
    public float CaretXAt(int letter)
    {
        foreach (var piece in pieces)
        {
            if (letter < piece.Start || letter > piece.End) continue;
            var before = piece.Face.WidthOf(text.Letters.AsSpan(piece.Start..letter), style.Size, piece.RunsLeft);
            return piece.X + (piece.RunsLeft ? piece.Width - before : before);
        }
        return 0;
    }

    void DrawOutline(SKCanvas canvas, float left, float top, SKPaint paint, byte alpha)
    {
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = style.OutlineWidth;
        paint.Color = style.Outline.WithAlpha((byte)(style.Outline.Alpha * alpha / 255));
        foreach (var (_, letters) in blobs)
        {
            canvas.DrawText(letters, left, top, paint);
            canvas.DrawText(letters, left, top + style.OutlineWidth * 0.35f, paint);
        }
    }

    public void Dispose()
    {
        foreach (var (_, letters) in blobs) letters.Dispose();
    }
}
