using static SDL.SDL3;

namespace Engine;

/// <summary>Limits the frame rate to the screen's refresh rate, because software drawing and software OpenGL drivers don't wait for vsync.</summary>
sealed class FrameLimiter
{
    const float UsualRate = 60;

    /// <summary>Sets the limit slightly above the refresh rate, so that it adds no delay where vsync works.</summary>
    const double Lead = 1.05;

    ulong interval = (ulong)(1e9 / UsualRate);
    ulong next;

    /// <param name="rate">The screen's refresh rate in hertz; 0 if unknown.</param>
    public void Follow(float rate) => interval = (ulong)(1e9 / Lead / (rate > 0 ? rate : UsualRate));

    public void Wait()
    {
        var now = SDL_GetTicksNS();
        if (now < next) SDL_DelayPrecise(next - now);
        next = Math.Max(now, next) + interval;
    }
}
