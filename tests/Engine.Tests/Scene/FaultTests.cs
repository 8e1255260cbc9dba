/*
 * Checks that exceptions thrown by scene code stay contained: the scene goes on and the fault
 * turns up in the log. Probes and a faulty graphic throw from frame steps, drawing, pointer
 * handling, a click handler and asynchronous code, and the tests then compare Logged with what
 * still ran or was drawn. The last test listens to Log.Written itself, because its fault surfaces
 * only through garbage collection.
 */
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Tests;

public sealed class FaultTests : SceneTest
{
    [Fact]
    public void A_fault_in_every_frame_is_logged_once_until_it_has_been_away()
    {
        var broken = true;
        Load("broken", new Probe([], "broken") { OnFrame = () => { if (broken) throw new InvalidOperationException("no luck"); } });
        Load("whole", new Probe(Heard, "whole"));
        Frames(100);
        // A hundred throws give one line, and the second probe still gets its hundred frames.
        Assert.Equal(["Probe on 'broken': System.InvalidOperationException: no luck"], Logged);
        Assert.Equal(100, Heard.Count(step => step == "whole frame"));

        broken = false;
        Frames(100);
        broken = true;
        Frames(100);
        Assert.Equal(2, Logged.Count);
    }

    /// <summary>Each fault aborts only its own step and is logged.</summary>
    [Fact]
    public void Neither_drawing_nor_a_control_nor_posted_work_ends_the_game()
    {
        var button = new Button();
        button.Click.Bind(() => throw new InvalidOperationException("click"));
        Load("canvas", new UiCanvas(0),
            new SceneObject("broken").Size(100, 100).At(Place.Left)[new Broken(), new Patch(SKColors.Red), button],
            new SceneObject("whole").Size(100, 100).At(Place.Right)[new Patch(SKColors.Lime)]);
        Frames(1);
        using var bitmap = new SKBitmap(1920, 1080);
        using var canvas = new SKCanvas(bitmap);
        Scene.Display.Draw(canvas);
        // The red patch is drawn after Broken in the same object. It lands at x = 50 only if the
        // translation by 500 that Broken left behind has been undone.
        Assert.Equal((SKColors.Red, SKColors.Lime), (bitmap.GetPixel(50, 540), bitmap.GetPixel(1870, 540)));
        Assert.Equal(1, canvas.SaveCount);

        Scene.Display.Pointer.Down(new(50, 540));
        Scene.Display.Pointer.Up(new(50, 540));
        button.Press();
        FailLater();
        Frames(2);
        Assert.Equal(["drawing", "pressing", "click", "later"], Logged.Select(line => line.Split(": ")[^1]));

        // An async void method has no task to hold its exception, which goes to the
        // synchronization context instead.
        static async void FailLater()
        {
            await Task.Yield();
            throw new InvalidOperationException("later");
        }
    }

    [Fact]
    public void A_fault_in_a_forgotten_task_comes_to_light()
    {
        var found = new TaskCompletionSource();
        void Listen(LogLevel level, string line)
        {
            if (line.Contains("lost in a feature")) found.TrySetResult();
        }
        Log.Written += Listen;
        Begin();
        Frames(2);
        // A task's unobserved exception is reported only once the task is collected and finalized,
        // hence the repeated collections.
        for (var i = 0; i < 50 && !found.Task.IsCompleted; i++)
        {
            GC.Collect();
            GC.WaitForPendingFinalizers();
        }
        Log.Written -= Listen;
        Assert.True(found.Task.IsCompleted);

        // Inlining could leave a reference to the task in the test's own stack frame and keep it
        // alive.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static void Begin() => _ = Feature();

        static async Task Feature()
        {
            await Task.Yield();
            throw new InvalidOperationException("lost in a feature");
        }
    }

    sealed class Broken : Graphic, IPressTarget
    {
        public override void Draw(SKCanvas canvas, SKRect area)
        {
            canvas.Save();
            canvas.Translate(500, 0);
            throw new InvalidOperationException("drawing");
        }

        void IPressTarget.Pressed(PointerEvent pointer) => throw new InvalidOperationException("pressing");
        void IPressTarget.Released(PointerEvent pointer) { }
    }
}
