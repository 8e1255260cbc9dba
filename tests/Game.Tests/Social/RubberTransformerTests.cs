using System.Numerics;

namespace Tests;

public sealed class RubberTransformerTests
{
    [Fact]
    public void A_motion_slows_down_ignores_others_meanwhile_and_rests_exactly()
    {
        var mover = new RubberMover();
        using var scene = new SmallScene(Kit.Box("Moved")[mover]);
        var (progress, ends) = (new List<float>(), new List<Vector3>());
        mover.StartRoutine(mover.Animation(new(100, 0, 0), 0.5f, velocityFactor: 0.5f, (_, share) => progress.Add(share), ends.Add));
        mover.StartRoutine(mover.Animation(new(0, 100, 0), 0.5f, velocityFactor: 1, onTransformEnd: ends.Add));
        mover.StartRoutine(mover.RestAnimation(new(-7, 3, 0), 0.5f, velocityFactor: 1, onTransformEnd: ends.Add));
        scene.Wait(0.25);
        Assert.Equal(58.3f, mover.CurrentTransform.X, tolerance: 1.5f);
        scene.Wait(1);
        Assert.Equal((0f, 2), (progress[0], ends.Count));
        Assert.InRange(progress[^1], 0.95f, 1);
        Assert.Equal((new Vector3(-7, 3, 0), new Vector3(-7, 3, 0)), (ends[1], mover.CurrentTransform));
    }

    [Theory, InlineData(7.5f, 0.5f), InlineData(-1, 0.8f), InlineData(0, 0)]
    public void The_offset_of_a_picture_stays_within_one_tile(float value, float offset)
    {
        var tiles = new Tiles(Picture.White);
        _ = new RubberTextureMover { meshRenderer = tiles, CurrentTransform = new(value, 0) };
        Assert.Equal(offset, tiles.Offset.X, tolerance: 0.0001f);
    }
}
