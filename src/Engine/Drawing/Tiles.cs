using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Fills its rectangle with one picture again and again.</summary>
public sealed class Tiles(Picture picture) : Graphic, IColored
{
    public Picture Picture { get; set; } = picture;
    public SKColor Color { get; set; } = SKColors.White;

    /// <summary>How wide one of them is, in the object's own units.</summary>
    public float TileWidth { get; init; } = picture.Width;

    /// <summary>The point of the picture that lies in the lower left corner, in shares of it; whole numbers change nothing.</summary>
    public Vector2 Offset { get; set; }

    public override void Draw(SKCanvas canvas, SKRect area)
    {
        var (width, height) = (TileWidth, TileWidth * Picture.Height / Picture.Width);
        var (x, y) = (Offset.X - MathF.Floor(Offset.X), Offset.Y - MathF.Floor(Offset.Y));
        canvas.Save();
        canvas.ClipRect(area);
        for (var left = area.Left - x * width; left < area.Right; left += width)
            for (var bottom = area.Bottom + y * height; bottom > area.Top; bottom -= height)
                canvas.DrawPicture(Picture, SKRect.Create(left, bottom - height, width, height), Color);
        canvas.Restore();
    }
}
