namespace Game;

/// <summary>Announces the red envelopes with a countdown, once, as soon as the player is at home.</summary>
public sealed class LixiAnnounceWindow() : EventWindow<LixiEvents>(
    (lixi, open) => lixi.OpenLixiAnnounceWindow += open, (lixi, close) => lixi.CloseLixiAnnounceWindow += close)
{
    const string AnnouncedKey = "LixiAnnounced";

    SeasonedEventPhase currentEventPhase;
    bool isAtHome;

    public required Countdown lixiTimer { get; init; }

    static LixiEvents Lixi => Events<LixiEvents>();

    protected override void Created()
    {
        base.Created();
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            isAtHome = name == nameof(HomeRoomGameContext);
            AnnounceOnce();
        };
        Events<SystemEvents>().SpecialSeasonedEventPhase += (eventCode, phase, secondsLeft) =>
        {
            if (eventCode == Service<LixiManager>().lixiEventCode) OnPhase(phase, secondsLeft);
        };
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            currentEventPhase = SeasonedEventPhase.None;
            Lixi.CloseLixiAnnounceWindow?.Invoke();
        };
    }

    void OnPhase(SeasonedEventPhase phase, long secondsLeft)
    {
        currentEventPhase = phase;
        lixiTimer.Set(secondsLeft);
        if (phase == SeasonedEventPhase.Announce)
        {
            AnnounceOnce();
            return;
        }
        if (Service<HomeAccountDataProvider>().Data is { } account && IsAnnouncedTo(account)) UserValues.Set(AnnouncedKey, account.Id, false);
        Lixi.CloseLixiAnnounceWindow?.Invoke();
    }

    /// <summary>Remembers the announcement until the next phase, also if the game is closed meanwhile.</summary>
    void AnnounceOnce()
    {
        if (currentEventPhase != SeasonedEventPhase.Announce || !isAtHome) return;
        if (Service<HomeAccountDataProvider>().Data is not { } account || IsAnnouncedTo(account)) return;
        UserValues.Set(AnnouncedKey, account.Id, true);
        Lixi.OpenLixiAnnounceWindow?.Invoke();
    }

    static bool IsAnnouncedTo(AccountData account) => UserValues.Get(AnnouncedKey, account.Id, otherwise: false);
}

public sealed class CloseLixiAnnounceWindowButton() : EventButton<LixiEvents>(lixi => lixi.CloseLixiAnnounceWindow?.Invoke());
