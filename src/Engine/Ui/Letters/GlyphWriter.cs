using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Converts laid-out pieces of text to glyphs, with one text blob per run of the same colour.</summary>
sealed class GlyphWriter(string letters, TextStyle style)
{
    readonly SKTextBlobBuilder builder = new();
    readonly List<ushort> glyphs = [];
    readonly List<SKPoint> places = [];
    readonly float baseline = BaselineOf(style);
    SKFont? font;

    public List<(SKColor? Color, SKTextBlob Letters)> Write(List<Piece> pieces)
    {
        var written = new List<(SKColor?, SKTextBlob)>();
        SKColor? color = null;
        foreach (var piece in pieces)
        {
            if (piece.Ink.Picture is not null) continue;
            if (piece.Ink.Color != color) Finish();
            color = piece.Ink.Color;
            Write(piece);
        }
        Finish();
        builder.Dispose();
        return written;

        void Finish()
        {
            EndRun();
            if (builder.Build() is { } blob) written.Add((color, blob));
        }
    }

    void Write(Piece piece)
    {
        var next = piece.Face.At(style.Size, piece.Ink.IsBold, piece.Ink.IsSlanted);
        if (next != font) EndRun();
        font = next;
        var shaped = piece.Face.Shape(letters.AsSpan(piece.Start..piece.End), piece.RunsLeft);
        var infos = shaped.GetGlyphInfoSpan();
        var positions = shaped.GetGlyphPositionSpan();
        var (x, unit) = (piece.X, style.Size / piece.Face.UnitsPerEm);
        for (var i = 0; i < infos.Length; i++)
        {
            glyphs.Add((ushort)infos[i].Codepoint);
            places.Add(new(x + positions[i].XOffset * unit, piece.Top + baseline - positions[i].YOffset * unit));
            x += positions[i].XAdvance * unit;
        }
    }

    void EndRun()
    {
        if (glyphs.Count > 0) builder.AddPositionedRun(CollectionsMarshal.AsSpan(glyphs), font!, CollectionsMarshal.AsSpan(places));
        glyphs.Clear();
        places.Clear();
    }

    static float BaselineOf(TextStyle style)
    {
        var metrics = style.Face.At(style.Size).Metrics;
        return (style.LineSize - metrics.Ascent - metrics.Descent) / 2;
    }
}
