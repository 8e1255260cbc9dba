namespace Game;

/// <summary>Sets the fill amount of <see cref="foregroundImage"/>, or by default of the frame on its own object.</summary>
public sealed class ProgressBar : Component
{
    const float GrowSeconds = 0.7f;

    (ulong Value, ulong MaxValue)? goal;

    public Frame? foregroundImage { get; init; }

    /// <summary>A maximum of 0 gives an empty bar.</summary>
    public void SetValue(ulong value, ulong maxValue) =>
        (foregroundImage ?? Owner.Get<Frame>()).FillAmount = maxValue == 0 ? 0 : (float)value / maxValue;

    /// <summary>Animates from the value of the previous call. The first value, and any value of a hidden bar, is set without animation.</summary>
    public void GrowTo(ulong value, ulong maxValue)
    {
        if (goal == (value, maxValue)) return;
        var before = goal?.Value ?? 0;
        goal = (value, maxValue);
        Scene.Tweens.Stop(this);
        Scene.Tweens.Run(this, Owner.IsShown && before > 0 ? GrowSeconds : 0, share => SetValue((ulong)double.Lerp(before, value, share), maxValue));
    }
}
