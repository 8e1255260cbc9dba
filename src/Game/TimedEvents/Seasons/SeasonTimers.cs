using static Game.SeasonedEventSettings;

namespace Game;

/// <summary>Counts down to the end of one phase, and is empty during the others.</summary>
public sealed class EventPhaseTimer : GameComponent
{
    public required SeasonedEventPhase eventPhase { get; init; }
    public required Countdown timerText { get; init; }

    protected override void Created() => Events<SeasonedManagerEvents>().SeasonedEventPhaseStarted += (_, phase, _, secondsLeft) =>
    {
        if (phase == eventPhase) timerText.Set(secondsLeft);
        else timerText.Clear();
    };
}

/// <summary>Counts down to the end of whatever phase the season is in, in the colour of that phase.</summary>
public sealed class SeasonedEventTimer : GameComponent
{
    public required Countdown timerText { get; init; }

    protected override void Created()
    {
        var season = Events<SeasonedManagerEvents>();
        season.SeasonedEventPhaseStarted += OnSeasonedEventPhaseStarted;
        season.SeasonedEventActive += (on, _) =>
        {
            if (!on) timerText.Clear();
        };
    }

    void OnSeasonedEventPhaseStarted(string eventCode, SeasonedEventPhase phase, DateTime start, long secondsLeft)
    {
        timerText.Clear();
        if (Service<SeasonedManager>().CurrentEventSettings is not { } look) return;
        var text = timerText.Owner.Get<Text>();
        text.Style = text.Style with { Color = look.ColorByCode(ColorOf(phase)) };
        Log.Info($"[{nameof(SeasonedEventTimer)}.RunTimer.{Owner.Name}] Running timer for {secondsLeft} seconds");
        timerText.Set(secondsLeft);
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
