namespace Game;

public sealed class SeasonedManagerEvents : IEventProvider
{
    /// <summary>
    /// A seasonal event has entered a phase, or the player has logged in during it. The last arguments are the local time of the push and the
    /// seconds left then.
    /// </summary>
    public EVEvent<string, SeasonedEventPhase, DateTime, long>? SeasonedEventPhaseStarted;

    /// <summary>
    /// Whether a seasonal event runs, and its code or an empty text. Raised after each login and when an event ends; one that begins later only
    /// raises <see cref="SeasonedEventPhaseStarted"/>.
    /// </summary>
    public EVEvent<bool, string>? SeasonedEventActive;

    public EVEvent? SeasonedEventButtonPressed;

    /// <summary>Opens the gem window where gems are exchanged for festive currency. Does nothing between seasons.</summary>
    [AudioBinding] public EVEvent? OpenFestivePremiumWindow;

    /// <summary>Opens the shop; during a seasonal event, on the seasonal tab.</summary>
    [AudioBinding] public EVEvent? OpenSeasonedShopWindow;

    public EVEvent<SeasonedExchangeOfferProduct>? SeasonedExchangeOfferProductSelected;
    public EVEvent<SeasonedExchangeOfferProduct>? BuySeasonedExchangeOfferProduct;
    public EVEvent? OpenXMASWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseXMASWindow;

    /// <summary>Shows or hides the help in front of the open window.</summary>
    public EVEvent<bool>? SwitchHelpPanel;
    public EVEvent<SeasonedEventPhase, DateTime, long>? SetPhasePanel;
    [AudioBinding] public EVEvent? SeasonedItemPurchaseButtonClicked;

    /// <summary>Null when no offer of the seasonal tab is selected.</summary>
    public EVEvent<StoreItem?>? SeasonedItemSelected;
    public EVEvent<StoreItem>? BuySeasonedItem;

    /// <summary>Shows again the look that each button, picture and text of the season has chosen last. The game itself never needs that.</summary>
    public EVEvent? UpdatePresentation;

    /// <summary>Gives them the look of the event with this code, whatever is running. An empty code is the plain look.</summary>
    public EVEvent<string>? ForcePresentation;

    public EVEvent? OpenSeasonedFinishedWindow;
    public EVEvent? CloseSeasonedFinishedWindow;
    public EVEvent? SeasonedFinishedWindowOkButtonPressed;
}
