namespace Game;

/// <summary>
/// Shows the remaining time in the text on its object, as "02:14:33" or with days in front. Counts towards a fixed end time, so it stays
/// correct after a stall or while hidden.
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
