using static SDL.SDL3;

namespace Engine;

/// <summary>Limits the frame rate to the screen's refresh rate, because software drawing and software OpenGL drivers don't wait for vsync.</summary>
sealed class FrameLimiter
{
    const float UsualRate = 60;

    /// <summary>Least frames per second while the scene is calm. Just below 60, as many screens have a little less.</summary>
    const float LeastRate = 59;

    /// <summary>Sets the limit slightly above the refresh rate, so that it adds no delay where vsync works.</summary>
    const double Lead = 1.05;

    ulong interval = (ulong)(1e9 / UsualRate);
    ulong repeats = 1;
    ulong next;

    /// <param name="rate">The screen's refresh rate in hertz; 0 if unknown.</param>
    public void Follow(float rate)
    {
        interval = (ulong)(1e9 / Lead / (rate > 0 ? rate : UsualRate));
        repeats = (ulong)Math.Max(1, rate / LeastRate);
    }

    /// <param name="isCalm">Shows each frame several times on a fast screen: endless slow motion looks the same at 60 frames a second.</param>
    public void Wait(bool isCalm)
    {
        var now = SDL_GetTicksNS();
        if (now < next) SDL_DelayPrecise(next - now);
        next = Math.Max(now, next) + (isCalm ? interval * repeats : interval);
    }
}
