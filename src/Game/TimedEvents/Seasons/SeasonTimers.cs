using static Game.SeasonedEventSettings;

namespace Game;

/// <summary>Counts down to the end of a phase of the season.</summary>
public abstract class SeasonTimer : GameComponent
{
    public required Countdown timerText { get; init; }

    /// <summary>Without days, one day and two hours are 26 hours.</summary>
    public bool showDays { get; init; }
    public bool showSeconds { get; init; } = true;

    protected override void Created()
    {
        timerText.Format = new(showDays ? DayFormat.IfAny : DayFormat.AsHours, HidesSeconds: !showSeconds);
        Events<SeasonedManagerEvents>().SeasonedEventPhaseStarted += OnSeasonedEventPhaseStarted;
    }

    protected abstract void OnSeasonedEventPhaseStarted(string eventCode, SeasonedEventPhase phase, DateTime start, long secondsLeft);

    protected void RunTimer(DateTime start, long secondsLeft) => timerText.Set((start - Scene.Clock.Now).TotalSeconds + secondsLeft);
}

/// <summary>Counts down to the end of one phase, and is empty during the others.</summary>
public sealed class EventPhaseTimer : SeasonTimer
{
    public required SeasonedEventPhase eventPhase { get; init; }

    protected override void OnSeasonedEventPhaseStarted(string eventCode, SeasonedEventPhase phase, DateTime start, long secondsLeft)
    {
        if (phase == eventPhase) RunTimer(start, secondsLeft);
        else timerText.Clear();
    }
}

/// <summary>Counts down to the end of whatever phase the season is in, in the colour of that phase.</summary>
public sealed class SeasonedEventTimer : SeasonTimer
{
    protected override void Created()
    {
        base.Created();
        Events<SeasonedManagerEvents>().SeasonedEventActive += (on, _) =>
        {
            if (!on) timerText.Clear();
        };
    }

    protected override void OnSeasonedEventPhaseStarted(string eventCode, SeasonedEventPhase phase, DateTime start, long secondsLeft)
    {
        timerText.Clear();
        if (phase == SeasonedEventPhase.None || Service<SeasonedManager>().CurrentEventSettings is not { } look) return;
        var text = timerText.Owner.Get<Text>();
        text.Style = text.Style with { Color = look.ColorByCode(ColorOf(phase)) };
        Log.Info($"[{nameof(SeasonedEventTimer)}.{nameof(RunTimer)}.{Owner.Name}] Running timer for {secondsLeft} seconds");
        RunTimer(start, secondsLeft);
    }

    static ColorCode ColorOf(SeasonedEventPhase phase) => phase switch
    {
        SeasonedEventPhase.Announce => ColorCode.AnnounceTimerTextColor,
        SeasonedEventPhase.Active => ColorCode.ActiveTimerTextColor,
        _ => ColorCode.PassiveTimerTextColor,
    };
}

/// <summary>Says what ends with the phase that the season is in. Stands beside a <see cref="SeasonedEventTimer"/>.</summary>
public sealed class SeasonedPhaseCaption : GameComponent
{
    protected override void Created() => Events<SeasonedManagerEvents>().SeasonedEventPhaseStarted += (_, phase, _, _) =>
        Owner.Get<Text>().Content = phase switch
        {
            SeasonedEventPhase.Announce => Terms.Screens.XMASWindow_AnnouncePhaseText,
            SeasonedEventPhase.Active => Terms.Screens.XMASWindow_ActivePhaseText,
            _ => Terms.Screens.XMASWindow_PassivePhaseText,
        };
}
