/*
 * Tracks the sprout touching the claw and turns the two blades in mirror image. Closing and
 * opening run as routines over several frames, and each new movement cancels the one before.
 */
namespace Game;

/// <summary>The claw: its trigger feels the cotton between the blades.</summary>
public sealed class HookController : GameComponent, ITriggerTarget
{
    /// <summary>The latest sprout that touched the claw, while it still does.</summary>
    public CottonSprout? Caught { get; private set; }

    public required SceneObject leftBlade { get; init; }
    public required SceneObject rightBlade { get; init; }

    /// <summary>In degrees.</summary>
    public float closeAngle { get; init; } = 30;

    // In seconds.
    public float closeTime { get; init; } = 0.1f;
    public float openTime { get; init; } = 0.2f;

    public required SceneObject SproutPivot { get; init; }

    public void Close() => TurnBlades(closeAngle, closeTime);
    public void Open() => TurnBlades(0, openTime);

    /// <summary>Opens the claw at once.</summary>
    public void ResetBlades()
    {
        // A turn still running would overwrite the angles on its next frame.
        StopRoutines();
        leftBlade.Transform.Angle = rightBlade.Transform.Angle = 0;
    }

    void ITriggerTarget.Entered(Collider other)
    {
        if (other.Owner.Find<CottonSprout>() is { } sprout) Caught = sprout;
    }

    void ITriggerTarget.Left(Collider other)
    {
        // Only the remembered sprout clears the field: if A touches, then B, and A leaves, B stays
        // caught.
        if (Caught is not null && other.Owner == Caught.Owner) Caught = null;
    }

    void TurnBlades(float angle, float seconds)
    {
        StopRoutines();
        StartRoutine(Turn(leftBlade.Transform, angle, seconds));
        StartRoutine(Turn(rightBlade.Transform, -angle, seconds));
    }

    IEnumerator<Wait> Turn(Transform blade, float end, float seconds)
    {
        // Brings the angle into -180 to 180, so that a blade at 330 counts as -30 and opens by 30
        // degrees instead of swinging 330 back.
        var begin = MathF.IEEERemainder(blade.Angle, 360);
        for (var time = 0f; time < seconds; time += Scene.Clock.Delta)
        {
            blade.Angle = float.Lerp(begin, end, time / seconds);
            yield return Wait.Frame;
        }
        // The loop ends short of the full time, so the exact end is set here; with zero seconds
        // this is the only step.
        blade.Angle = end;
    }
}
