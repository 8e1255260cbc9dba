namespace Game;

/// <summary>
/// Tells the profit of the last rounds and whether the shaft is about to collapse, once both have arrived from the server, in any order.
/// </summary>
public sealed class ShaftEventDailyProfitWindow() : ShaftSumWindow(
    (shaft, open) => shaft.OpenDailyProfitWindow += open, (shaft, close) => shaft.CloseDailyProfitWindow += close)
{
    bool timerSet;

    /// <summary>The repair fund does not even cover the next day.</summary>
    bool shaftCritical;

    /// <summary>A hint follows when the window closes.</summary>
    bool showShaftHints;
    bool profitNotice;
    MultiCurrency lastProfit = new();

    public required UIGenericDataControlBlock messageControlBlock { get; init; }

    /// <summary>The number format of the profit.</summary>
    public string sumFormat { get; init; } = "0.##";

    static ShaftEventInterfaceEvents Shaft => Events<ShaftEventInterfaceEvents>();

    bool IsDue => timerSet && profitNotice;

    protected override void Created()
    {
        base.Created();
        LocalHub.EvtOnRoundProfitNotice += OnRoundProfitNotice;
        LocalHub.EvtOnShaftEventCollapseTimerSet += OnShaftEventCollapseTimerSet;
        LocalHub.EvtOnShaftEventFinished += (_, _) => Forget();
        Events<TestButtonEvents>().TestEventRoundProfitNotice += OnRoundProfitNotice;
        Events<TestButtonEvents>().TestEventShaftEventCollapseTimerSet += OnShaftEventCollapseTimerSet;
        Shaft.DailyProfitOkButtonClicked += () => OnDailyProfitOkButtonClicked().Forget("Confirming the shaft's profit");
        News.ShowAtHome(() => IsDue, ShowProfit, alsoAt: new GameContextCheck<ShaftEventGameContext>());
    }

    protected override void Close()
    {
        var isFollowedByHint = element.IsVisible && showShaftHints;
        showShaftHints = false;
        base.Close();
        if (isFollowedByHint) Shaft.OpenHintWindow?.Invoke();
    }

    /// <summary>The next login brings the notice again.</summary>
    protected override void LoggedOut() => Forget();

    /// <summary>Closes without a hint. Once the shaft is closed, all its profit is collected at once, and nothing can be improved.</summary>
    void Forget()
    {
        timerSet = profitNotice = showShaftHints = false;
        Close();
    }

    void OnRoundProfitNotice(MultiCurrency dailyProfit)
    {
        (profitNotice, lastProfit) = (true, dailyProfit);
        Refresh();
    }

    void OnShaftEventCollapseTimerSet(long eventId, long readyAfter, MultiCurrency repairCost, MultiCurrency repairInvestments)
    {
        (timerSet, shaftCritical) = (true, repairCost.Premium > 0 && repairInvestments.Premium < repairCost.Premium);
        Refresh();
    }

    void Refresh()
    {
        if (IsDue && element.IsVisible) ShowProfit();
    }

    void ShowProfit()
    {
        var message = shaftCritical ? Terms.UI.ShaftEventDailyProfit_CriticalMessage : Terms.UI.ShaftEventDailyProfit_NormalMessage;
        Show(messageControlBlock, message, lastProfit, sumFormat);
        (timerSet, profitNotice, showShaftHints) = (false, false, true);
        Shaft.OpenDailyProfitWindow?.Invoke();
    }

    static async Task OnDailyProfitOkButtonClicked()
    {
        Shaft.CloseDailyProfitWindow?.Invoke();
        using (new Locked<ShaftEventDailyProfitOkButtonActivator>())
            await BusyServerCall.GetAsync(LocalHub.LastShaftRoundNoticeViewed());
    }
}

public sealed class ShaftEventDailyProfitOkButton()
    : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.DailyProfitOkButtonClicked?.Invoke());

public sealed class ShaftEventDailyProfitOkButtonActivator : ButtonActivationController;
