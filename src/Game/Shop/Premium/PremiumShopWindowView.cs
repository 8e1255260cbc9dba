using static Game.SeasonedEventSettings;

namespace Game;

static class PremiumShopWindowView
{
    public static SceneObject Build() =>
        PayWindow(Terms.Screens.PremiumShopWindow_Title, new(1340, 800))
        [
            Tabs(
                1240,
                Tab(new(Terms.Screens.PremiumShopWindow_ShopTab)),
                Tab(new(Terms.Screens.PremiumShopWindow_ExchangeTab)),
                FestiveTab(),
                Tab(new(Terms.Screens.PremiumShopWindow_WithdrawTab)),
                Tab(new(Terms.Screens.PremiumShopWindow_TransactionsTab))).At(Top, 0, 66).As(out Choice tabs),
            Pages(tabs)
            [
                PremiumShopPanelView.Build(out var products, out var retrievingMessage, out var practiceNote),
                ExchangePremiumPanelView.Build(out var exchangeOffers),
                SeasonedExchangePremiumPanelView.Build(out var festiveOffers),
                WithdrawPremiumPanelView.Build(out var withdrawals),
                Transactions()
            ],
            new PurchaseLock<PremiumShopButtonActivator>(),
            new PremiumShopWindow
            {
                premiumShopPanelRetrievingMessage = retrievingMessage,
                practiceNote = practiceNote,
                premiumShopPanelScrollView = products,
                exchangePremiumPanelScrollView = exchangeOffers,
                withdrawPremiumPanelScrollView = withdrawals,
                seasonedExchangePremiumPanel = festiveOffers,
                premiumToFestiveSwitchButton = tabs.Options[2].Button.Owner.Get<PanelSwitchButton>()
            }
        ];

    static SceneObject FestiveTab() =>
        Winter.Tab(
            Terms.Screens.PremiumShopWindow_FestiveTab, SpriteCode.WindowTabUnselectedBackground, SpriteCode.WindowTabSelectedBackground, indent: 48)
            [Winter.Icon(SpriteCode.PremiumWindowTabFestiveCurrencyIcon, 44).At(Left, 18, 4)];

    static SceneObject Transactions()
    {
        var page = TransactionPanelView.Build(out Button refresh);
        _ = refresh.Owner[new RefreshTransactionsButton()];
        return page[new TransactionPanel()];
    }
}
