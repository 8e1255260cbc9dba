using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Tiles the object's rectangle with a picture.</summary>
public sealed class Tiles(Picture picture) : Graphic, IColored
{
    public Picture Picture { get; set; } = picture;
    public SKColor Color { get; set; } = SKColors.White;

    /// <summary>Width of one tile, in local units.</summary>
    public float TileWidth { get; init; } = picture.Width;

    /// <summary>Scroll offset of the pattern from the lower left corner, in tiles.</summary>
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
