/*
 * Measures that a running scene allocates no memory per frame while its animations, routines,
 * joints and triggers are active. The test builds twenty sets of objects, then drives pointer,
 * frame and drawing through Rest, once to warm up and once under Allocations.BytesOf.
 */
using System.Numerics;
using SkiaSharp;

namespace Tests;

public sealed class IdleFrameTests : SceneTest
{
    /// <summary>All self-running animations are active, and the mouse moves over them.</summary>
    [Fact]
    public void A_frame_in_which_nobody_does_anything_allocates_nothing()
    {
        var host = new Host();
        Load("camera", new Camera());
        Load("host", host);
        var anchor = new Body { IsMovedByCode = true };
        Load("anchor", anchor);
        for (var i = 0; i < 20; i++)
        {
            var player = new ClipPlayer(new AnimationClip("turn", new Track(Channel.Angle, new Curve((0, 0), (1, 90), (2, 0)))) { Loops = true });
            var hook = new SceneObject("hook").Size(1, 1)
            [
                new Patch(SKColors.Red),
                new Body(),
                new Joint(anchor, 2),
                new BoxCollider(new(1, 1)) { IsTrigger = true }
            ];
            Load("item", new Patch(SKColors.Blue), player, new BoxCollider(new(1, 1)), hook);
            Load("canvas", new UiCanvas(i), new SceneObject("button").Size(100, 100)[new Patch(SKColors.Green), new Button()]);
            player.Play();
            hook.FadeTo(0.5f, 1000);
            host.StartRoutine(Wait());
        }
        using var bitmap = new SKBitmap(1920, 1080);
        using var canvas = new SKCanvas(bitmap);
        // The warm-up takes the one-time costs, such as compiling methods and growing buffers, out
        // of the measured run.
        Rest(200);
        Assert.Equal(0, Allocations.BytesOf(() => Rest(200)));

        void Rest(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                Scene.Display.Pointer.Move(new(900 + i, 540));
                Scene.Frame(1 / 60.0);
                Scene.Display.Draw(canvas);
            }
        }

        static IEnumerator<Wait> Wait()
        {
            // The qualifier is needed because the local function Wait hides the type of that name.
            yield return Engine.Wait.Frame;
            // The condition stays false, so the routine is still waiting during the measured
            // frames.
            yield return Engine.Wait.Until(static () => false);
        }
    }
}
