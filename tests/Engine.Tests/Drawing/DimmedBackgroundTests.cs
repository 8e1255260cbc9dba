/*
 * Checks that a Backdrop darkens what lies behind it in the tree and leaves alone what comes after
 * it. The constructor puts a stone into the world and a row of squares onto a canvas, spaced so
 * that each can be read at its own x. The tests then compare repeated draws with a still one, and
 * switch objects off on both sides of the backdrop.
 */
using SkiaSharp;

namespace Tests;

public sealed class DimmedBackgroundTests : DrawingTest
{
    static readonly SKColor Dim = SKColors.Black.WithAlpha(200);

    readonly SceneObject stone, front;

    /// <summary>Objects in front of and behind a window at each depth of the tree, and a transparent backdrop over all.</summary>
    public DimmedBackgroundTests()
    {
        stone = Load("stone", new SceneObject("stone").Size(20, 20)[new Patch(SKColors.White)]);
        LoadCanvas(
            Square(SKColors.Red, -80),
            new SceneObject("layer")
            [
                Square(SKColors.Lime, -50),
                Placed(new SceneObject("window").Size(30, 30), 20)
                [
                    new Patch(SKColors.Blue), new Backdrop(Dim), new Patch(SKColors.Yellow), Square(SKColors.Red, 10)
                ],
                Square(SKColors.Lime, 55),
                new SceneObject("cover")[new Backdrop(SKColors.Transparent)]
            ],
            Square(SKColors.White, 80).As(out front));
    }

    [Fact]
    public void Everything_keeps_its_place_before_or_behind_it()
    {
        Draw();
        Draw();
        var seen = Pixels();
        DrawStill();
        Assert.Equal(Pixels(), seen);
        // The window covers x from 5 to 35 and its red child 22 to 38, so 10 shows the yellow
        // patch alone, drawn after the backdrop.
        Assert.Equal(SKColors.Yellow, At(10, 0));
        AssertNear(new(55, 0, 0), At(-80, 0));
    }

    [Fact]
    public void What_is_behind_follows_soon_and_what_is_in_front_at_once()
    {
        Draw();
        stone.Active = false;
        front.Active = false;
        // Alpha 200 leaves 55 of 255, so the white stone still shows as 55 in the first draw after
        // it was switched off, while the front square has already gone.
        Assert.Equal((new SKColor(55, 55, 55), SKColors.Black), (Drawn(), At(80, 0)));
        for (var i = 0; i < 6; i++) Draw();
        Assert.Equal(SKColors.Black, At(0, 0));
    }

    static SceneObject Square(SKColor color, float x) => Placed(new SceneObject("square").Size(16, 16)[new Patch(color)], x);
}
