namespace Game;

static class LixiShopWindowView
{
    public static SceneObject Build() =>
        Notice(Terms.Screens.LixiShopWindow_Title, new(1340, 880)).WithBalances()
        [
            CloseButton()[new LixiShopWindowCloseButton()],
            Tabs(1240, Terms.Screens.LixiShopWindow_ShopTab, Terms.Screens.LixiShopWindow_ExchangeTab, Terms.Screens.LixiShopWindow_WithdrawTab,
                Terms.Screens.LixiShopWindow_TransactionsTab).At(Top, 0, 66).As(out Choice tabs),
            Pages(tabs)
            [
                LixiShopPanelView.Build(out var products, out var retrievingMessage, out var practiceNote),
                LixiExchangePanelView.Build(out var offers),
                WithdrawLixiPanelView.Build(out var regularWithdrawLixiPanel, out var lockedWithdrawLixiPanel),
                Transactions()
            ],
            new PurchaseLock<LixiShopButtonActivator>(),
            new LixiShopWindow
            {
                lixiShopPanelRetrievingMessage = retrievingMessage,
                practiceNote = practiceNote,
                lixiShopPanelScrollView = products,
                lixiExchangePanelScrollView = offers,
                regularWithdrawLixiPanel = regularWithdrawLixiPanel,
                lockedWithdrawLixiPanel = lockedWithdrawLixiPanel
            }
        ];

    static SceneObject Transactions()
    {
        var page = TransactionPanelView.Build(out Button refresh);
        _ = refresh.Owner[new LixiRefreshTransactionsButton()];
        return page[new LixiTransactionPanel()];
    }
}
