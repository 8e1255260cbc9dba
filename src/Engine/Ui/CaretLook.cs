using SkiaSharp;

namespace Engine;

/// <summary>The colours of a focused input field: caret, selection and focus ring.</summary>
public sealed record CaretLook(SKColor Caret, SKColor Selection, SKColor Ring)
{
    public const float CaretWidth = 3;

    const float RingWidth = 5, RingRadius = 22;

    static readonly SKPaint Paint = new() { IsAntialias = true };

    internal void DrawRing(SKCanvas canvas, SKRect field)
    {
        Paint.Color = Ring;
        Paint.Style = SKPaintStyle.Stroke;
        Paint.StrokeWidth = RingWidth;
        canvas.DrawRoundRect(SKRect.Inflate(field, RingWidth / 2, RingWidth / 2), RingRadius, RingRadius, Paint);
        Paint.Style = SKPaintStyle.Fill;
    }

    internal void DrawSelection(SKCanvas canvas, SKRect words, float start, float end) =>
        canvas.Fill(Between(words, start, end), Selection, radius: 4);

    /// <summary>Underlines the text that an input method is still composing.</summary>
    internal void DrawLine(SKCanvas canvas, SKRect words, float start, float end)
    {
        var area = Between(words, start, end);
        canvas.Fill(SKRect.Create(area.Left, area.Bottom - 3, area.Width, 2), Caret);
    }

    /// <param name="time">Seconds since the last keystroke; the blinking starts with the caret visible.</param>
    internal void DrawCaret(SKCanvas canvas, SKRect words, float place, double time)
    {
        if (time % 1 < 0.55) canvas.Fill(Between(words, place, place + CaretWidth), Caret, radius: 1);
    }

    static SKRect Between(SKRect words, float start, float end) =>
        new(words.Left + Math.Min(start, end), words.Top + 3, words.Left + Math.Max(start, end), words.Bottom - 3);
}
