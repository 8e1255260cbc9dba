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
                PremiumShopPanelView.Build(out var products, out var retrievingMessage, out var practiceNote),
                ExchangePremiumPanelView.Build(out var exchangeOffers),
                SeasonedExchangePremiumPanelView.Build(),
                WithdrawPremiumPanelView.Build(out var withdrawals),
                Transactions()
            ],
            new PremiumShopWindow
            {
                premiumShopPanelRetrievingMessage = retrievingMessage,
                PracticeNote = practiceNote,
                premiumShopPanelScrollView = products,
                exchangePremiumPanelScrollView = exchangeOffers,
                withdrawPremiumPanelScrollView = withdrawals,
                premiumToFestiveSwitchButton = tabs.Options[2].Button.Owner.Get<PanelSwitchButton>()
            }
        ];

    static SceneObject Transactions()
    {
        var page = TransactionPanelView.Build(out Button refresh);
        _ = refresh.Owner[new RefreshTransactionsButton()];
        return page[new TransactionPanel()];
    }
}
