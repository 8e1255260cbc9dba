using Gallery;
using SkiaSharp;

namespace Tests;

public sealed class CardTests
{
    /// <summary>Pictures are compared by the mean colour of small blocks, for edges are smoothed in slightly different ways.</summary>
    const int BlockSize = 4, LargestDifference = 20;

    /// <param name="allowed">Blocks that may differ. Flames and snowflakes fly anew each time, and small ones are scaled differently.</param>
    [CardTheory]
    [InlineData("HomeRoomView", 20)] // particles
    [InlineData("CollectCottonView", 0)] // a rope
    [InlineData("MissionWindowView", 0)] // turned frames
    [InlineData("SchoolCrestSetupView", 0)] // masks
    [InlineData("KitListsView", 0)] // clipped lists
    public void A_graphics_card_draws_the_same_picture_as_the_processor(string view, int allowed)
    {
        using var stage = new Stage(Look.Usual with { Seconds = 3 });
        stage.Show(view);
        using var expected = stage.Draw();
        using var drawn = stage.DrawOnCard();
        Assert.InRange(Blocks(expected).Zip(Blocks(drawn)).Count(static pair => Difference(pair.First, pair.Second) > LargestDifference), 0, allowed);
    }

    static SKColor[] Blocks(SKBitmap picture)
    {
        var size = new SKSizeI(picture.Width / BlockSize, picture.Height / BlockSize);
        using var small = picture.Resize(size, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest));
        return small.Pixels;
    }

    static int Difference(SKColor a, SKColor b) =>
        Math.Max(Math.Abs(a.Red - b.Red), Math.Max(Math.Abs(a.Green - b.Green), Math.Abs(a.Blue - b.Blue)));
}
