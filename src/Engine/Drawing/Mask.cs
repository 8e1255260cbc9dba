using SkiaSharp;

namespace Engine;

/// <summary>Masks the object's children with the alpha of a picture. In the world, the children are sorted and drawn as one graphic.</summary>
public sealed class Mask(Picture? shape) : Graphic
{
    static readonly SKPaint MaskPaint = new() { BlendMode = SKBlendMode.DstIn };

    /// <summary>The mask picture; null shows the children unmasked.</summary>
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
        canvas.SaveLayer(area, MaskPaint);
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
