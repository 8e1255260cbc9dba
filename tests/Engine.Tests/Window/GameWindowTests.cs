using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tests;

public sealed unsafe class GameWindowTests : IDisposable
{
    readonly (Func<string>, Action<string>, Func<Uri, bool>, Func<Uri, bool>) system =
        (Clipboard.Get, Clipboard.Set, Browser.Show, FileManager.Show);

    public GameWindowTests()
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
    }

    /// <summary>The driver takes the context away from a window that is then resized, and gives no other or soon takes that one too.</summary>
    [CardTheory, InlineData(false, "card lost card card lost processor"), InlineData(true, "card lost processor processor processor processor")]
    public void A_window_goes_on_with_a_new_context_or_with_the_processor(bool isLast, string expected)
    {
        const int Loss = 40;
        var witness = new Witness();
        Run(Painter.Card, witness, (window, frame) =>
        {
            if (frame is Loss or Loss + 3) SDL_GL_MakeCurrent(null, null);
            if (frame is Loss) Push(SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED);
            if (isLast) SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 99);
            if (frame is Loss + 3) window.Close();
        });
        Assert.Equal(expected, string.Join(' ', witness.Frames[(Loss - 2)..]));
    }

    [Fact]
    public void The_smallest_size_follows_the_window_to_another_screen()
    {
        var sizes = new List<(int, int)>();
        Run(Painter.Processor, new Witness(), (window, frame) =>
        {
            using var windows = SDL_GetWindows()!;
            int width, height;
            SDL_GetWindowMinimumSize(windows[0], &width, &height);
            sizes.Add((width, height));
            SDL_SetWindowMinimumSize(windows[0], 2 * width, 2 * height); // as if it came from a screen with twice as many pixels
            Push(SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED);
            if (frame is 2) window.Close();
        });
        Assert.Equal(sizes[0], sizes[1]);
    }

    [Fact]
    public void A_window_that_asks_before_closing_stays_open_until_it_is_closed()
    {
        var (questions, frames) = (0, 0);
        Run(Painter.Processor, new Witness(), (window, frame) =>
        {
            window.CloseRequested = () => questions++;
            if (frame is 1 or 3) Push(SDL_EventType.SDL_EVENT_QUIT);
            if (frame is 6) window.Close();
            frames = frame;
        });
        Assert.Equal((2, 7), (questions, frames));
    }

    static void Run(Painter painter, Witness witness, Action<GameWindow, int> act)
    {
        using var window = new GameWindow("test", painter);
        var frames = new FrameCounter(frame => act(window, frame));
        window.Run(() => new Scene(new Display()).Load(new SceneObject("canvas")[new UiCanvas(0), witness, frames]));
    }

    static void Push(SDL_EventType type)
    {
        var sdlEvent = new SDL_Event { type = (uint)type };
        SDL_PushEvent(&sdlEvent);
    }

    public void Dispose()
    {
        SDL_GL_ResetAttributes();
        (Clipboard.Get, Clipboard.Set, Browser.Show, FileManager.Show) = system;
    }

    sealed class FrameCounter(Action<int> act) : Component, IFrameStep
    {
        int frame;

        void IFrameStep.FrameStep() => act(++frame);
    }

    /// <summary>Records what each frame is drawn with.</summary>
    sealed class Witness : Graphic
    {
        public List<string> Frames { get; } = [];

        public override void Draw(SKCanvas canvas, SKRect area) =>
            Frames.Add(canvas.Context is null ? "processor" : SDL_GL_GetCurrentContext() == null ? "lost" : "card");
    }
}
