namespace Game;

/// <summary>The item shop. Reloads the offers when it opens and, while open, when the account data arrives or the player's level changes.</summary>
public sealed class ShopWindow() : EventWindow<ShopWindowEvents>(
    (shop, open) => shop.OpenShopWindow += open, (shop, close) => shop.CloseShopWindow += close)
{
    public required ShopItemPanelScrollView shopItemPanelScrollView { get; init; }
    public required ShopModifierPanelScrollView shopModifierPanelScrollView { get; init; }
    public required GameObjectHider seasonedItemTabSelectButtonActivator { get; init; }

    static bool eventActive => Service<SeasonedManager>().CurrentSeasonedEventPhase is SeasonedEventPhase.Active or SeasonedEventPhase.Passive;

    protected override void Created()
    {
        base.Created();
        Events<SeasonedManagerEvents>().OpenSeasonedShopWindow += OnOpenSeasonedShopWindow;
        Events<SystemEvents>().AccountDataAvailable += account => Refresh((byte)account.Level);
        Events<SystemEvents>().LevelChanged += Refresh;
    }

    protected override void Open()
    {
        if (Service<HomeAccountDataProvider>().Data is not { } account) return;
        var wasVisible = Element.IsVisible;
        base.Open();
        if (!wasVisible) Events<RoomEvents>().SwitchPanel(Terms.Screens.ShopWindow_ItemsTab);
        Refresh((byte)account.Level);
    }

    protected override void Close()
    {
        if (!Element.IsVisible) return;
        base.Close();
        Events<ShopWindowEvents>().ShopWindowClosed?.Invoke();
    }

    void OnOpenSeasonedShopWindow()
    {
        Events<ShopWindowEvents>().OpenShopWindow?.Invoke();
        if (eventActive) Events<RoomEvents>().SwitchPanel(Terms.Screens.ShopWindow_SeasonedTab);
    }

    void Refresh(byte level)
    {
        if (!Element.IsVisible) return;
        SetupSeasonedItemPanel();
        UpdateShopView(level).Forget("Filling the shop");
    }

    void SetupSeasonedItemPanel() =>
        seasonedItemTabSelectButtonActivator.SetGOActive(eventActive && Service<ConfigurationManager>().Get<ReleaseFeatures>().ShopSalesFeature);

    /// <summary>Loads the tabs' offers in parallel. Offers that arrive after the window has closed are not listed.</summary>
    async Task UpdateShopView(byte level)
    {
        var (items, modifiers) = (shopItemPanelScrollView.GetEntityListAsync(level), shopModifierPanelScrollView.GetEntityListAsync(level));
        await Task.WhenAll(items, modifiers);
        if (!Element.IsVisible) return;
        shopItemPanelScrollView.SetupInner(await items);
        shopModifierPanelScrollView.SetupInner(await modifiers);
    }
}
