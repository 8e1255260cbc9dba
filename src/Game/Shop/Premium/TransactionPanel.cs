namespace Game;

/// <summary>Loads the record of transactions whenever its tab is opened, and on request.</summary>
public sealed class TransactionPanel : GameComponent
{
    public TransactionPanelScrollView transactionPanelScrollView => field ??= Owner.All<TransactionPanelScrollView>().First();

    protected override void Created()
    {
        var shop = Events<PremiumShopWindowEvents>();
        Events<RoomEvents>().WhenSwitched(Terms.Screens.PremiumShopWindow_TransactionsTab, () => shop.ShowTransactions?.Invoke());
        shop.ShowTransactions += Load;
        shop.RefreshTransactions += Load;
    }

    void Load()
    {
        if (Account is not null) transactionPanelScrollView.SetupAsync().Forget("Loading the transactions");
    }
}

public sealed class RefreshTransactionsButton() : EventButton<PremiumShopWindowEvents>(shop => shop.RefreshTransactions?.Invoke());
