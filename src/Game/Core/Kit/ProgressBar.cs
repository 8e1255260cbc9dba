namespace Game;

/// <summary>Sets the fill amount of <see cref="foregroundImage"/>, or by default of the frame on its own object.</summary>
public sealed class ProgressBar : Component
{
    public Frame? foregroundImage { get; init; }

    /// <summary>A maximum of 0 gives an empty bar.</summary>
    public void SetValue(ulong value, ulong maxValue) =>
        (foregroundImage ?? Owner.Get<Frame>()).FillAmount = maxValue == 0 ? 0 : (float)value / maxValue;
}
