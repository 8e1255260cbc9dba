namespace Game;

/// <summary>The history of premium and lixi transactions.</summary>
static class TransactionPanelView
{
    static readonly double[] SampleSums = [65, -20, 14, -5, 3, -60, 20, -21, 1];

    public static SceneObject Build() => Build(out _);

    public static SceneObject Build(out Button refresh) =>
        Box("TransactionPanel").Fill()
        [
            ScrollList(1060).Fill(46, 146, 190, 62)
            [
                new TransactionPanelScrollView(),
                new Samples(list => list.Get<TransactionPanelScrollView>().SetupInner(SampleSums.Select(SampleTransaction))),
                WhenEmpty(Terms.Screens.PremiumShopWindow_NoTransactionsText, Art.Ui.Icons.Ledger)
            ],
            IconButton(Art.Ui.Icons.Refresh).At(TopRight, 64, 160).As(out refresh)
        ];

    static GameTransaction SampleTransaction(double sum, int number) => new()
    {
        Id = 20418 - 7 * number,
        Sum = sum,
        Timestamp = new(2026, 12, 24 - number, 18, 50 - 4 * number, 0),
        Kind = sum == 14 ? GameTransactionKind.LixiDeposit : GameTransactionKind.Internal
    };
}
