namespace Engine;

/// <summary>A motion that is playing or queued on a track of a figure.</summary>
public sealed class MotionEntry
{
    /// <summary>Duration of the cross-fade from the previous motion, in seconds.</summary>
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

    /// <summary>True once the motion has ended or has been replaced.</summary>
    public bool IsOver => clock.Time >= End;

    internal double Begin { get; }
    internal double End { get; private set; }
    internal MotionEntry? Before { get; private set; }

    /// <summary>The clock time at which a queued motion can start. A looping motion finishes its current cycle first.</summary>
    internal double NextEnd => !loops ? End : length == 0 ? clock.Time : Begin + Math.Ceiling((clock.Time - Begin) / length) * length;

    internal void EndAt(double time) => End = Math.Min(End, time);

    /// <summary>Adds this motion to the pose, cross-faded with the motions before it.</summary>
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
