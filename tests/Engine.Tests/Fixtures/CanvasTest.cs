/*
 * Gives derived tests a scene with one canvas, small factories for boxes, labels and rows, and
 * ways to click and let time pass. A test adds items with Shown, which hands back the same item,
 * and then acts on them through Click and Wait. Input goes straight to the Display's pointer at
 * points that PointOf computes from the item's current layout.
 */
using System.Numerics;
using SkiaSharp;

namespace Tests;

/// <summary>Base of tests that send pointer and keyboard input to one canvas, without a window.</summary>
public abstract class CanvasTest : IDisposable
{
    static readonly FontFace[] OtherScripts = [new("MPLUSRounded1c_800ExtraBold.ttf"), new("BalooBhaijaan2_800ExtraBold.ttf")];

    protected static readonly TextStyle Style = new(new("Nunito_800ExtraBold.ttf") { Others = OtherScripts }, 30, SKColors.White);

    protected readonly Scene scene = new(new Display());
    protected readonly SceneObject canvas = new("canvas");

    protected CanvasTest()
    {
        // The language is static state, so it is set for each test in case another one has changed
        // it.
        Language.Use("en");
        scene.Load(canvas[new UiCanvas(0)]);
    }

    protected Display Display => scene.Display;

    protected static SceneObject Box(float width = 0, float height = 0) => new SceneObject("box").Size(width, height);

    protected static SceneObject Label(string words) => Box()[new Text(words, Style)];

    protected static SceneObject Row(float gap = 0) => Box()[new StackLayout(isRow: true, gap)];

    /// <summary>Adds the item to the canvas.</summary>
    protected T Shown<T>(T item) where T : IPart
    {
        _ = canvas[item];
        return item;
    }

    protected void Click(SceneObject item)
    {
        Display.Pointer.Down(PointOf(item));
        Display.Pointer.Up(PointOf(item));
    }

    protected Vector2 PointOf(SceneObject item, float x = 0.5f, float y = 0.5f)
    {
        var area = item.Transform.Area;
        // The shares count from the upper left corner. The area's y points down and the world's
        // up, hence the minus: with Top -15 and Height 30, y = 0 gives 15 and y = 0.5 gives 0.
        var point = new Vector2(area.Left + x * area.Width, -area.Top - y * area.Height);
        return canvas.Get<UiCanvas>().ToScreen(Vector2.Transform(point, item.Transform.WorldMatrix));
    }

    protected void Wait(double seconds)
    {
        // Runs whole frames until the time is used up, so it may overshoot: 0.04 s takes three
        // frames, 0.05 s. Zero or less runs none.
        for (var left = seconds; left > 0; left -= 1 / 60.0) scene.Frame(1 / 60.0);
    }

    /// <summary>Bytes allocated by a hundred idle frames.</summary>
    protected long BytesAtRest()
    {
        using var bitmap = new SKBitmap(1920, 1080);
        using var picture = new SKCanvas(bitmap);
        // The first hundred frames are not counted, so that what is allocated once, on first use,
        // does not spoil the measurement.
        Draw();
        return Allocations.BytesOf(Draw);

        void Draw()
        {
            for (var i = 0; i < 100; i++)
            {
                scene.Frame(1 / 60.0);
                Display.Draw(picture);
            }
        }
    }

    public void Dispose()
    {
        scene.Dispose();
        GC.SuppressFinalize(this);
    }
}
