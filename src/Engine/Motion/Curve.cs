/*
 * Interpolates keyframes with a piecewise cubic Hermite curve: the constructor checks the keys and
 * stores a slope for each, then At blends the two keys around a time with their slopes.
 */
namespace Engine;

/// <summary>A smooth curve through keyframes that never overshoots them. With only two keyframes it is linear.</summary>
public sealed class Curve
{
    readonly (float Time, float Value)[] keys;
    readonly float[] slopes;

    /// <param name="keys">The keyframes, in ascending order of time.</param>
    public Curve(params (float Time, float Value)[] keys)
    {
        if (keys.Length == 0) throw new ArgumentException("A curve needs a value");
        // Equal times would make Rise and At divide by zero; the negated test also rejects NaN.
        for (var i = 1; i < keys.Length; i++)
            if (!(keys[i].Time > keys[i - 1].Time)) throw new ArgumentException($"Its times do not grow: {keys[i - 1].Time}, {keys[i].Time}");
        // Must precede the slopes, because SlopeAt reads this field.
        this.keys = keys;
        slopes = [.. keys.Select((_, i) => SlopeAt(i))];
    }

    public float Length => keys[^1].Time;

    public float At(float time)
    {
        if (time <= keys[0].Time) return keys[0].Value;
        if (time >= Length) return keys[^1].Value;
        var i = 1;
        while (keys[i].Time < time) i++;
        var (start, end) = (keys[i - 1], keys[i]);
        var span = end.Time - start.Time;
        var t = (time - start.Time) / span;
        var (rest, t2) = (1 - t, t * t);
        return start.Value * (1 + 2 * t) * rest * rest + end.Value * t2 * (3 - 2 * t)
            + span * t * rest * (slopes[i - 1] * rest - slopes[i] * t);
    }

    float SlopeAt(int i)
    {
        if (keys.Length == 1) return 0;
        // At the first and last key, both rises come from the single adjoining segment.
        var (before, after) = (Rise(Math.Max(i, 1)), Rise(Math.Min(i + 1, keys.Length - 1)));
        // The harmonic mean favours the gentler side: rises 1 and 3 give 1.5. Peaks, valleys and
        // flat sides get 0, which prevents overshoot.
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }

    float Rise(int i) => (keys[i].Value - keys[i - 1].Value) / (keys[i].Time - keys[i - 1].Time);
}
