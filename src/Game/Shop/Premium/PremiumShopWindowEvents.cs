namespace Game;

/// <summary>The window where gems are bought, exchanged and withdrawn.</summary>
public sealed class PremiumShopWindowEvents : IEventProvider
{
    /// <summary>Opens the window where gems are bought.</summary>
    [AudioBinding] public EVEvent? OpenPremiumShopWindow;

    /// <summary>Opens the same window where gems are exchanged for coins.</summary>
    [AudioBinding] public EVEvent? OpenExchangePremiumWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    [AudioBinding] public EVEvent? ClosePremiumShopWindow;

    // An entry was selected.
    public EVEvent<ExchangeOfferProduct>? ExchangePremiumItemSelected;
    public EVEvent<BlockchainSettings.ExternalBlockchainType>? WithdrawPremiumSelected;

    // An entry was confirmed. The player is asked before anything is bought or exchanged.
    public EVEvent<PremiumShopItem>? BuyPremiumShopItem;
    public EVEvent<ExchangeOfferProduct>? ExchangePremium;
    public EVEvent<BlockchainSettings.ExternalBlockchainType>? WithdrawPremium;

    // The record of transactions.
    public EVEvent? ShowTransactions;
    public EVEvent<GameTransaction>? ShowTransactionDetails;
    public EVEvent? RefreshTransactions;

    /// <summary>Selects the product at this place of the list, now or as soon as the products are shown.</summary>
    public EVEvent<int>? SelectPremiumShopItemIndex;

    // Unused.
    public EVEvent<PremiumShopItem>? PremiumShopItemSelected;
    public EVEvent<GameTransaction>? TransactionEntrySelected;
}
