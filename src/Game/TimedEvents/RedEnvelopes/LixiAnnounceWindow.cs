namespace Game;

/// <summary>Announces the red envelopes with a countdown, once, as soon as the player is at home.</summary>
public sealed class LixiAnnounceWindow() : EventWindow<LixiEvents>(
    (lixi, open) => lixi.OpenLixiAnnounceWindow += open, (lixi, close) => lixi.CloseLixiAnnounceWindow += close)
{
    const string AnnouncedKey = "LixiAnnounced";

    SeasonedEventPhase currentEventPhase;
    bool isNew;

    public required Countdown lixiTimer { get; init; }

    static LixiEvents Lixi => Events<LixiEvents>();

    protected override void Created()
    {
        base.Created();
        Lixi.LixiEventButtonClicked += OnLixiEventButtonClicked;
        Events<SystemEvents>().SpecialSeasonedEventPhase += (eventCode, phase, secondsLeft) =>
        {
            if (eventCode == Service<LixiManager>().lixiEventCode) OnPhase(phase, secondsLeft);
        };
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
        News.ShowAtHome(() => isNew && currentEventPhase == SeasonedEventPhase.Announce, AnnounceOnce);
    }

    /// <param name="isActive">True from the announcement to the end, unlike in <see cref="LixiEvents.LixiEventActive"/>.</param>
    public void OnLixiEventActive(bool isActive, SeasonedEventPhase phase)
    {
        currentEventPhase = isActive ? phase : SeasonedEventPhase.None;
        if (currentEventPhase != SeasonedEventPhase.Announce) Lixi.CloseLixiAnnounceWindow?.Invoke();
    }

    public void OnLixiEventButtonClicked()
    {
        if (currentEventPhase == SeasonedEventPhase.Announce) Lixi.OpenLixiAnnounceWindow?.Invoke();
    }

    public void OnOpenLixiAnnounceWindow() => Open();

    public void OnCloseLixiAnnounceWindow() => Close();

    public void OnAccountDataUnavailable() => OnLixiEventActive(false, SeasonedEventPhase.None);

    void OnPhase(SeasonedEventPhase phase, long secondsLeft)
    {
        lixiTimer.Set(secondsLeft);
        OnLixiEventActive(phase != SeasonedEventPhase.None, phase);
        isNew = phase == SeasonedEventPhase.Announce;
        if (!isNew && Account is { } account && IsAnnouncedTo(account)) UserValues.Set(AnnouncedKey, account.Id, false);
    }

    /// <summary>Remembers the announcement until the next phase, also if the game is closed meanwhile.</summary>
    void AnnounceOnce()
    {
        isNew = false;
        if (Account is not { } account || IsAnnouncedTo(account)) return;
        UserValues.Set(AnnouncedKey, account.Id, true);
        Lixi.OpenLixiAnnounceWindow?.Invoke();
    }

    static bool IsAnnouncedTo(AccountData account) => UserValues.Get(AnnouncedKey, account.Id, otherwise: false);
}

public sealed class CloseLixiAnnounceWindowButton() : EventButton<LixiEvents>(lixi => lixi.CloseLixiAnnounceWindow?.Invoke());
