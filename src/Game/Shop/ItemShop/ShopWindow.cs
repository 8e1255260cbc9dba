namespace Game;

/// <summary>The item shop. Reloads the offers when it opens and, while open, when the account data arrives or the player's level changes.</summary>
public sealed class ShopWindow() : EventWindow<ShopWindowEvents>(
    (shop, open) => shop.OpenShopWindow += open, (shop, close) => shop.CloseShopWindow += close)
{
    public required ShopItemPanelScrollView shopItemPanelScrollView { get; init; }
    public required ShopModifierPanelScrollView shopModifierPanelScrollView { get; init; }
    public required SeasonedItemPanelScrollView seasonedItemPanelScrollView { get; init; }
    public required GameObjectHider seasonedItemTabSelectButtonActivator { get; init; }

    /// <summary>Whether the seasonal tab is for sale: between seasons and during the announcement it is not.</summary>
    static bool eventActive => Service<SeasonedManager>().CurrentSeasonedEventPhase is SeasonedEventPhase.Active or SeasonedEventPhase.Passive;

    protected override void Created()
    {
        base.Created();
        Events<SeasonedManagerEvents>().OpenSeasonedShopWindow += OnOpenSeasonedShopWindow;
        Events<SeasonedManagerEvents>().SeasonedEventActive += (on, _) =>
        {
            if (!on) CloseSeasonedItemPanel();
        };
        Events<SystemEvents>().AccountDataAvailable += account => Refresh((byte)account.Level);
        Events<SystemEvents>().LevelChanged += Refresh;
    }

    protected override void Open()
    {
        if (Account is not { } account) return;
        var wasVisible = element.IsVisible;
        base.Open();
        if (!wasVisible) Events<RoomEvents>().SwitchPanel(Terms.Screens.ShopWindow_ItemsTab);
        Refresh((byte)account.Level);
    }

    protected override void Close()
    {
        if (!element.IsVisible) return;
        base.Close();
        Events<ShopWindowEvents>().ShopWindowClosed?.Invoke();
    }

    void OnOpenSeasonedShopWindow()
    {
        Events<ShopWindowEvents>().OpenShopWindow?.Invoke();
        if (eventActive) Events<RoomEvents>().SwitchPanel(Terms.Screens.ShopWindow_SeasonedTab);
    }

    void CloseSeasonedItemPanel()
    {
        if (!element.IsVisible) return;
        SetupSeasonedItemPanel();
        if (seasonedItemPanelScrollView.Owner.IsShown) Events<RoomEvents>().SwitchPanel(Terms.Screens.ShopWindow_ItemsTab);
    }

    void Refresh(byte level)
    {
        if (!element.IsVisible) return;
        SetupSeasonedItemPanel();
        UpdateShopView(level).Forget("Filling the shop");
    }

    void SetupSeasonedItemPanel() => seasonedItemTabSelectButtonActivator.SetGOActive(HasSeasonedItems);

    static bool HasSeasonedItems => eventActive && Service<ConfigurationManager>().Get<ReleaseFeatures>().ShopSalesFeature;

    /// <summary>Loads the tabs' offers in parallel. Offers that arrive after the window has closed are not listed.</summary>
    async Task UpdateShopView(byte level)
    {
        var (items, modifiers) = (shopItemPanelScrollView.GetEntityListAsync(level), shopModifierPanelScrollView.GetEntityListAsync(level));
        var seasoned = HasSeasonedItems ? seasonedItemPanelScrollView.GetEntityListAsync(level) : Task.FromResult<IEnumerable<StoreItem>?>(null);
        await Task.WhenAll(items, modifiers, seasoned);
        if (!element.IsVisible) return;
        if (await items is { } offers) shopItemPanelScrollView.SetupInner(offers);
        if (await modifiers is { } polishes) shopModifierPanelScrollView.SetupInner(polishes);
        if (await seasoned is { } festive) seasonedItemPanelScrollView.SetupInner(festive);
    }
}
