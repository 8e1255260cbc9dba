using static SDL.SDL3;

namespace Engine;

/// <summary>
/// Shows no more pictures than the screen does. A graphics card waits for the screen by itself; the processor, and a driver
/// that only pretends to be a card, would draw as fast as they can.
/// </summary>
sealed class FrameLimiter
{
    const float UsualRate = 60;

    /// <summary>A little faster than the screen, so that whoever waits for the screen never waits here as well.</summary>
    const double Lead = 1.05;

    ulong interval = (ulong)(1e9 / UsualRate);
    ulong next;

    /// <param name="rate">Pictures a second; 0 when the system does not know.</param>
    public void Follow(float rate) => interval = (ulong)(1e9 / Lead / (rate > 0 ? rate : UsualRate));

    public void Wait()
    {
        var now = SDL_GetTicksNS();
        if (now < next) SDL_DelayPrecise(next - now);
        next = Math.Max(now, next) + interval;
    }
}
