using SkiaSharp;

namespace Engine;

/// <summary>A circle centred in the object's rectangle. Its stroke width does not depend on the radius.</summary>
public sealed class Ring(float width, SKColor color) : Graphic, IColored
{
    static readonly SKPaint Paint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke };

    public SKColor Color { get; set; } = color;

    /// <summary>Radius to the middle of the stroke, as a fraction of the rectangle's width.</summary>
    public float Radius { get; set; } = 0.5f;

    /// <summary>Colour of the outline on both sides of the stroke.</summary>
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
