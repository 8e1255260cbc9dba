/*
 * Checks how pictures are drawn: scaled, turned, partly filled, masked, tiled, or replaced when
 * they cannot be loaded. Most tests load one object around the middle of the view, draw it and
 * read a few pixels at points chosen clear of edges. Where smoothing makes exact pixels
 * unreliable, the tests compare whole pictures by their mean Difference. Cached copies depend on a
 * static switch, which DrawFromCopies sets for one draw only.
 */
using System.Numerics;
using SkiaSharp;

namespace Tests;

public sealed class PictureTests : DrawingTest
{
    /// <summary>Red, with a clear right half and a line across.</summary>
    static readonly Picture Half = Picture.Painted("half", 80, 80, static sheet =>
    {
        using var paint = new SKPaint { Color = SKColors.Red };
        sheet.DrawRect(0, 0, 40, 80, paint);
        paint.Color = SKColors.White;
        sheet.DrawRect(0, 38, 40, 4, paint);
    });

    [Fact]
    public void A_picture_is_the_same_before_and_after_it_has_a_copy()
    {
        // The odd size forces scaling, so the copy has to match a resampled picture and not just
        // the same pixels.
        var item = new SceneObject("item").Size(61, 47)[new Image(Half) { Color = SKColors.Yellow }];
        Load("item", Placed(item, 13, 7));
        Draw();
        var before = Pixels();
        DrawFromCopies();
        Assert.True(Difference(before, Pixels()) < 2);
    }

    /// <summary>Without a graphics card the engine rotates pictures itself; Skia's output is the reference.</summary>
    [Theory, InlineData(10), InlineData(90), InlineData(200), InlineData(315)]
    public void A_turned_picture_looks_as_it_should(float angle)
    {
        var item = new SceneObject("item").Size(60, 90)[new Image(Half)];
        item.Transform.Angle = angle;
        Load("item", item);
        Draw();

        using var expected = new SKBitmap(Width, Height);
        using var canvas = new SKCanvas(expected);
        canvas.Clear(SKColors.Black);
        canvas.Translate(Width / 2f, Height / 2f);
        // The engine turns counterclockwise, Skia clockwise, hence the minus. The rectangle below
        // is centred on the origin so that it turns about its middle.
        canvas.RotateDegrees(-angle);
        canvas.DrawImage(Half.Image, SKRect.Create(-30, -45, 60, 90), new SKSamplingOptions(SKFilterMode.Linear), null);
        Assert.True(Difference(expected.Pixels, Pixels()) < 2);
    }

    [Theory]
    [InlineData(Filling.FromLeft, 0.25f, "left")]
    [InlineData(Filling.FromBottom, 0.25f, "bottom")]
    [InlineData(Filling.Round, 0.25f, "")]
    [InlineData(Filling.Round, 0.6f, "right bottom")]
    [InlineData(Filling.Round, 7, "left right top bottom")]
    [InlineData(Filling.FromLeft, float.NaN, "")]
    [InlineData(Filling.FromBottom, -1, "")]
    public void A_picture_fills_up(Filling filling, float amount, string filled)
    {
        // Amounts outside 0 to 1 are tolerated: 7 fills everything, -1 and NaN nothing.
        Load("item", new SceneObject("item").Size(40, 40)[new Image(Plain(SKColors.White)) { Filling = filling, FillAmount = amount }]);
        Draw();
        (string Place, SKColor Color)[] edges = [("left", At(-17, 3)), ("right", At(17, -3)), ("top", At(-3, 17)), ("bottom", At(3, -17))];
        // Each point lies 3 units off its axis. Clockwise from the top, right is at 100 degrees,
        // bottom at 170, left at 280 and top at 350, so a quarter reaches none and 0.6 (216
        // degrees) reaches right and bottom. Expected names must follow the order of the array.
        Assert.Equal(filled, string.Join(' ', edges.Where(edge => edge.Color == SKColors.White).Select(edge => edge.Place)));
    }

