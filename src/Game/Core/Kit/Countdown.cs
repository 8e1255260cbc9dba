namespace Game;

/// <summary>
/// Writes the time that is left into the text on its object: "02:14:33", and days in front when there are some. It knows
/// when it ends, so neither a stall nor a time out of sight makes it late.
/// </summary>
public sealed class Countdown(double seconds) : Component, IFrameStep
{
    double end;
    long shown = -1;

    public bool IsOver => Left <= 0;

    double Left => IsCreated ? Math.Max(0, end - Scene.Clock.RealTime) : seconds;

    public void Set(double left)
    {
        if (IsCreated) end = Scene.Clock.RealTime + left;
        else seconds = left;
    }

    protected override void Created() => Set(seconds);

    void IFrameStep.FrameStep()
    {
        var whole = (long)Math.Ceiling(Left);
        if (whole == shown) return;
        shown = whole;
        Owner.Get<Text>().Content = TimeSpan.FromSeconds(whole).ToString(whole < 86400 ? @"hh\:mm\:ss" : @"d\ hh\:mm\:ss");
    }
}
