using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Tests;

public sealed class MotionTests : SceneTest
{
    [Fact]
    public void Tweens_slow_down_end_exactly_and_run_side_by_side()
    {
        var patch = new Patch(SKColors.Red);
        var item = Load("item", patch);
        item.MoveTo(new(0.1f, 7, 3), 0.1f, () => Heard.Add("there"));
        item.ScaleTo(new(0.3f), 0.1f);
        item.ResizeTo(new(20, 10), 0.1f);
        patch.FadeTo(0.5f, 0.1f);
        Frames(1, 0.05);
        Assert.Equal(7 * 0.75f, item.Transform.LocalPosition.Y, 4);
        Expect();
        Frames(3, 0.05);
        Expect("there");
        Assert.Equal((new(0.1f, 7, 3), new(0.3f), new(20, 10)), (item.Transform.LocalPosition, item.Transform.LocalScale, item.Transform.SizeDelta));
        Assert.Equal((SKColors.Red.WithAlpha(128), 1f), (patch.Color, item.Opacity));
    }

    [Fact]
    public void A_new_tween_begins_where_the_stopped_one_was_and_a_destroyed_target_says_nothing()
    {
        var music = new object();
        var volume = 0f;
        Fade(1);
        Frames(1, 0.05);
        Scene.Tweens.Stop(music);
        Assert.Equal(0.75f, volume, 4);
        Fade(0);
        Frames(1, 0.05);
        Assert.InRange(volume, 0.1f, 0.25f);
        Frames(1, 0.06);
        Expect("faded to 0");

        var item = Load("item");
        item.MoveTo(Vector3.One, 0.1f, () => Heard.Add("never"));
        item.FadeTo(0, 0, () => Heard.Add("at once"));
        item.Destroy();
        Frames(5, 0.05);
        Expect("at once");

        void Fade(float end) => Scene.Tweens.Run(music, () => volume, value => volume = value, end, 0.1f, () => Heard.Add($"faded to {end}"));
    }

    [Fact]
    public void What_wobbles_stays_on_its_feet_while_others_move_it_and_comes_to_rest()
    {
        var item = Load("item", new Patch(SKColors.Red)).Size(10, 20);
        item.MoveTo(new(5, 0, 0), 1);
        item.Wobble(strength: 0.2f, seconds: 0.5f);
        Frames(2, 0.02);
        var place = item.Transform.LocalMatrix;
        Assert.InRange(place.M22, 0.7f, 0.99f);
        Assert.Equal(-10, Vector2.Transform(new(0, -10), place).Y, 4);

        Frames(50, 0.02);
        Assert.Equal(Matrix3x2.CreateTranslation(5, 0), item.Transform.LocalMatrix);
    }

    [Fact]
    public void A_clip_writes_before_the_late_steps_and_what_it_lacks_stays()
    {
        var clip = AnimationClip.Read("bob", Encoding.UTF8.GetBytes(
            """{ "loops": true, "curves": { "x": [[0, 0]], "y": [[0, 0], [0.5, 1], [1, 0]], "angle": [[0, 0], [1, 90]] } }"""));
        var player = new ClipPlayer(clip) { Speed = 2 };
        var item = Load("item", player, new AddsRest(new(10, 5, 0)));
        item.Transform.LocalScale = new(3);
        player.Play();
        Frames(1, 0.05);
        Assert.Equal(9, item.Transform.Angle, 3);
        Frames(4, 0.05);
        Assert.Equal((new(10, 6, 0), new(3)), (item.Transform.LocalPosition, item.Transform.LocalScale));
        Frames(50, 0.05);
        Assert.True(player.IsPlaying);
        Assert.InRange(item.Transform.LocalPosition.Y, 5, 6);
    }

    [Fact]
    public void Clips_are_played_by_name_and_awaited()
    {
        var player = new ClipPlayer();
        var item = Load("item", player);
        var strike = new AnimationClip("strike", new Track(Channel.Alpha, new Curve((0, 1), (0.1f, 0.5f))));
        player.Add(strike);
        player.Play("unknown");
        Assert.False(player.IsPlaying);
        player.Play("strike");
        player.StartRoutine(Strike());
        Frames(10);
        Expect("struck at 0.5");
        player.Play("strike");
        player.Remove(strike);
        Assert.False(player.IsPlaying);

        IEnumerator<Wait> Strike()
        {
            yield return Wait.Until(() => !player.IsPlaying);
            Heard.Add($"struck at {item.Opacity}");
        }
    }

    [Fact]
    public void A_missing_clip_is_none_and_a_broken_one_is_logged_once()
    {
        var folder = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "Assets", "Animations", "Tests")).FullName;
        File.WriteAllText(Path.Combine(folder, "curves.0.json"), """{ "curves": { "z": [[0, 1], [2, 3]] } }""");
        File.WriteAllText(Path.Combine(folder, "broken.json"), """{ "curves": { "height": [[0, 1]] } }""");
        Assert.Equal(("curves.0", 2, false),
            AnimationClip.Find("Animations/Tests/curves.0") is { } clip ? (clip.Name, clip.Length, clip.Loops) : default);
        Assert.Null(AnimationClip.Find("Animations/Tests/none"));
        Assert.Empty(Logged);
        Assert.Null(AnimationClip.Find("Animations/Tests/broken"));
        Assert.Null(AnimationClip.Find("Animations/Tests/broken"));
        Assert.Contains("Animations/Tests/broken", Assert.Single(Logged));
    }

    [Fact]
    public void A_curve_is_smooth_and_never_leaves_its_values()
    {
        Assert.Equal([0, 0.25f, 1], new float[] { -1, 0.25f, 2 }.Select(new Curve((0, 0), (1, 1)).At));
        var steep = new Curve((0, 0), (1, 0), (1.1f, 5), (3, 5));
        Assert.All(Enumerable.Range(0, 300), i => Assert.InRange(steep.At(i / 100f), -0.001f, 5.001f));
        Assert.Throws<ArgumentException>(() => new Curve((1, 0), (1, 1)));
    }

    sealed class AddsRest(Vector3 rest) : Component, ILateStep
    {
        void ILateStep.LateStep() => Transform.LocalPosition += rest;
    }
}
