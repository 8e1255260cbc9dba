using SkiaSharp;

namespace Engine;

/// <summary>
/// Cuts what stands on its object to the shape of a picture, with soft edges: where the picture is clear, nothing is
/// seen. In the world all of that is drawn as one.
/// </summary>
public sealed class Mask(Picture? shape) : Graphic
{
    static readonly SKPaint Keeping = new() { BlendMode = SKBlendMode.DstIn };

    /// <summary>Without one everything is seen.</summary>
    public Picture? Shape { get; set; } = shape;

    public override void Draw(SKCanvas canvas, SKRect area)
    {
        if (Shape is null)
        {
            DrawChildren(canvas);
            return;
        }
        canvas.Save();
        canvas.ClipRect(area);
        canvas.SaveLayer(area, null);
        DrawChildren(canvas);
        canvas.SaveLayer(area, Keeping);
        canvas.DrawPicture(Shape, area, SKColors.White);
        canvas.Restore();
        canvas.Restore();
        canvas.Restore();
    }

    void DrawChildren(SKCanvas canvas)
    {
        foreach (var child in Owner.ChildList) canvas.Draw(child);
    }
}
