using SkiaSharp;

namespace Engine;

/// <summary>The direction in which an image fills up.</summary>
public enum Filling
{
    FromLeft,
    FromBottom,

    /// <summary>Clockwise from the top.</summary>
    Round,
}

static class FillingShares
{
    /// <summary>Number of distinct sectors of a round filling.</summary>
    const int Steps = 360;

    static readonly SKPath?[] Sectors = new SKPath?[Steps];

    /// <summary>Clamps a value to the range 0 to 1; NaN becomes 0.</summary>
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

    /// <summary>Builds a sector around the origin whose radius reaches past the corners of a unit square.</summary>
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
