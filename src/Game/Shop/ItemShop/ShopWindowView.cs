namespace Game;

static class ShopWindowView
{
    public static SceneObject Build() =>
        Notice(Terms.Screens.ShopWindow_Title, WindowSize.Large).WithBalances()
        [
            CloseButton()[new ShopWindowCloseButton(), new ShopInterfaceActivator()],
            ShopTabs(out var tabs, out var seasonedTab).At(Top, 0, 66)[new ShopInterfaceActivator()],
            Pages(tabs)[ShopItemPanelView.Build(out var items), ShopModifierPanelView.Build(out var modifiers), SeasonedItemPanelView.Build()],
            new ShopWindow
            {
                shopItemPanelScrollView = items,
                shopModifierPanelScrollView = modifiers,
                seasonedItemTabSelectButtonActivator = seasonedTab
            },
            new Samples(_ => seasonedTab.SetGOActive(true))
        ];

    static SceneObject ShopTabs(out Choice tabs, out GameObjectHider seasonedTab)
    {
        var row = Tabs(1240, Terms.Screens.ShopWindow_ItemsTab, Terms.Screens.ShopWindow_ModifiersTab, Terms.Screens.ShopWindow_SeasonedTab)
            .Snowed(2).As(out tabs);
        _ = tabs.Options[2].Button.Owner[new GameObjectHider().As(out seasonedTab)];
        return row;
    }
}
