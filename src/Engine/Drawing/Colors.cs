/*
 * Mixes two colours channel by channel, alpha included.
 */
using SkiaSharp;

namespace Engine;

public static class Colors
{
    /// <param name="share">0 is the first colour, 1 the second.</param>
    public static SKColor Blend(this SKColor from, SKColor to, float share) => new(
        Blend(from.Red, to.Red, share), Blend(from.Green, to.Green, share),
        Blend(from.Blue, to.Blue, share), Blend(from.Alpha, to.Alpha, share));

    /// <summary>
    /// Halves round to the even number: 0 to 5 at 0.5 is 2.5, which gives 2.
    /// </summary>
    static byte Blend(byte from, byte to, float share) => (byte)MathF.Round(float.Lerp(from, to, share));
}
