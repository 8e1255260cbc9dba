namespace Engine;

/// <summary>A change over time with quadratic ease-out. The last step applies the exact end value.</summary>
public sealed class Tween
{
    readonly Action<float> apply;
    readonly Action? done;
    readonly double begin;
    readonly float seconds;

    internal Tween(object target, double begin, float seconds, Action<float> apply, Action? done) =>
        (Target, this.begin, this.seconds, this.apply, this.done) = (target, begin, seconds, apply, done);

    public object Target { get; }
    public bool IsRunning { get; private set; } = true;

    /// <summary>Stops at the current value without calling the completion callback.</summary>
    public void Stop() => IsRunning = false;

    internal void Advance(double now)
    {
        if (Target is SceneObject { IsDestroyed: true } or Component { IsDestroyed: true }) Stop();
        if (!IsRunning) return;
        try
        {
            var left = seconds > 0 ? Math.Max(0, 1 - (float)((now - begin) / seconds)) : 0;
            IsRunning = left > 0;
            apply(1 - left * left);
            if (!IsRunning) done?.Invoke();
        }
        catch (Exception fault)
        {
            Stop();
            Log.Error($"Tween of '{Target}'", fault);
        }
    }
}
