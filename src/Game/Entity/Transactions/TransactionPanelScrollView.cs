namespace Game;

/// <summary>Lists the player's transactions, newest first.</summary>
public sealed class TransactionPanelScrollView : GeneralEntityScrollView<GameTransaction[], GameTransaction, TransactionEntry>
{
    public override async Task<IEnumerable<GameTransaction>?> GetEntityListAsync(GameTransaction[]? _) =>
        await BusyServerCall.GetAsync(LocalHub.GetGameTransactions());
}

public sealed class TransactionEntry : GeneralEntityButton<GameTransaction, TransactionEntry>
{
    public required Image transactionKind { get; init; }
    public required Text transactionSum { get; init; }
    public required Text transactionTimstamp { get; init; }
    public required Text transactionId { get; init; }

    public override void Setup(GameTransaction transaction)
    {
        base.Setup(transaction);
        transactionKind.Picture = Service<UniversalSOProvider>().Get<TransactionSettings>().ImageOf(transaction);
        transactionSum.Content = $"{Numbers.Write(transaction.Sum, "+0.##;−0.##;0")} {CurrencyIconOf(transaction.Kind)}";
        transactionTimstamp.Content = transaction.Timestamp.AsMoment;
        transactionId.Content = $"{transaction.Id}";
    }

    protected override void SelectedTrackableItemAction() => Events<PremiumShopWindowEvents>().ShowTransactionDetails?.Invoke(trackableItem);

    /// <summary>The currency icon. Kinds from LixiDeposit on are in lixi, except the exchange to premium; all others are in premium.</summary>
    static string CurrencyIconOf(GameTransactionKind kind) =>
        kind >= GameTransactionKind.LixiDeposit && kind != GameTransactionKind.PremiumFromLixiCurrencyExchange ? "{acorn}" : "{gem}";
}
