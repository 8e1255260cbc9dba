using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Tests;

/// <summary>Base of tests that draw a scene to a bitmap. One world unit is one pixel, and the origin is the bitmap's centre.</summary>
public abstract class DrawingTest : SceneTest
{
    protected const int Width = 200, Height = 100;

    protected static readonly string Pictures = Path.Combine(AppContext.BaseDirectory, "Assets", "Pictures");

    readonly SKBitmap bitmap = new(Width, Height);
    readonly SKCanvas canvas;

    protected DrawingTest()
    {
        canvas = new SKCanvas(bitmap);
        Scene.Display.Resize(Width, Height);
        Load("camera", new Camera { ViewSize = new(Width, Height) });
    }

    /// <summary>The engine needs a picture index, even an empty one.</summary>
    [ModuleInitializer]
    internal static void WriteIndex()
    {
        Directory.CreateDirectory(Pictures);
        new PictureIndex(1, [], []).Save(Path.Combine(Pictures, PictureIndex.FileName));
    }

    protected static Picture Plain(SKColor color, int width = 40, int height = 40) =>
        Picture.Painted($"{color}", width, height, sheet => sheet.Clear(color));

    /// <summary>Adds a canvas as large as the bitmap, with one unit per pixel.</summary>
    protected SceneObject LoadCanvas(params ReadOnlySpan<IPart> parts)
    {
        var sheet = Load("canvas", new UiCanvas(0));
        sheet.Transform.LocalScale = new(1 / sheet.Get<UiCanvas>().PixelScale);
        return sheet[parts];
    }

    /// <summary>Draws the scene and returns the colour at a world position.</summary>
    protected SKColor Drawn(float x = 0, float y = 0)
    {
        Draw();
        return At(x, y);
    }

    protected void Draw() => Scene.Display.Draw(canvas);
    protected void DrawStill() => Scene.Display.DrawStill(canvas);

    protected SKColor At(float x, float y) => bitmap.GetPixel((int)MathF.Floor(Width / 2f + x), (int)MathF.Floor(Height / 2f - y));

    protected SKColor[] Pixels() => bitmap.Pixels;

    protected static SceneObject Placed(SceneObject item, float x, float y = 0, float depth = 0)
    {
        item.Transform.LocalPosition = new(x, y, depth);
        return item;
    }

    protected static void AssertNear(SKColor expected, SKColor actual, int tolerance = 3) => Assert.True(
        Math.Abs(expected.Red - actual.Red) <= tolerance && Math.Abs(expected.Green - actual.Green) <= tolerance
            && Math.Abs(expected.Blue - actual.Blue) <= tolerance,
        $"{actual} is not {expected}");

    public override void Dispose()
    {
        base.Dispose();
        canvas.Dispose();
        bitmap.Dispose();
    }
}
