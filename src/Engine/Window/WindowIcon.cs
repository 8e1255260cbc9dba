using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Renders the window's icon in the background and sets it.</summary>
static class WindowIcon
{
    const int Size = 256;
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public static async Task ShowAsync(nint window, Picture picture)
    {
        using var pixels = await Task.Run(() => Draw(picture));
        Set(window, pixels);
    }

    static SKBitmap Draw(Picture picture)
    {
        using var drawn = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Bgra8888, SKAlphaType.Premul));
        drawn.Canvas.DrawImage(picture.Image, picture.PixelArea(SKRect.Create(Size, Size)), Smooth);
        var pixels = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        drawn.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
        return pixels;
    }

    static unsafe void Set(nint window, SKBitmap pixels)
    {
        var icon = SDL_CreateSurfaceFrom(Size, Size, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetWindowIcon((SDL_Window*)window, icon);
        SDL_DestroySurface(icon);
    }
}
