namespace Game;

/// <summary>The window for gems: its tabs sell, exchange and withdraw them, and list what has happened to them.</summary>
public sealed class PremiumShopWindow() : EventWindow<PremiumShopWindowEvents>(
    (shop, open) => shop.OpenPremiumShopWindow += open, (shop, close) => shop.ClosePremiumShopWindow += close)
{
    Routine? storeWait;
    bool eventActive;
    bool iapInitialized;

    /// <summary>Shown until the products are there.</summary>
    public required SceneObject premiumShopPanelRetrievingMessage { get; init; }

    /// <summary>Says that no real money is charged. Shown beside the products.</summary>
    public required SceneObject practiceNote { get; init; }
    public required PremiumShopPanelScrollView premiumShopPanelScrollView { get; init; }
    public required ExchangePremiumPanelScrollView exchangePremiumPanelScrollView { get; init; }
    public required WithdrawPremiumPanelScrollView withdrawPremiumPanelScrollView { get; init; }
    public required SeasonedExchangePremiumPanel seasonedExchangePremiumPanel { get; init; }
    public required PanelSwitchButton premiumToFestiveSwitchButton { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<PremiumShopWindowEvents>().OpenExchangePremiumWindow += () => OpenAt(Terms.Screens.PremiumShopWindow_ExchangeTab);
        Events<IAPEvents>().Initialized += isOpen => iapInitialized = isOpen;
        FollowSeason(Events<SeasonedManagerEvents>());
    }

    protected override void Open() => OpenAt(Terms.Screens.PremiumShopWindow_ShopTab);

    void OpenAt(Term tab)
    {
        if (!Service<ConfigurationManager>().Get<ReleaseFeatures>().PremiumShopFeature)
        {
            Events<GlobalUIEvents>().ShowMessage(Terms.ReleaseFeatures.PremiumShopFeature_Unavailable);
            return;
        }
        if (!element.IsVisible)
        {
            base.Open();
            FillPriceListsAsync().Forget("Filling the gem shop");
        }
        Events<RoomEvents>().SwitchPanel(tab);
    }

    async Task FillPriceListsAsync()
    {
        if (storeWait is not { IsRunning: true }) storeWait = StartRoutine(WaitForStore());
        if (await BusyServerCall.GetAsync(LocalHub.GetExchangeOfferProducts()) is { } offers) exchangePremiumPanelScrollView.Setup(offers);
        withdrawPremiumPanelScrollView.Setup(0);
        if (eventActive) await seasonedExchangePremiumPanel.Setup();
    }

    IEnumerator<Wait> WaitForStore()
    {
        yield return Wait.Until(() => iapInitialized);
        (premiumShopPanelRetrievingMessage.Active, practiceNote.Active) = (false, true);
        premiumShopPanelScrollView.ForceSetup(Service<IAPManager>().ShopItems);
    }

    void FollowSeason(SeasonedManagerEvents season)
    {
        premiumToFestiveSwitchButton.Owner.Active = false;
        season.SeasonedEventPhaseStarted += (_, phase, _, _) => UpdateFestiveTab(phase is SeasonedEventPhase.Active or SeasonedEventPhase.Passive);
        season.SeasonedEventActive += (on, _) =>
        {
            if (!on) UpdateFestiveTab(false);
        };
        season.OpenFestivePremiumWindow += () =>
        {
            if (eventActive) OpenAt(Terms.Screens.PremiumShopWindow_FestiveTab);
        };
    }

    void UpdateFestiveTab(bool isActive)
    {
        var hasEnded = eventActive && !isActive; // each login tells the phase again, also after a lost connection
        eventActive = isActive;
        premiumToFestiveSwitchButton.Owner.Active = isActive;
        if (!element.IsVisible) return;
        if (isActive) seasonedExchangePremiumPanel.Setup().Forget("Filling the festive exchange");
        else if (hasEnded) Events<PremiumShopWindowEvents>().OpenPremiumShopWindow?.Invoke();
    }
}
