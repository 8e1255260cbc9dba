using static Game.SeasonedEventSettings;

namespace Game;

static class ShopWindowView
{
    public static SceneObject Build() =>
        Notice(Terms.Screens.ShopWindow_Title, WindowSize.Large).WithBalances()
        [
            CloseButton()[new ShopWindowCloseButton(), new ShopInterfaceActivator()],
            ShopTabs(out var tabs, out var seasonedTab).At(Top, 0, 66)[new ShopInterfaceActivator()],
            Pages(tabs)
            [
                ShopItemPanelView.Build(out var items),
                ShopModifierPanelView.Build(out var modifiers),
                SeasonedItemPanelView.Build(out var seasoned)
            ],
            new ShopWindow
            {
                shopItemPanelScrollView = items,
                shopModifierPanelScrollView = modifiers,
                seasonedItemPanelScrollView = seasoned,
                seasonedItemTabSelectButtonActivator = seasonedTab
            },
            new Samples(_ => seasonedTab.SetGOActive(true))
        ];

    static SceneObject ShopTabs(out Choice tabs, out GameObjectHider seasonedTab)
    {
        var row = Tabs(
            1240,
            Tab(new(Terms.Screens.ShopWindow_ItemsTab)),
            Tab(new(Terms.Screens.ShopWindow_ModifiersTab)),
            Winter.Tab(
                Terms.Screens.ShopWindow_SeasonedTab, SpriteCode.ShopWindowTabUnselectedBackground, SpriteCode.ShopWindowTabSelectedBackground))
            .As(out tabs);
        _ = tabs.Options[2].Button.Owner[new GameObjectHider().As(out seasonedTab)];
        return row;
    }
}
