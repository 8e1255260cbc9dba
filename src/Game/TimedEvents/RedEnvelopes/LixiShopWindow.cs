namespace Game;

/// <summary>The window for acorns: its tabs sell, exchange and withdraw them, and list what has happened to them.</summary>
public sealed class LixiShopWindow() : EventWindow<LixiEvents>(
    (lixi, open) => lixi.OpenLixiShopWindow += open, (lixi, close) => lixi.CloseLixiShopWindow += close)
{
    SeasonedEventPhase currentEventPhase;
    Routine? storeWait;
    bool iapInitialized;

    /// <summary>Shown until the products are there.</summary>
    public required SceneObject lixiShopPanelRetrievingMessage { get; init; }

    /// <summary>Says that no real money is charged. Shown beside the products.</summary>
    public required SceneObject practiceNote { get; init; }
    public required LixiShopPanelScrollView lixiShopPanelScrollView { get; init; }
    public required LixiExchangePanelScrollView lixiExchangePanelScrollView { get; init; }

    // The tab for withdrawals holds one of these.
    public required SceneObject regularWithdrawLixiPanel { get; init; }
    public required SceneObject lockedWithdrawLixiPanel { get; init; }

    static LixiEvents Lixi => Events<LixiEvents>();
    static ReleaseFeatures Features => Service<ConfigurationManager>().Get<ReleaseFeatures>();

    protected override void Created()
    {
        base.Created();
        Lixi.LixiEventActive += (on, phase) =>
        {
            currentEventPhase = on ? phase : SeasonedEventPhase.None;
            if (!on) Lixi.CloseLixiShopWindow?.Invoke();
        };
        Lixi.LixiEventButtonClicked += () =>
        {
            if (currentEventPhase is SeasonedEventPhase.Active or SeasonedEventPhase.Passive) Lixi.OpenLixiShopWindow?.Invoke();
        };
        Lixi.OpenLixiExchangeWindow += () => OpenAt(Terms.Screens.LixiShopWindow_ExchangeTab);
        Events<IAPEvents>().Initialized += isOpen => iapInitialized = isOpen;
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            currentEventPhase = SeasonedEventPhase.None;
            Lixi.CloseLixiShopWindow?.Invoke();
        };
    }

    protected override void Open() => OpenAt(Terms.Screens.LixiShopWindow_ShopTab);

    void OpenAt(Term tab)
    {
        if (!Features.PremiumShopFeature)
        {
            Events<GlobalUIEvents>().ShowMessage(Terms.ReleaseFeatures.PremiumShopFeature_Unavailable);
            return;
        }
        if (!element.IsVisible)
        {
            (regularWithdrawLixiPanel.Active, lockedWithdrawLixiPanel.Active) = (Features.WithdrawLixiFeature, !Features.WithdrawLixiFeature);
            base.Open();
            FillListsAsync().Forget("Filling the acorn shop");
        }
        Events<RoomEvents>().SwitchPanel(tab);
    }

    async Task FillListsAsync()
    {
        if (storeWait is not { IsRunning: true }) storeWait = StartRoutine(WaitForIAP());
        if (await BusyServerCall.GetAsync(LocalHub.GetLixiExchangeOfferProducts()) is { } offers) lixiExchangePanelScrollView.Setup(offers);
    }

    IEnumerator<Wait> WaitForIAP()
    {
        yield return Wait.Until(() => iapInitialized);
        Debug.Log(this, "IAP initialized, show lixi shop items");
        (lixiShopPanelRetrievingMessage.Active, practiceNote.Active) = (false, true);
        lixiShopPanelScrollView.SetupInner(Service<IAPManager>().LixiItems);
    }
}

public sealed class LixiShopWindowCloseButton() : EventButton<LixiEvents>(lixi => lixi.CloseLixiShopWindow?.Invoke());
