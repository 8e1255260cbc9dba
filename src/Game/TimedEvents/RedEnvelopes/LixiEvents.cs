namespace Game;

public sealed class LixiEvents : IEventProvider
{
    /// <summary>Whether acorns can be won or exchanged, and the event's phase.</summary>
    public EVEvent<bool, SeasonedEventPhase>? LixiEventActive;

    public EVEvent? LixiEventButtonClicked;
    public EVEvent<bool>? SetLixiEventButtonActive;
    public EVEvent? OpenLixiAnnounceWindow;
    public EVEvent? CloseLixiAnnounceWindow;
    public EVEvent? OpenLixiFinishedWindow;
    public EVEvent? CloseLixiFinishedWindow;
    public EVEvent? LixiFinisedWIndowOkButtonPressed;
    [AudioBinding] public EVEvent? OpenLixiShopWindow;
    [AudioBinding] public EVEvent? OpenLixiExchangeWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    [AudioBinding] public EVEvent? CloseLixiShopWindow;

    [AudioBinding] public EVEvent<PremiumShopItem>? BuyLixiShopItem;
    public EVEvent<LixiExchangeOfferProduct>? LixiExchangeItemSelected;
    public EVEvent<LixiExchangeOfferProduct>? ExchangeLixi;
    public EVEvent? LixiInputValueChanged;
    public EVEvent? LixiAddressValueChanged;
    [AudioBinding] public EVEvent? WithdrawLixiAcceptButtonClicked;
    public EVEvent? ShowTransactions;
    public EVEvent? RefreshTransactions;

    // Unused.
    public EVEvent<PremiumShopItem>? LixiShopItemSelected;
    public EVEvent? WithdrawLixi;
    public EVEvent<GameTransaction>? TransactionEntrySelected;
    public EVEvent<GameTransaction>? ShowTransactionDetails;
}
