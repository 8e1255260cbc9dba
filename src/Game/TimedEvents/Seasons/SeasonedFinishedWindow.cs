namespace Game;

/// <summary>
/// Shows how each season has ended for the player, one after the other, and tells the server what has been seen. While the window is open,
/// everything has the look of that season.
/// </summary>
public sealed class SeasonedFinishedWindow() : EventWindow<SeasonedManagerEvents>(
    (season, open) => season.OpenSeasonedFinishedWindow += open, (season, close) => season.CloseSeasonedFinishedWindow += close)
{
    public sealed record SeasonedEventFinishedData(
        long eventId, string eventCode, MultiCurrency? festiveExchanged, MultiCurrency[]? componentsGained);

    readonly Queue<SeasonedEventFinishedData> finishesQueue = [];

    /// <summary>0 until the first outcome is shown.</summary>
    long currentEventId;

    public required SeasonedFinishedWindowMessagePanel seasonedFinishedWindowMessagePanel { get; init; }

    /// <summary>Seconds before an outcome is shown.</summary>
    public float waitPeriod { get; init; } = 0.25f;

    static SeasonedManagerEvents Season => Events<SeasonedManagerEvents>();

    protected override void Created()
    {
        base.Created();
        LocalHub.EvtOnSeasonedEventFinished += (eventId, eventCode, festiveExchanged, componentsGained) =>
            Add(new(eventId, eventCode, festiveExchanged, componentsGained));
        Season.SeasonedFinishedWindowOkButtonPressed += () => AcceptAsync().Forget("Accepting the end of a season");
        Events<SystemEvents>().AccountDataUnavailable += Reset;
        News.ShowAtHome(() => finishesQueue.Count > 0, ShowNext, waitPeriod);
    }

    /// <summary>The server repeats at each login what has not been accepted yet.</summary>
    void Add(SeasonedEventFinishedData outcome)
    {
        var isShown = element.IsVisible && currentEventId == outcome.eventId;
        if (isShown || finishesQueue.Any(waiting => waiting.eventId == outcome.eventId)) return;
        finishesQueue.Enqueue(outcome);
    }

    void ShowNext()
    {
        var outcome = finishesQueue.Dequeue();
        Season.OpenSeasonedFinishedWindow?.Invoke();
        currentEventId = outcome.eventId;
        seasonedFinishedWindowMessagePanel.Setup(outcome);
    }

    async Task AcceptAsync()
    {
        if (currentEventId == 0) return;
        Season.CloseSeasonedFinishedWindow?.Invoke();
        if (finishesQueue.Count == 0) Season.ForcePresentation?.Invoke(Service<SeasonedManager>().CurrentSeasonedEventCode);
        await BusyServerCall.GetAsync(LocalHub.AcceptSeasonEventFinish(currentEventId));
    }

    void Reset()
    {
        finishesQueue.Clear();
        currentEventId = 0;
        Season.CloseSeasonedFinishedWindow?.Invoke();
    }
}

/// <summary>What was taken and what was given for it.</summary>
public sealed class SeasonedFinishedWindowMessagePanel : GameComponent
{
    /// <summary>Hidden if nothing was left to exchange.</summary>
    public required SceneObject exchangeBlock { get; init; }
    public required UIMultiCurrencyControl festiveControl { get; init; }
    public required UIMultiCurrencyControl ingameControl { get; init; }

    public void Setup(SeasonedFinishedWindow.SeasonedEventFinishedData outcome)
    {
        var format = new UIFormatControl { seasonedEventCode = outcome.eventCode };
        exchangeBlock.Active = outcome.festiveExchanged?.IsEmpty() == false;
        if (exchangeBlock.Active)
        {
            festiveControl.Setup(outcome.festiveExchanged, format);
            ingameControl.Setup(
                outcome.componentsGained?.LastOrDefault(gain => gain.Ingame > 0) ?? new(),
                format with { preferableCurrency = PreferableCurrency.Ingame });
        }
        Events<SeasonedManagerEvents>().ForcePresentation?.Invoke(outcome.eventCode);
    }
}

public sealed class SeasonedFinishedWindowOkButton()
    : EventButton<SeasonedManagerEvents>(season => season.SeasonedFinishedWindowOkButtonPressed?.Invoke());
