/*
 * Checks the geometry that is not a plain rectangle: meshes, lines and rings. The wall test draws
 * a picture whole and then as 300 mesh pieces, whose corners come from Piece and Corner, and
 * compares the two pixel by pixel. The other tests draw one shape and read shades at computed
 * points. Coordinates start in the middle of the view, with y upward.
 */
using System.Numerics;
using SkiaSharp;

namespace Tests;

/// <summary>Meshes, lines and rings.</summary>
public sealed class ShapeTests : DrawingTest
{
    static readonly Picture Stripes = Picture.Painted("stripes", 160, 80, static sheet =>
    {
        using var paint = new SKPaint();
        for (var i = 0; i < 8; i++)
        {
            paint.Color = i % 2 == 0 ? SKColors.Red : SKColors.Blue;
            sheet.DrawRect(20 * i, 0, 20, 80, paint);
        }
    });

    /// <summary>A wall made of mesh pieces must show no seams before it breaks.</summary>
    [Fact]
    public void Three_hundred_pieces_side_by_side_look_like_the_whole()
    {
        var wall = Load("wall", new SceneObject("whole").Size(160, 80)[new Image(Stripes)]);
        Draw();
        var whole = Pixels();
        wall.Destroy();

        var pieces = Load("pieces");
        for (var x = 0; x < 20; x++)
            for (var y = 0; y < 15; y++) _ = pieces[new SceneObject("piece")[new MeshGraphic(Piece(x, y), Stripes)]];
        Draw();
        var differing = whole.Zip(Pixels()).Index().Where(pair => IsInner(pair.Index) && Distance(pair.Item.First, pair.Item.Second) > 12);
        Assert.Empty(differing);

        // The wall fills the pixels from 20 to 180 and from 10 to 90. Two or three along each
        // border are left out, since the outer edges of meshes are smoothed.
        static bool IsInner(int pixel) => pixel % Width is > 22 and < 178 && pixel / Width is > 12 and < 88;
    }

    [Fact]
    public void The_edges_of_a_mesh_are_smooth()
    {
        // All corners use the same point of the picture, so grey shades can come from the edges
        // only; hard edges would give just black and white.
        var triangle = new Mesh([new(-40, -30), new(40, -18), new(0, 35)], [0, 1, 2], [.. Enumerable.Repeat(new Vector2(0.5f), 3)]);
        Load("piece", new MeshGraphic(triangle, Plain(SKColors.White)));
        Draw();
        var shades = Pixels().Select(pixel => pixel.Red).Distinct().Count();
        Assert.True(shades > 30, $"only {shades} shades between it and the ground");
    }

    [Fact]
    public void A_line_goes_from_one_colour_to_the_other()
    {
        var line = new Line(10) { From = new(-50, -20), To = new(50, 20), FromColor = SKColors.Red, ToColor = SKColors.Blue };
        Load("line", line);
        // The points lie about 2 % inside the ends, where the blend is off by roughly 5 of 255;
        // the tolerance covers that.
        AssertNear(SKColors.Red, Drawn(-48, -19), tolerance: 8);
        AssertNear(new(128, 0, 128), At(0, 0), tolerance: 8);
        AssertNear(SKColors.Blue, At(48, 19), tolerance: 8);
        // The point is about 9.3 units from the slanted line, beyond its half width of 5.
        Assert.Equal(SKColors.Black, At(0, 10));

        line.ToColor = SKColors.Blue.WithAlpha(0);
        AssertNear(SKColors.Black, Drawn(48, 19), tolerance: 12);
    }

    [Fact]
    public void A_ring_shrinks_and_keeps_its_band()
    {
        var ring = new Ring(4, SKColors.White);
        Load("target", new SceneObject("target").Size(80, 80)[ring]);
        foreach (var radius in new[] { 0.45f, 0.2f })
        {
            ring.Radius = radius;
            Draw();
            // With 80 units the radii are 36 and 16. The band reaches 2 to each side, so 4 further
            // in or out must be black at both sizes.
            Assert.Equal(
                (SKColors.Black, SKColors.White, SKColors.Black),
                (At(radius * 80 - 4, 0), At(radius * 80, 0), At(radius * 80 + 4, 0)));
        }
        ring.Radius = float.NaN;
        Draw();
        Assert.DoesNotContain(SKColors.White, Pixels());
    }

    /// <summary>One cell of a 20 x 15 grid, with jittered corners that it shares with its neighbours.</summary>
    static Mesh Piece(int x, int y)
    {
        Vector2[] corners = [Corner(x, y), Corner(x + 1, y), Corner(x + 1, y + 1), Corner(x, y + 1)];
        // The corners double as texture coordinates, so each piece shows its own part of the
        // picture: corner (0, 0) lands at (-80, -40) and (1, 1) at (80, 40).
        return new([.. corners.Select(corner => (corner - new Vector2(0.5f)) * new Vector2(160, 80))], [0, 1, 2, 0, 2, 3], corners);
    }

    static Vector2 Corner(int x, int y)
    {
        // Corners on the border stay put, which keeps the outline exact. Inner ones move by at
        // most 1/60, a third of a cell's width, so cells cannot fold over. The shift depends on x
        // and y alone, so neighbours get identical corners.
        var shift = x is 0 or 20 || y is 0 or 15 ? Vector2.Zero : new Vector2(MathF.Sin(7 * x + 3 * y), MathF.Cos(5 * x - 2 * y)) / 60;
        return new Vector2(x / 20f, y / 15f) + shift;
    }

    static int Distance(SKColor a, SKColor b) => Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);
}
