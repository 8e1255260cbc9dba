namespace Game;

/// <summary>The history of premium and lixi transactions.</summary>
static class TransactionPanelView
{
    static readonly (double Sum, GameTransactionKind Kind)[] SampleTransactions =
    [
        (65, GameTransactionKind.External), (-21, GameTransactionKind.WithdrawalPending), (14, GameTransactionKind.LixiDeposit),
        (-5, GameTransactionKind.InternalExchange), (3, GameTransactionKind.InternalPrize), (-60, GameTransactionKind.WithdrawalDone),
        (20, GameTransactionKind.InternalReferral), (-8, GameTransactionKind.InternalExpense)
    ];

    public static SceneObject Build() => Build(out _);

    public static SceneObject Build(out Button refresh) =>
        Box("TransactionPanel").Fill()
        [
            ScrollList(1060).Fill(46, 146, 190, 62)
            [
                new TransactionPanelScrollView(),
                new Samples(list => list.Get<TransactionPanelScrollView>().SetupInner(SampleTransactions.Select(Sample))),
                WhenEmpty(Terms.Screens.PremiumShopWindow_NoTransactionsText, Art.Ui.Icons.Ledger)
            ],
            IconButton(Art.Ui.Icons.Refresh).At(TopRight, 64, 160).As(out refresh)
        ];

    static GameTransaction Sample((double Sum, GameTransactionKind Kind) transaction, int number) => new()
    {
        Id = 20418 - 7 * number,
        Sum = transaction.Sum,
        Timestamp = new(2026, 12, 24 - number, 18, 50 - 4 * number, 0),
        Kind = transaction.Kind
    };
}
