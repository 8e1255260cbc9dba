using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Selects GPU or software drawing.</summary>
public enum Painter
{
    /// <summary>The graphics card, or the processor where there is none.</summary>
    Best,

    /// <summary>Any OpenGL driver, even a software one.</summary>
    Card,

    Processor
}

/// <summary>Thrown when no window can be opened. The message is the reason reported by the system.</summary>
public sealed class NoWindowException(string reason) : Exception(reason);

/// <summary>Creates the window with an OpenGL surface if possible, otherwise with a software surface.</summary>
static unsafe class WindowFactory
{
    static readonly SKSizeI UsualSize = new(1280, 720), SmallestSize = new(960, 540);

    /// <summary>The largest fraction of the screen's usable area that a new window takes, without the title bar above it.</summary>
    const float ShareOfRoom = 0.9f;

    /// <summary>Creates the window hidden; the caller shows it once there is something to draw.</summary>
    public static IWindowSurface Open(string title, Painter painter, out SDL_Window* window)
    {
        if (painter != Painter.Processor && TryUseCard(title, needsCard: painter == Painter.Best, out window) is { } card) return card;
        LeaveWayland();
        window = CreateWindow(title, 0);
        if (window == null) throw new NoWindowException(SDL_GetError() ?? "");
        return new CpuSurface(window);
    }

    /// <summary>
    /// Replaces a lost surface by one with a new OpenGL context. If the driver gives none, or has soon taken back the last one, the processor
    /// draws from now on.
    /// </summary>
    public static IWindowSurface Replace(IWindowSurface lost, SDL_Window* window, Painter painter)
    {
        Log.Warning("The graphics driver has dropped the window's picture, which is set up anew");
        lost.Dispose();
        try
        {
            if (lost is GlSurface { HasLasted: true }) return new GlSurface(window, needsCard: painter == Painter.Best);
        }
        catch (InvalidOperationException fault) { Log.Info($"Drawing without a graphics card: {fault.Message}"); }
        return new CpuSurface(window);
    }

    /// <summary>Changes to the X server that most Wayland desktops offer: only there does SDL show software drawing without OpenGL.</summary>
    static void LeaveWayland()
    {
        if (SDL_GetCurrentVideoDriver() != "wayland" || !SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11,wayland"u8)) return;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO)) throw new NoWindowException(SDL_GetError() ?? "");
    }

    static GlSurface? TryUseCard(string title, bool needsCard, out SDL_Window* window)
    {
        GlSurface.AskForFeatures();
        window = CreateWindow(title, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        try { return window == null ? throw new InvalidOperationException(SDL_GetError()) : new GlSurface(window, needsCard); }
        catch (InvalidOperationException fault)
        {
            Log.Info($"Drawing without a graphics card: {fault.Message}");
            if (window != null) SDL_DestroyWindow(window);
            return null;
        }
    }

    static SDL_Window* CreateWindow(string title, SDL_WindowFlags painter)
    {
        var scale = ScaleOf(SDL_GetPrimaryDisplay());
        var window = SDL_CreateWindow(title, (int)(UsualSize.Width * scale), (int)(UsualSize.Height * scale), painter
            | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        if (window != null) LimitSize(window);
        return window;
    }

    /// <summary>Sets the smallest size of the window for the screen that it is on.</summary>
    public static void LimitSize(SDL_Window* window)
    {
        var scale = ScaleOf(SDL_GetDisplayForWindow(window));
        SDL_SetWindowMinimumSize(window, (int)(SmallestSize.Width * scale), (int)(SmallestSize.Height * scale));
    }

    /// <summary>Returns the screen's content scale, reduced if the window would not fit the usable area.</summary>
    static float ScaleOf(SDL_DisplayID screen)
    {
        var scale = Math.Max(1, SDL_GetDisplayContentScale(screen));
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(screen, &room)) return scale;
        return Math.Min(scale, ShareOfRoom * Math.Min((float)room.w / UsualSize.Width, (float)room.h / UsualSize.Height));
    }
}
