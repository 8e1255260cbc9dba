/*
 * Checks graphics placed in the world: their drawing order, backgrounds, mesh rims, text,
 * clipping, opacity and pointer hits. Tests load objects, draw, and read pixels relative to the
 * middle of a view of 200 x 100. Pointer positions are given in screen pixels instead, so (100,
 * 50) is that same middle. Several tests change a property of an object already loaded and draw
 * again, which shows that the change takes effect without a reload.
 */
using System.Numerics;
using SkiaSharp;

namespace Tests;

public sealed class WorldDrawingTests : DrawingTest
{
    static readonly TextStyle Style = new(new("Nunito_800ExtraBold.ttf"), 60, SKColors.White);

    /// <summary>Every kind of graphic is sorted by sorting order, then depth, then creation order.</summary>
    [Theory]
    [InlineData(0, 0, 0, 0, "late")]
    [InlineData(1, 0, 0, 0, "early")]
    [InlineData(0, 0, 5, 0, "late")]
    [InlineData(0, 0, 0, 5, "early")]
    [InlineData(-1, 0, -9, 0, "late")]
    public void Everything_has_its_place_in_one_order(int earlyOrder, int lateOrder, float earlyDepth, float lateDepth, string front)
    {
        // The texture coordinates all point to the middle of the picture, so the mesh has one even
        // colour.
        var square = new Mesh([new(-9, -9), new(9, -9), new(9, 9), new(-9, 9)], [0, 1, 2, 0, 2, 3], [.. Enumerable.Repeat(new Vector2(0.5f), 4)]);
        // A single large, long-lived particle is sure to cover the middle when the pixel is read.
        var particles = new ParticleTemplate(Plain(SKColors.Blue)) { Burst = 1, Life = 9, Size = 60 };
        (Func<Graphic> Early, SKColor Color)[] kinds =
        [
            (() => new Patch(SKColors.Red), SKColors.Red),
            (() => new MeshGraphic(square, Plain(SKColors.Lime)), SKColors.Lime),
            (() => new ParticleSystem(particles) { PlaysFromStart = true }, SKColors.Blue),
            (() => new Line(18) { From = new(-9, 0), To = new(9, 0), FromColor = SKColors.Yellow, ToColor = SKColors.Yellow }, SKColors.Yellow),
        ];
        foreach (var (early, earlyColor) in kinds)
        {
            foreach (var (late, lateColor) in kinds)
            {
                // The table holds factories, because each pair needs new graphics: the previous
                // ones were destroyed with their objects.
                var (one, other) = (early(), late());
                (one.SortingOrder, other.SortingOrder) = (earlyOrder, lateOrder);
                var both = Load(
                    "both",
                    Placed(new SceneObject("early").Size(18, 18)[one], 0, depth: earlyDepth),
                    Placed(new SceneObject("late").Size(18, 18)[other], 0, depth: lateDepth));
                // A greater depth is further away: at 5 against 0 the early one falls behind.
                // Sorting order outranks it: with -1 the early one stays behind although its depth
                // of -9 is nearer. If all is equal, the later one covers the earlier.
                AssertNear(front == "early" ? earlyColor : lateColor, Drawn());
                both.Destroy();
            }
        }
    }

    /// <summary>The picture is half as high and wide as the window: blue, with a red left edge and a green upper one.</summary>
    [Theory]
    [InlineData(Surroundings.None, "black", "black")]
    [InlineData(Surroundings.Stretched, "red", "green")]
    [InlineData(Surroundings.Mirrored, "blue", "green")]
    [InlineData(Surroundings.Enlarged, "blue", "blue")]
    public void A_background_fills_a_window_of_another_shape(Surroundings surroundings, string beside, string above)
    {
        var background = Picture.Painted("background", 100, 50, static sheet =>
        {
            sheet.Clear(SKColors.Blue);
            sheet.DrawRect(0, 0, 100, 10, new() { Color = SKColors.Lime });
            sheet.DrawRect(0, 0, 10, 50, new() { Color = SKColors.Red });
        });
        var item = Load("background", new Sprite(background) { Surroundings = surroundings });
        // Makes one pixel of the picture one unit, so it covers -50 to 50 and -25 to 25, and both
        // points read below lie outside it.
        item.Transform.LocalScale = new(Sprite.PixelsPerUnit);
        DrawStill();
        // Stretched repeats the edge. Mirrored folds -75 back to -25, which is blue, and 28 to 22,
        // within the green strip from 15 to 25. Enlarged twofold, the points fall on -37.5 and 14
        // of the picture, just past both strips.
        AssertNear(Named(beside), At(-75, 0));
        AssertNear(Named(above), At(20, 28));

        static SKColor Named(string name) =>
            name switch { "red" => SKColors.Red, "green" => SKColors.Lime, "blue" => SKColors.Blue, _ => SKColors.Black };
    }

