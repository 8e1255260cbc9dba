using Microsoft.AspNetCore.SignalR;

namespace Game;

/// <summary>
/// Tracks the running seasonal event, provides the look of each event, and passes on what the server says about special events, which run
/// beside the season.
/// </summary>
public sealed class SeasonedManager : ServiceProvider<SeasonedManager>
{
    Routine? rebuild;

    /// <summary>The looks of the known events; if not given, the one in the settings file.</summary>
    public SeasonedEventSettings[] settings { get => field ??= [SOProvider.Get<SeasonedEventSettings>()]; init; }

    /// <summary>Codes of special events, which run beside the current season and never replace it.</summary>
    public string[] excludedEventCodes { get; init; } = [];

    /// <summary>Frames between a change of season and the new look of the room, so that several changes cost one rebuild.</summary>
    public int reconstructionWaitFrames { get; init; } = 3;

    /// <summary>Empty while no seasonal event runs.</summary>
    public string CurrentSeasonedEventCode { get; private set; } = "";

    /// <summary>Set by the server's pushes alone: after a login the code may be known before the phase.</summary>
    public SeasonedEventPhase CurrentSeasonedEventPhase { get; private set; }

    public SeasonedEventSettings? CurrentEventSettings => EventSettingsByCode(CurrentSeasonedEventCode);

    static SeasonedManagerEvents Season => Events<SeasonedManagerEvents>();
    static SystemEvents System => Events<SystemEvents>();

    /// <summary>The first enabled settings with this event code; null if there are none.</summary>
    public SeasonedEventSettings? EventSettingsByCode(string? eventCode) =>
        string.IsNullOrEmpty(eventCode) ? null : settings.FirstOrDefault(asset => !asset.EVSettingDisabled && asset.eventCode == eventCode);

    public bool IsAllowedEvent(string eventCode) => !excludedEventCodes.Contains(eventCode);

    protected override void Created()
    {
        var hub = Service<ILocalHub>();
        hub.EvtOnSeasonedEventPhase += OnSeasonedEventPhase;
        hub.EvtOnSeasonedEventFinished += (_, eventCode, _, _) => OnSeasonedEventFinished(eventCode);
        System.AccountDataAvailable += account => OnAccountDataAvailable(account).Forget("Asking for the season");
        System.AccountDataUnavailable += () => (CurrentSeasonedEventCode, CurrentSeasonedEventPhase) = ("", SeasonedEventPhase.None);
    }

    void OnSeasonedEventPhase(string eventCode, SeasonedEventPhase phase, long secondsLeft)
    {
        if (!IsAllowedEvent(eventCode))
        {
            System.SpecialSeasonedEventPhase?.Invoke(eventCode, phase, secondsLeft);
            return;
        }
        if (phase == SeasonedEventPhase.None)
        {
            EndSeason();
            return;
        }
        (CurrentSeasonedEventCode, CurrentSeasonedEventPhase) = (eventCode, phase);
        Season.SeasonedEventPhaseStarted?.Invoke(eventCode, phase, Scene.Clock.Now, secondsLeft);
        RequestRebuild();
    }

    void OnSeasonedEventFinished(string eventCode)
    {
        if (IsAllowedEvent(eventCode)) EndSeason();
        else System.SpecialSeasonedEventFinished?.Invoke(eventCode);
    }

    void EndSeason()
    {
        (CurrentSeasonedEventCode, CurrentSeasonedEventPhase) = ("", SeasonedEventPhase.None);
        Season.SeasonedEventActive?.Invoke(false, "");
        RequestRebuild();
    }

    async Task OnAccountDataAvailable(AccountData account)
    {
        if (CurrentSeasonedEventCode == "" || CurrentSeasonedEventPhase == SeasonedEventPhase.None) Season.SeasonedEventActive?.Invoke(false, "");
        if (await GetSeasonedEvent() is not { } eventCode) return;
        Debug.Log(this, $"CurrentSeasonedEventCode={eventCode}");
        if (Service<HomeAccountDataProvider>().Data?.Id != account.Id) return; // logged out meanwhile
        if (!IsAllowedEvent(eventCode))
        {
            System.SpecialSeasonedEventActive?.Invoke(eventCode);
            return;
        }
        CurrentSeasonedEventCode = eventCode;
        Season.SeasonedEventActive?.Invoke(eventCode != "", eventCode);
    }

    /// <summary>Null if the connection was lost: the next login asks again.</summary>
    static async Task<string?> GetSeasonedEvent()
    {
        try { return await Service<ILocalHub>().GetSeasonedEvent(); }
        catch (HubException fault)
        {
            Debug.Log(typeof(SeasonedManager), fault.Message);
            return null;
        }
    }

    void RequestRebuild()
    {
        if (rebuild is not { IsRunning: true }) rebuild = StartRoutine(Rebuild());
    }

    IEnumerator<Wait> Rebuild()
    {
        for (var frame = 0; frame < reconstructionWaitFrames; frame++) yield return Wait.Frame;
        if (Service<HomeAccountDataProvider>().Data is { TutorialFinished: true }) System.RebuildPresentation?.Invoke();
    }
}
