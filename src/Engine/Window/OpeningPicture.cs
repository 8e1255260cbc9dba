using SkiaSharp;

namespace Engine;

/// <summary>
/// What a window shows until the game in it has been built. It is read beside the opening of the window, and straight from
/// its file: the list of all pictures would take as long again.
/// </summary>
public sealed class OpeningPicture(string path)
{
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    readonly Task<SKImage?> image = Task.Run(() => SKImage.FromEncodedData(Path.Combine(PictureIndex.Folder, path + ".png"))?.ToRasterImage());

    /// <summary>As the start screen will show it. Without the file, which will be missed and told later, it stays dark.</summary>
    internal void Draw(SKCanvas canvas, int width, int height)
    {
        canvas.Clear(SKColors.Black);
        if (image.Result is not { } picture) return;
        canvas.DrawImage(picture, SKRect.Create(width, height).AspectFit(new(picture.Width, picture.Height)), Smooth);
    }
}