    [Fact]
    public void A_mesh_can_have_a_rim()
    {
        Vector2[] corners = [new(-20, -20), new(20, -20), new(20, 20), new(-20, 20)];
        var square = new Mesh(corners, [0, 1, 2, 0, 2, 3], [.. Enumerable.Repeat(new Vector2(0.5f), 4)]);
        Load("plate", new MeshGraphic(square, Plain(SKColors.White)) { RimWidth = 6, RimColor = SKColors.Red });
        AssertNear(SKColors.White, Drawn());
        // The rim takes the outer 6 units, from 14 to 20, so 17 is in its middle and 12 is clear
        // of it, also towards the corners.
        foreach (var (x, y) in ((float, float)[])[(17, 0), (-17, 0), (0, 17), (0, -17), (17, 17)]) AssertNear(SKColors.Red, At(x, y));
        AssertNear(SKColors.White, At(12, 12));
    }

    [Fact]
    public void Threads_that_share_a_large_mesh_leave_no_gaps()
    {
        // The land is far larger than the view, so its outer edges stay out of sight, but the seam
        // of its two triangles, y = x + 50, runs through the picture and must not show.
        Vector2[] corners = [new(-500, -450), new(500, -500), new(450, 500), new(-500, 500)];
        var land = new Mesh(corners, [0, 1, 2, 0, 2, 3], [.. Enumerable.Repeat(new Vector2(0.5f), 4)]);
        Load("land", new MeshGraphic(land, Plain(SKColors.White)));
        Draw();
        Assert.All(Pixels(), static pixel => AssertNear(SKColors.White, pixel));
    }

    [Fact]
    public void Text_stands_in_the_world_with_an_order_of_its_own()
    {
        var label = new Text("O", Style) { SortingOrder = 1 };
        Load("label", label);
        // Loaded later, the patch would cover the letter if both had the same order. It is large
        // enough to hide it completely once the label goes to -1.
        Load("cloud", new SceneObject("picture").Size(80, 80)[new Patch(SKColors.Red)]);
        Draw();
        Assert.Contains(SKColors.White, Pixels());
        label.SortingOrder = -1;
        Draw();
        Assert.DoesNotContain(SKColors.White, Pixels());
    }

    [Fact]
    public void Objects_of_the_world_fade_are_cut_off_and_let_the_pointer_through()
    {
        var button = new Button();
        var thing = new SceneObject("thing").Size(40, 40)[new Patch(SKColors.White), button];
        var window = new SceneObject("window").Size(40, 40)[Placed(thing, 20)];
        var room = Load("room", window);
        // These are the screen positions of x = 10 and x = 30. The thing spans 0 to 40 and the
        // window ends at 20, so clipping takes away only the second, for the eye and the pointer
        // alike.
        var (inside, outside) = (new Vector2(110, 50), new Vector2(130, 50));
        Assert.Equal((SKColors.White, SKColors.White, thing, thing), (Drawn(10), At(30, 0), Scene.Display.Hit(inside), Scene.Display.Hit(outside)));

        window.ClipsChildren = true;
        Assert.Equal((SKColors.White, SKColors.Black, thing, null), (Drawn(10), At(30, 0), Scene.Display.Hit(inside), Scene.Display.Hit(outside)));

        (room.Opacity, thing.Opacity) = (0.5f, 0.5f);
        // Opacities multiply down the tree: 0.5 x 0.5 leaves a quarter of 255, about 64.
        AssertNear(new(64, 64, 64), Drawn(10));
        room.Untouchable = true;
        // The flag is set on the room, yet the button two levels below can no longer be hit.
        Assert.Null(Scene.Display.Hit(inside));
    }

    [Fact]
    public void A_hidden_graphic_leaves_its_object_as_it_is()
    {
        var patch = new Patch(SKColors.White) { Visible = false };
        Load("thing", new SceneObject("thing").Size(40, 40)[patch, new SceneObject("child").Size(10, 10)[new Patch(SKColors.Red)]]);
        // Hiding concerns the one graphic, not its object: the child is still drawn in the middle,
        // and 15 lies outside the child.
        Assert.Equal((SKColors.Red, SKColors.Black), (Drawn(), At(15, 0)));
    }
}
