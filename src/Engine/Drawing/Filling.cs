using SkiaSharp;

namespace Engine;

/// <summary>From where a picture fills up.</summary>
public enum Filling
{
    FromLeft,
    FromBottom,

    /// <summary>Like the hand of a clock, from the top.</summary>
    Round,
}

static class FillingShares
{
    /// <summary>A clock's hand makes no finer steps.</summary>
    const int Steps = 360;

    static readonly SKPath?[] Sectors = new SKPath?[Steps];

    /// <summary>Whatever somebody has calculated as a share: between 0 and 1, and a number.</summary>
    public static float ToShare(this float value) => value > 0 ? Math.Min(value, 1) : 0;

    public static void ClipTo(this SKCanvas canvas, Filling filling, float share, SKRect area)
    {
        switch (filling)
        {
            case Filling.FromLeft: canvas.ClipRect(area with { Right = area.Left + share * area.Width }); break;
            case Filling.FromBottom: canvas.ClipRect(area with { Top = area.Bottom - share * area.Height }); break;
            case Filling.Round:
                var step = (int)(share * Steps);
                if (step == Steps) break;
                canvas.Translate(area.MidX, area.MidY);
                canvas.Scale(area.Width, area.Height);
                canvas.ClipPath(Sectors[step] ??= Sector(step), antialias: true);
                canvas.Scale(1 / area.Width, 1 / area.Height);
                canvas.Translate(-area.MidX, -area.MidY);
                break;
        }
    }

    /// <summary>Reaches beyond the corners of a square of width 1 round the middle.</summary>
    static SKPath Sector(int steps)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(0, 0);
        for (var step = 0; step <= steps; step++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * step / Steps);
            path.LineTo(sin, -cos);
        }
        path.Close();
        return path.Detach();
    }
}
