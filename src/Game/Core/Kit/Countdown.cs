namespace Game;

/// <summary>
/// Shows the remaining time in the text on its object. Counts towards a fixed end time, so it stays correct after a stall or while hidden,
/// and allocates only when a visible text changes.
/// </summary>
public sealed class Countdown(double seconds = 0) : Component, IFrameStep
{
    /// <summary>In seconds. Keeps a floating-point error from cutting 90 seconds to 89.</summary>
    const double Tolerance = 1e-6;

    const long NothingShown = -1;

    double end;
    long restingSeconds;
    bool isCleared;

    /// <summary>The seconds that the text stands for.</summary>
    long shown = NothingShown;

    public TimeFormat Format { get; set => (field, shown) = (value, NothingShown); }

    /// <summary>The remaining time in whole seconds, rounded down.</summary>
    public long SecondsLeft => (long)(Left + Tolerance);

    public bool IsOver => Left <= 0;

    double Left => Math.Max(0, IsCreated ? end - Scene.Clock.RealTime : seconds);

    /// <summary>Starts counting down and updates the text at once.</summary>
    /// <param name="left">Seconds from now.</param>
    /// <param name="restingDays">Days added to the time but not counted down: the text rests at them until they are over as well.</param>
    public void Set(double left, int restingDays = 0)
    {
        (restingSeconds, isCleared) = (restingDays * TimeSpan.SecondsPerDay, false);
        seconds = left + restingSeconds;
        if (IsCreated) Start();
    }

    /// <summary>Stops counting and empties the text until the next <see cref="Set"/>.</summary>
    public void Clear()
    {
        (seconds, end, isCleared, shown) = (0, 0, true, NothingShown);
        Owner.Get<Text>().Content = "";
    }

    protected override void Created() => Start();

    void IFrameStep.FrameStep()
    {
        if (Owner.IsShown) Show();
    }

    void Start()
    {
        end = Scene.Clock.RealTime + seconds;
        Show();
    }

    void Show()
    {
        var left = SecondsLeft > 0 ? Math.Max(SecondsLeft, restingSeconds) : 0;
        if (isCleared || Format.Shown(left) == shown) return;
        shown = Format.Shown(left);
        Owner.Get<Text>().Content = Format.Of(left);
    }
}
