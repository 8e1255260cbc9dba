namespace Game;

static class ShopWindowView
{
    public static SceneObject Build() =>
        Notice(Terms.Screens.ShopWindow_Title, WindowSize.Large).WithBalances()
        [
            CloseButton()[new ShopWindowCloseButton()],
            Tabs(1240, Terms.Screens.ShopWindow_ItemsTab, Terms.Screens.ShopWindow_ModifiersTab, Terms.Screens.ShopWindow_SeasonedTab)
                .Snowed(2).At(Top, 0, 66).As(out Choice tabs),
            Pages(tabs)
            [
                ShopItemPanelView.Build(out var items),
                ShopModifierPanelView.Build(out var modifiers),
                SeasonedItemPanelView.Build(),
                new ShopInterfaceActivator()
            ],
            new ShopWindow
            {
                shopItemPanelScrollView = items,
                shopModifierPanelScrollView = modifiers,
                seasonedItemTab = tabs.Options[2].Button.Owner
            },
            new Samples(_ => tabs.Options[2].Button.Owner.Active = true)
        ];
}
