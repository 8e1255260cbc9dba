using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Tests;

/// <summary>A scene that is looked at: one unit of its world is a pixel, and the middle of the picture is its middle.</summary>
public abstract class DrawnScene : LivingScene
{
    protected const int Width = 200, Height = 100;

    protected static readonly string Pictures = Path.Combine(AppContext.BaseDirectory, "Assets", "Pictures");

    readonly SKBitmap bitmap = new(Width, Height);
    readonly SKCanvas canvas;

    protected DrawnScene()
    {
        canvas = new SKCanvas(bitmap);
        Scene.Display.Resize(Width, Height);
        Load("camera", new Camera { ViewSize = new(Width, Height) });
    }

    /// <summary>The engine wants a list of pictures, also when it is empty.</summary>
    [ModuleInitializer]
    internal static void WriteIndex()
    {
        Directory.CreateDirectory(Pictures);
        new PictureIndex(1, [], []).Save(Path.Combine(Pictures, PictureIndex.FileName));
    }

    protected static Picture Plain(SKColor color, int width = 40, int height = 40) =>
        Picture.Painted($"{color}", width, height, sheet => sheet.Clear(color));

    /// <summary>A sheet of interface as large as the picture; one unit is a pixel there as well.</summary>
    protected SceneObject LoadCanvas(params ReadOnlySpan<IPart> parts)
    {
        var sheet = Load("canvas", new UiCanvas(0));
        sheet.Transform.LocalScale = new(1 / sheet.Get<UiCanvas>().PixelScale);
        return sheet[parts];
    }

    /// <summary>The colour at a point of the world, after the picture has been drawn anew.</summary>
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
