using SkiaSharp;

namespace Engine;

/// <summary>A ring in the middle of its rectangle. However small it becomes, its band keeps its width.</summary>
public sealed class Ring(float width, SKColor color) : Graphic, IColored
{
    static readonly SKPaint Paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke };

    public SKColor Color { get; set; } = color;

    /// <summary>To the middle of the band, as a share of the rectangle's width.</summary>
    public float Radius { get; set; } = 0.5f;

    /// <summary>Lies at both sides of the band.</summary>
    public SKColor Outline { get; init; }
    public float OutlineWidth { get; init; }

    public override void Draw(SKCanvas canvas, SKRect area)
    {
        if (!(Radius > 0)) return;
        if (OutlineWidth > 0) Draw(canvas, area, Outline, width + 2 * OutlineWidth);
        Draw(canvas, area, Color, width);
    }

    void Draw(SKCanvas canvas, SKRect area, SKColor color, float band)
    {
        (Paint.Color, Paint.StrokeWidth) = (color, band);
        canvas.DrawCircle(area.MidX, area.MidY, Radius * area.Width, Paint);
    }
}
