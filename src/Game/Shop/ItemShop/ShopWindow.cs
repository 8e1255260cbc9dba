namespace Game;

/// <summary>The item shop. Reloads the offers when it opens and, while open, when the account data arrives or the player's level changes.</summary>
public sealed class ShopWindow() : EventWindow<ShopWindowEvents>(
    (shop, open) => shop.OpenShopWindow += open, (shop, close) => shop.CloseShopWindow += close)
{
    bool eventActive;

    public required ShopItemPanelScrollView shopItemPanelScrollView { get; init; }
    public required ShopModifierPanelScrollView shopModifierPanelScrollView { get; init; }
    public required SceneObject seasonedItemTab { get; init; }

    protected override void Created()
    {
        base.Created();
        seasonedItemTab.Active = false;
        Events<SeasonedManagerEvents>().OpenSeasonedShopWindow += OnOpenSeasonedShopWindow;
        Events<SystemEvents>().SpecialSeasonedEventPhase += (_, phase, _) =>
            eventActive = phase is SeasonedEventPhase.Active or SeasonedEventPhase.Passive;
        Events<SystemEvents>().AccountDataAvailable += _ => Refresh();
        Events<SystemEvents>().LevelChanged += _ => Refresh();
    }

    protected override void Open()
    {
        if (Service<HomeAccountDataProvider>().Data is null) return;
        var wasVisible = Element.IsVisible;
        base.Open();
        if (!wasVisible) Events<RoomEvents>().SwitchPanel(Terms.Screens.ShopWindow_ItemsTab);
        Refresh();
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

    void Refresh()
    {
        if (!Element.IsVisible) return;
        seasonedItemTab.Active = eventActive && Service<UniversalSOProvider>().Get<ReleaseFeatures>().ShopSalesFeature;
        shopItemPanelScrollView.SetupAsync().Forget("Filling the shop");
        shopModifierPanelScrollView.SetupAsync().Forget("Filling the shop with modifiers");
    }
}
