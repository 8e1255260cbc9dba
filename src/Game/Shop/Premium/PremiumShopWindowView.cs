namespace Game;

static class PremiumShopWindowView
{
    public static SceneObject Build() =>
        PayWindow(Terms.Screens.PremiumShopWindow_Title, new(1340, 800))
        [
            Tabs(
                1240,
                Terms.Screens.PremiumShopWindow_ShopTab,
                Terms.Screens.PremiumShopWindow_ExchangeTab,
                Terms.Screens.PremiumShopWindow_FestiveTab,
                Terms.Screens.PremiumShopWindow_WithdrawTab,
                Terms.Screens.PremiumShopWindow_TransactionsTab).Snowed(2).At(Top, 0, 66).As(out Choice tabs),
            Pages(tabs)
            [
                PremiumShopPanelView.Build(),
                ExchangePremiumPanelView.Build(),
                SeasonedExchangePremiumPanelView.Build(),
                WithdrawPremiumPanelView.Build(),
                TransactionPanelView.Build(out Button refreshTransactionsButton)
            ]
        ];
}
