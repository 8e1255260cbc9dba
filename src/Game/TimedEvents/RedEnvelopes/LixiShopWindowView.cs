namespace Game;

static class LixiShopWindowView
{
    public static SceneObject Build() =>
        PayWindow(Terms.Screens.LixiShopWindow_Title, new(1340, 800))
        [
            Tabs(1240, Terms.Screens.LixiShopWindow_ShopTab, Terms.Screens.LixiShopWindow_ExchangeTab, Terms.Screens.LixiShopWindow_WithdrawTab,
                Terms.Screens.LixiShopWindow_TransactionsTab).At(Top, 0, 66).As(out Choice tabs),
            Pages(tabs)
            [
                LixiShopPanelView.Build(),
                LixiExchangePanelView.Build(),
                WithdrawLixiPanelView.Build(),
                TransactionPanelView.Build(out Button lixiRefreshTransactionsButton)
            ]
        ];
}
