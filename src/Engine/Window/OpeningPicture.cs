using SkiaSharp;

namespace Engine;

/// <summary>
/// The splash picture shown until the game has been built. It is decoded in the background while the window opens, directly from its file,
/// because loading the picture index first would double the wait.
/// </summary>
public sealed class OpeningPicture(string path)
{
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    readonly Task<SKImage?> image = Task.Run(() => PictureFile.Load(path));

    /// <summary>Draws the picture fitted as on the start screen. If the file is missing, draws only black.</summary>
    internal void Draw(SKCanvas canvas, int width, int height)
    {
        canvas.Clear(SKColors.Black);
        if (image.Result is not { } picture) return;
        canvas.DrawImage(picture, SKRect.Create(width, height).AspectFit(new(picture.Width, picture.Height)), Smooth);
    }
}
