using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Draws single pictures through OpenGL as the window does, but without a window: to compare them with the processor's.</summary>
public sealed unsafe class CardPicture : IDisposable
{
    readonly SDL_Window* window;
    readonly GlSurface surface;
    readonly SKSizeI size;

    /// <exception cref="NoWindowException">There is no OpenGL.</exception>
    public CardPicture(SKSizeI size)
    {
        this.size = size;
        if (OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO)) throw new NoWindowException(SDL_GetError() ?? "");
        try
        {
            GlSurface.AskForFeatures();
            window = SDL_CreateWindow("", size.Width, size.Height, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
            if (window == null) throw new InvalidOperationException(SDL_GetError());
            surface = new GlSurface(window, needsCard: false);
            surface.Resize(size.Width, size.Height);
        }
        catch (InvalidOperationException fault)
        {
            Close();
            throw new NoWindowException(fault.Message);
        }
    }

    /// <param name="draw">Draws on a canvas of the card.</param>
    public SKBitmap Take(Action<SKCanvas> draw)
    {
        draw(surface.Canvas);
        var bitmap = new SKBitmap(size.Width, size.Height);
        surface.Read(bitmap);
        return bitmap;
    }

    public void Dispose()
    {
        surface.Dispose();
        Close();
    }

    void Close()
    {
        if (window != null) SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}
