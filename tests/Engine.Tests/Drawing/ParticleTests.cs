/*
 * Checks how long particle effects play, how they fade out after a stop and that they go on while
 * hidden. Two templates serve all tests: one throws 20 particles at once, the other is derived
 * from it and emits 50 a second for two seconds. Time moves only through Frames, and IsSeen draws
 * a new picture before it looks for particles.
 */
using SkiaSharp;

namespace Tests;

public sealed class ParticleTests : DrawingTest
{
    static readonly ParticleTemplate Burst = new(Plain(SKColors.White, 10, 10)) { Burst = 20, Life = (0.5f, 1), Speed = 30 };
    static readonly ParticleTemplate Stream = Burst with { Burst = 0, Rate = 50, Duration = 2 };

    [Fact]
    public void An_effect_ends_by_itself_with_all_that_belongs_to_it()
    {
        var burst = new ParticleSystem(Burst);
        Load("effect", burst, new SceneObject("inner")[new ParticleSystem(Stream)]);
        Assert.Equal((false, false), (burst.IsPlaying, IsSeen()));

        burst.Play();
        Frames(10, 0.1);
        Assert.Equal((true, true), (burst.IsPlaying, IsSeen()));
        // The inner stream emits for 2 s and its last particles live up to 1 s more, so the whole
        // ends by 3 s; this check is at 3.1 s. At double speed 1.6 s count as 3.2 s.
        Frames(21, 0.1);
        Assert.Equal((false, false), (burst.IsPlaying, IsSeen()));

        burst.Speed = 2;
        burst.Play();
        Frames(16, 0.1);
        Assert.False(burst.IsPlaying);
    }

    [Fact]
    public void Nothing_new_appears_after_a_stop()
    {
        var snow = new ParticleSystem(Stream with { Loops = true }) { PlaysFromStart = true };
        Load("snow", snow);
        Frames(200, 0.1);
        Assert.True(snow.IsPlaying && IsSeen());

        snow.Stop();
        Assert.True(snow.IsPlaying && IsSeen());
        // A stop only ends the emission. Particles already in the air live at most 1 s, so 1.1 s
        // later none are left.
        Frames(11, 0.1);
        Assert.False(snow.IsPlaying || IsSeen());
    }

    /// <summary>A hidden effect reaches the same state as a visible one.</summary>
    [Fact]
    public void An_effect_goes_on_while_it_is_hidden()
    {
        var snow = new ParticleSystem(Stream with { Loops = true }) { PlaysFromStart = true };
        var item = Load("snow", snow);
        Frames(30);
        Draw();
        var before = Pixels();
        snow.Visible = false;
        Assert.False(IsSeen());
        Frames(30);
        (snow.Visible, item.Transform.LocalScale) = (true, default);
        Assert.False(IsSeen());
        Frames(30);
        item.Transform.LocalScale = new(1);
        Assert.True(IsSeen());
        // Compares with the picture that IsSeen has just drawn. Had the effect stood still while
        // it was invisible or scaled to zero, both would be equal.
        Assert.NotEqual(before, Pixels());
    }

    bool IsSeen()
    {
        Draw();
        // Enough because the ground is black and the particles are white.
        return Pixels().Any(pixel => pixel.Red > 0);
    }
}
