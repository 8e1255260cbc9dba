/*
 * Checks how a Figure assembles its parts, plays motions on numbered tracks and reports when they
 * are over. The static constructor writes the figure book and the part pictures to disk once,
 * before the first instance loads a figure from them. Each test then sets or queues motions, steps
 * time with Frames and reads single pixels. The last test instead fills the scene with many kinds
 * of graphics and measures allocations.
 */
using SkiaSharp;

namespace Tests;

public sealed class FigureTests : DrawingTest
{
    readonly Figure figure;

    /// <summary>A red body with a white arm at each side.</summary>
    static FigureTests()
    {
        File.WriteAllText(Path.Combine(Pictures, FigureBook.FileName), """
            {
              "figures": { "Test/troll": "body(left=arm-l right=arm-r)" },
              "motions": {
                "idle": { "body": { "y": [[0, 0], [1, 0]] } },
                "jump": { "all": { "y": [[0, 25], [1, 25]] } },
                "spread": { "arm": { "x": [[0, 25], [1, 25]] } },
                "vanish": { "all": { "alpha": [[0, 1], [0.5, 0]] } }
              }
            }
            """);
        Directory.CreateDirectory(Path.Combine(Pictures, "Test", "troll"));
        Save("body", SKColors.Red);
        Save("left", SKColors.White);
        Save("right", SKColors.White);

        static void Save(string part, SKColor color)
        {
            using var pixels = new SKBitmap(10, 10);
            pixels.Erase(color);
            using var file = File.Create(Path.Combine(Pictures, "Test", "troll", part + ".png"));
            pixels.Encode(file, SKEncodedImageFormat.Png, 100);
        }
    }

    public FigureTests()
    {
        PicturePart[] parts = [Part("body", 15), Part("left", 5), Part("right", 25)];
        figure = new Figure(new Picture("Test/troll", new(40, 40, new(20, 10), Parts: parts)));
        Load("troll", new SceneObject("troll").Size(40, 40)[figure]);
        Frames(1);

        // The parts lie side by side on a 40 wide sheet: left from 5 to 15, body 15 to 25, right
        // 25 to 35. Seen from the middle the body covers -5 to 5.
        static PicturePart Part(string name, int left) => new(name, 20, 20, new(10, 10, left, 15));
    }

    [Fact]
    public void Parts_move_outward_alike_and_the_whole_with_them()
    {
        Assert.Equal((SKColors.Red, SKColors.White, SKColors.White), (Drawn(), At(-10, 0), At(10, 0)));
        figure.Set(1, "spread", loops: true);
        Frames(20);
        // The value 25 moves a part by 10 units on this figure of 40. One "arm" motion sends the
        // left arm to about -20 and the right one to 20, so its x counts outward, not to the
        // right.
        Assert.Equal((SKColors.Red, SKColors.Black, SKColors.White, SKColors.White), (Drawn(), At(-10, 0), At(-20, 0), At(20, 0)));
        figure.Set(2, "jump", loops: true);
        Frames(20);
        // Track 2 adds to track 1 instead of replacing it: the right arm is both spread and
        // raised.
        Assert.Equal((SKColors.Black, SKColors.Red, SKColors.White), (Drawn(), At(0, 10), At(20, 10)));
    }

    [Fact]
    public void A_motion_is_over_at_its_end_or_when_another_takes_its_place()
    {
        var jump = figure.Set(1, "jump");
        var idle = figure.Queue(1, "idle", loops: true);
        // A frame lasts about 0.02 s, so 49 frames stay just below the one second of the jump and
        // two more pass it. A motion that still waits in the queue is not over.
        Frames(49);
        Assert.Equal((false, false), (jump.IsOver, idle.IsOver));
        Frames(2);
        Assert.Equal((true, false), (jump.IsOver, idle.IsOver));

        var (hit, after) = (figure.Set(1, "jump"), figure.Queue(1, "idle"));
        Assert.True(idle.IsOver);
        // Set clears the whole track, so both the running jump and the idle queued behind it count
        // as over at once.
        var leaving = figure.Set(1, "vanish");
        Assert.Equal((true, true, false), (hit.IsOver, after.IsOver, leaving.IsOver));
        Frames(26);
        Assert.True(leaving.IsOver);
        Assert.Equal(SKColors.Black, Drawn());
    }

    [Fact]
    public void What_goes_round_ends_its_round_before_the_next_motion()
    {
        var idle = figure.Set(1, "idle", loops: true);
        Frames(70);
        var jump = figure.Queue(1, "jump");
        // The loop has run 1.4 s when the jump is queued. After 29 frames it is at 1.98 s, still
        // in its second round; 40 frames later the jump is about 0.78 s old.
        Frames(29);
        Assert.Equal((false, SKColors.Red), (idle.IsOver, Drawn()));
        Frames(40);
        Assert.Equal((true, false, SKColors.Red), (idle.IsOver, jump.IsOver, Drawn(0, 10)));
    }

    [Fact]
    public void Nobody_waits_for_a_motion_that_does_not_exist()
    {
        // An unknown name gives back a motion that is over from the start, even when it should
        // loop, so code that waits for its end goes on.
        Assert.True(figure.Set(1, "fly", loops: true).IsOver);
        Assert.Contains(Logged, line => line.Contains("fly"));
    }

    [Fact]
    public void One_motion_flows_into_the_other()
    {
        figure.Set(1, "jump", loops: true);
        Frames(4);
        // At rest the body reaches from -5 to 5, at full height from 5 to 15. After about 0.08 s
        // it has left -4 and still covers 5, so it is on its way.
        Assert.Equal((SKColors.Black, SKColors.Red), (Drawn(0, -4), At(0, 5)));
    }

    [Fact]
    public void A_lively_screen_allocates_nothing()
    {
        var mesh = new Mesh([new(-20, -20), new(20, -20), new(0, 20)], [0, 1, 2], [new(0, 0), new(1, 0), new(0.5f, 1)]);
        var sparks = new ParticleTemplate(Plain(SKColors.White))
        {
            Rate = 60, Loops = true, Size = 8, Speed = 40, Colors = [SKColors.Red, SKColors.Blue],
        };
        for (var i = 0; i < 5; i++)
        {
            Load(
                "item",
                new MeshGraphic(mesh, Plain(SKColors.Red)),
                new ParticleSystem(sparks) { PlaysFromStart = true },
                new Line(4) { To = new(50, 20) },
                new Ring(4, SKColors.Red));
        }
        // The first 300 frames, five seconds, are a warm-up in which caches and buffers may still
        // grow; only the second run has to allocate nothing.
        Rest(300);
        Assert.Equal(0, Allocations.BytesOf(() => Rest(300)));

        void Rest(int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                Scene.Frame(1 / 60.0);
                Draw();
            }
        }
    }
}
