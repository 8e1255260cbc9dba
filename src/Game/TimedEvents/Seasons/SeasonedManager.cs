namespace Game;

/// <summary>Tracks the running seasonal event and provides the settings of each event.</summary>
public sealed class SeasonedManager : ServiceProvider<SeasonedManager>
{
    public SeasonedEventSettings[] settings { get; init; } = [];

    /// <summary>Codes of special events, which run beside the current season and never replace it.</summary>
    public string[] excludedEventCodes { get; init; } = [];

    /// <summary>Empty while no seasonal event runs.</summary>
    public string CurrentSeasonedEventCode { get; private set; } = "";
    public SeasonedEventPhase CurrentSeasonedEventPhase { get; private set; }

    /// <summary>The first enabled settings with this event code; null if there are none.</summary>
    public SeasonedEventSettings? EventSettingsByCode(string? eventCode) =>
        string.IsNullOrEmpty(eventCode) ? null : settings.FirstOrDefault(asset => !asset.EVSettingDisabled && asset.eventCode == eventCode);

    public bool IsAllowedEvent(string eventCode) => !excludedEventCodes.Contains(eventCode);

    protected override void Created()
    {
        var hub = Service<ILocalHub>();
        hub.EvtOnSeasonedEventPhase += SetPhase;
        hub.EvtOnSeasonedEventFinished += (_, eventCode, _, _) => SetPhase(eventCode, SeasonedEventPhase.None);
        Events<SystemEvents>().AccountDataUnavailable += () => SetPhase("", SeasonedEventPhase.None);
    }

    void SetPhase(string eventCode, SeasonedEventPhase phase, long secondsLeft = 0)
    {
        if (!IsAllowedEvent(eventCode)) return;
        CurrentSeasonedEventPhase = phase;
        CurrentSeasonedEventCode = phase == SeasonedEventPhase.None ? "" : eventCode;
        var events = Events<SeasonedManagerEvents>();
        if (phase == SeasonedEventPhase.None) events.SeasonedEventActive?.Invoke(false, "");
        else events.SeasonedEventPhaseStarted?.Invoke(eventCode, phase, Scene.Clock.Now, secondsLeft);
    }
}
