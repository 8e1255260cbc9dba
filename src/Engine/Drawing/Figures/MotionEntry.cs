namespace Engine;

/// <summary>A motion that a figure makes, or will make, on one of its tracks.</summary>
public sealed class MotionEntry
{
    /// <summary>In this time a motion takes over from the one before.</summary>
    const float BlendTime = 0.15f;

    readonly Clock clock;
    readonly BoundCurve[] curves;
    readonly float length;
    readonly bool loops;

    internal MotionEntry(Clock clock, BoundCurve[] curves, bool loops, double begin, MotionEntry? before)
    {
        (this.clock, this.curves, this.loops, Begin, Before) = (clock, curves, loops, begin, before);
        length = curves.Length == 0 ? 0 : curves.Max(curve => curve.Curve.Length);
        End = loops ? double.PositiveInfinity : begin + length;
    }

    /// <summary>At its end, or when another motion has taken its place.</summary>
    public bool IsOver => clock.Time >= End;

    internal double Begin { get; }
    internal double End { get; private set; }
    internal MotionEntry? Before { get; private set; }

    /// <summary>A motion that goes round ends with the round that it has begun.</summary>
    internal double NextEnd => !loops ? End : length == 0 ? clock.Time : Begin + Math.Ceiling((clock.Time - Begin) / length) * length;

    internal void EndAt(double time) => End = Math.Min(End, time);

    /// <summary>Adds to the pose what this motion and those that it takes over from make of it.</summary>
    internal void AddTo(PartPose[] pose)
    {
        var left = 1f;
        for (var entry = this; entry is not null && left > 0; entry = entry.Before)
        {
            var share = entry.Before is null ? 1 : Math.Min(1, (float)(clock.Time - entry.Begin) / BlendTime);
            if (share == 1) entry.Before = null;
            entry.AddTo(pose, left * share);
            left *= 1 - share;
        }
    }

    void AddTo(PartPose[] pose, float share)
    {
        var time = clock.Time - Begin;
        if (loops && length > 0) time %= length;
        foreach (var (part, channel, curve, factor) in curves) pose[part].Add(channel, curve.At((float)time) * factor, share);
    }
}
