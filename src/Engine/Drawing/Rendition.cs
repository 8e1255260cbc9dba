using SkiaSharp;

namespace Engine;

/// <summary>A picture's size and tint on screen: the key of a cached copy. The size is in pixels, and negative if mirrored.</summary>
readonly record struct Rendition(Picture Picture, int Width, int Height)
{
    /// <summary>Trilinear sampling, which is affordable because a copy is rendered only once.</summary>
    static readonly SKSamplingOptions Best = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public SKColor Tint { get; init; } = SKColors.White;

    /// <summary>Pixels per unit for a nine-slice picture; 0 for any other.</summary>
    public float FrameScale { get; init; }

    /// <summary>The source rectangle in the picture's pixels; empty for the whole picture.</summary>
    public SKRectI Part { get; init; }

    /// <summary>The copy is a texture for <see cref="SoftTriangles"/>, rendered synchronously with faster sampling.</summary>
    public bool IsTexture { get; init; }

    public long Bytes => 4L * Math.Abs(Width) * Math.Abs(Height);

    /// <summary>Frames for which the rendition must be drawn unchanged before a copy is made.</summary>
    public int FramesBeforeCopy => FrameScale > 0 ? 1 : (int)Math.Min(10, 2 + Bytes / 80_000);

    /// <summary>Rounds the shown width up in steps of about 19 %, so that a pulsing picture keeps using the same texture.</summary>
    public static Rendition ForTexture(Picture picture, float width)
    {
        var image = picture.PixelSize;
        var share = MathF.Pow(2, MathF.Min(0, MathF.Ceiling(4 * MathF.Log2(width / image.Width)) / 4));
        return new(picture, (int)MathF.Ceiling(image.Width * share), (int)MathF.Ceiling(image.Height * share)) { IsTexture = true };
    }

    public SKImage Render()
    {
        var pixels = new PixelMemory(new(Math.Abs(Width), Math.Abs(Height), SKColorType.Bgra8888, SKAlphaType.Premul));
        using (var surface = SKSurface.Create(pixels.Info, pixels.Address)) DrawOn(surface.Canvas);
        return pixels.ToImage();
    }

    public void DrawOn(SKCanvas canvas)
    {
        var (width, height) = (Math.Abs(Width), Math.Abs(Height));
        using var filter = Tint == SKColors.White ? null : SKColorFilter.CreateBlendMode(Tint, SKBlendMode.Modulate);
        using var paint = new SKPaint { ColorFilter = filter };
        canvas.Scale(Math.Sign(Width), Math.Sign(Height), width / 2f, height / 2f);
        if (FrameScale == 0)
        {
            var part = Part.IsEmpty ? Picture.Image.Info.Rect : Part;
            canvas.DrawImage(Picture.Image, part, SKRect.Create(width, height), IsTexture ? Brush.Smooth : Best, paint);
            return;
        }
        canvas.Scale(FrameScale);
        canvas.DrawImageNinePatch(Picture.Image, Picture.Middle, SKRect.Create(width / FrameScale, height / FrameScale), SKFilterMode.Linear, paint);
    }
}
