namespace Game;

/// <summary>Loads the record of transactions whenever its tab is opened, and on request.</summary>
public sealed class LixiTransactionPanel : GameComponent
{
    public TransactionPanelScrollView transactionPanelScrollView => field ??= Owner.All<TransactionPanelScrollView>().First();

    protected override void Created()
    {
        var lixi = Events<LixiEvents>();
        Events<RoomEvents>().WhenSwitched(Terms.Screens.LixiShopWindow_TransactionsTab, () => lixi.ShowTransactions?.Invoke());
        lixi.ShowTransactions += Load;
        lixi.RefreshTransactions += Load;
    }

    void Load()
    {
        if (Account is not null) transactionPanelScrollView.SetupAsync().Forget("Loading the transactions");
    }
}

public sealed class LixiRefreshTransactionsButton() : EventButton<LixiEvents>(lixi => lixi.RefreshTransactions?.Invoke());