    [Fact]
    public void Keeping_its_aspect_a_picture_stands_in_the_middle()
    {
        Load("item", new SceneObject("item").Size(80, 20)[new Image(Plain(SKColors.White)) { KeepsAspect = true }]);
        // In an area of 80 x 20 the square picture becomes 20 x 20, so it ends at x = 10: 12 is
        // empty, and (8, 8) is still inside.
        Assert.Equal((SKColors.White, SKColors.Black, SKColors.White), (Drawn(), At(12, 0), At(8, 8)));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_mask_cuts_softly_also_inside_a_list_that_is_cut_off(bool isInWorld)
    {
        var shape = Picture.Painted("shape", 40, 40, static sheet =>
        {
            // Only the alpha of the shape counts, not its black: white content shows through at
            // 128 of 255.
            using var paint = new SKPaint { Color = SKColors.Black.WithAlpha(128) };
            sheet.DrawRect(0, 0, 20, 40, paint);
        });
        _ = (isInWorld ? Load("world") : LoadCanvas())
        [
            new SceneObject("list").Size(40, 20).Clip()
            [
                new SceneObject("masked").Size(40, 40)[new Mask(shape), new SceneObject("content").Size(90, 90)[new Patch(SKColors.White)]]
            ]
        ];
        // Each point is black for its own reason: the right half of the mask is clear, 15 lies
        // above the list, which ends at 10, and -30 lies outside the mask.
        Assert.Equal((SKColors.Black, SKColors.Black, SKColors.Black), (Drawn(10), At(-10, 15), At(-30, 0)));
        AssertNear(new(128, 128, 128), At(-10, 0));
    }

    /// <summary>Tiles join without seams at any offset.</summary>
    [Fact]
    public void A_picture_is_repeated_over_a_surface()
    {
        var tiles = new Tiles(Half) { TileWidth = 20 };
        Load("sky", new SceneObject("sky").Size(100, 40)[tiles]);
        Assert.Equal((SKColors.Red, SKColors.Black, SKColors.Red), (Drawn(-45, 4), At(-35, 4), At(-25, 4)));
        // Two and a half tiles sideways swap the red and the clear halves, each 10 units wide; one
        // whole tile upward changes nothing.
        tiles.Offset = new(-2.5f, 1);
        Assert.Equal((SKColors.Black, SKColors.Red), (Drawn(-45, 4), At(-35, 4)));
    }

    [Fact]
    public void What_is_missing_or_broken_is_logged_once_and_seen()
    {
        File.WriteAllText(Path.Combine(Pictures, "broken.png"), "no picture");
        foreach (var path in new[] { "broken", "missing" })
        {
            var picture = new Picture(path, new(40, 40, new(40, 40)));
            for (var i = 0; i < 2; i++)
            {
                var item = Load("item", new SceneObject("item").Size(40, 40)[new Image(picture)]);
                Draw();
                Assert.Contains(SKColors.Magenta, Pixels());
                item.Destroy();
            }
        }
        Assert.Collection(
            Logged,
            line => Assert.Contains("broken.png", line),
            line => Assert.Contains("missing.png", line));
    }

    /// <summary>Makes the cached copies synchronously; the game makes them on another thread.</summary>
    void DrawFromCopies()
    {
        PictureCopies.AtOnce = true;
        // The switch is static, so it must be reset even if drawing throws, or later tests would
        // draw under it.
        try { Draw(); }
        finally { PictureCopies.AtOnce = false; }
    }

    /// <summary>
    /// Sums the differences of the three colour channels per pixel and averages them, from 0 to
    /// 765. Alpha is ignored. If 1 % of the pixels were red instead of black, the result would be
    /// 2.55 and exceed the limit of 2.
    /// </summary>
    static double Difference(SKColor[] one, SKColor[] other) =>
        one.Zip(other, (a, b) => Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue)).Average();
}
