using System.Numerics;

namespace Game;

/// <summary>Moves one value over a fixed time, at a speed that changes steadily. The caller runs the routines on a component of its own.</summary>
public abstract class RubberTransformer<T> : GameComponent
{
    bool animationRunning;

    public abstract T CurrentTransform { get; set; }

    /// <summary>Applies the sum of both.</summary>
    public abstract void DoTransform(T startTransform, T delta);

    /// <summary>The part of the distance <paramref name="d"/> that is covered at a time.</summary>
    protected abstract T GetNextTransformDelta(T d, float current, float period, float velocityFactor);

    /// <summary>The distance from <paramref name="a"/> to <paramref name="b"/>.</summary>
    protected abstract T GetTransformDelta(T a, T b);

    /// <summary>The distance covered at a time by a motion that reaches <paramref name="distance"/> at the end of the period.</summary>
    /// <param name="velocityFactor">The speed at the end, as a multiple of the speed at the start.</param>
    public static float GetNextPositionDelta(float distance, float currentTime, float period, float velocityFactor)
    {
        var halfGrowth = (velocityFactor - 1) / 2;
        var startSpeed = distance / (1 + halfGrowth) / period;
        return startSpeed * currentTime * (1 + halfGrowth * currentTime / period);
    }

    /// <summary>Moves the value by a distance, if it does not move already. The last step may fall short of it by one frame's motion.</summary>
    /// <param name="onTransformStep">Receives the value and the progress, from 0 to 1.</param>
    public IEnumerator<Wait> Animation(
        T delta, float period, float velocityFactor, Action<T, float>? onTransformStep = null, Action<T>? onTransformEnd = null)
    {
        if (animationRunning) yield break;
        animationRunning = true;
        try
        {
            var start = CurrentTransform;
            for (var time = 0f; time <= period; time += Scene.Clock.Delta)
            {
                DoTransform(start, GetNextTransformDelta(delta, time, period, velocityFactor));
                onTransformStep?.Invoke(CurrentTransform, time / period);
                yield return Wait.Frame;
            }
        }
        finally { animationRunning = false; }
        onTransformEnd?.Invoke(CurrentTransform);
    }

    /// <summary>Waits until the value rests, then moves it exactly to <paramref name="restTransform"/>.</summary>
    public IEnumerator<Wait> RestAnimation(
        T restTransform, float period, float velocityFactor, Action<T, float>? onTransformStep = null, Action<T>? onTransformEnd = null)
    {
        while (animationRunning) yield return Wait.Frame;
        yield return Wait.For(Animation(GetTransformDelta(CurrentTransform, restTransform), period, velocityFactor, onTransformStep, _ =>
        {
            CurrentTransform = restTransform;
            onTransformEnd?.Invoke(restTransform);
        }));
    }
}

/// <summary>Moves its object.</summary>
public sealed class RubberMover : RubberTransformer<Vector3>
{
    public override Vector3 CurrentTransform { get => Transform.LocalPosition; set => Transform.LocalPosition = value; }

    public override void DoTransform(Vector3 startTransform, Vector3 delta) => CurrentTransform = startTransform + delta;

    protected override Vector3 GetNextTransformDelta(Vector3 d, float current, float period, float velocityFactor) =>
        d * GetNextPositionDelta(1, current, period, velocityFactor);

    protected override Vector3 GetTransformDelta(Vector3 a, Vector3 b) => b - a;
}

/// <summary>Turns its object, in degrees.</summary>
public sealed class RubberRotator : RubberTransformer<float>
{
    public override float CurrentTransform { get => Transform.Angle; set => Transform.Angle = value; }

    public override void DoTransform(float startTransform, float delta) => CurrentTransform = startTransform + delta;

    protected override float GetNextTransformDelta(float d, float current, float period, float velocityFactor) =>
        GetNextPositionDelta(d, current, period, velocityFactor);

    protected override float GetTransformDelta(float a, float b) => b - a;
}

/// <summary>Scrolls a repeated picture.</summary>
public sealed class RubberTextureMover : RubberTransformer<Vector2>
{
    Vector2 textureOffset;

    public required Tiles meshRenderer { get; init; }

    /// <summary>Tiles per unit of the value. A value that is read back has been multiplied by it already, so only 1 moves without jumps.</summary>
    public float moveFactor { get; init; } = 0.2f;

    /// <summary>The offset in tiles, from 0 to below 1.</summary>
    public override Vector2 CurrentTransform
    {
        get => textureOffset;
        set
        {
            var offset = value * moveFactor;
            meshRenderer.Offset = textureOffset = new(offset.X - MathF.Floor(offset.X), offset.Y - MathF.Floor(offset.Y));
        }
    }

    public override void DoTransform(Vector2 startTransform, Vector2 delta) => CurrentTransform = startTransform + delta;

    protected override Vector2 GetNextTransformDelta(Vector2 d, float current, float period, float velocityFactor) =>
        d * GetNextPositionDelta(1, current, period, velocityFactor);

    protected override Vector2 GetTransformDelta(Vector2 a, Vector2 b) => b - a;
}
