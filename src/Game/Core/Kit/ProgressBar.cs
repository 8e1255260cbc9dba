namespace Game;

/// <summary>Fills a frame as far as something has come; without a word the one on its own object.</summary>
public sealed class ProgressBar : Component
{
    public Frame? foregroundImage { get; init; }

    /// <summary>What has no end has not begun either.</summary>
    public void SetValue(ulong value, ulong maxValue) =>
        (foregroundImage ?? Owner.Get<Frame>()).FillAmount = maxValue == 0 ? 0 : (float)value / maxValue;
}
