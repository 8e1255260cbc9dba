namespace Game;

public sealed class SeasonedManagerEvents : IEventProvider
{
    /// <summary>A seasonal event has started or ended. The second argument is its code, which is empty at the end.</summary>
    public EVEvent<bool, string>? SeasonedEventActive;

    public EVEvent? SeasonedEventButtonPressed;

    /// <summary>A seasonal event has entered a phase. The last arguments are the local time at which it began and its length in seconds.</summary>
    public EVEvent<string, SeasonedEventPhase, DateTime, long>? SeasonedEventPhaseStarted;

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

    /// <summary>Refreshes everything that has a look for each season.</summary>
    public EVEvent? UpdatePresentation;

    /// <summary>Shows the look of the event with this code, whatever is running. An empty code shows the plain look.</summary>
    public EVEvent<string>? ForcePresentation;

    public EVEvent? OpenSeasonedFinishedWindow;
    public EVEvent? CloseSeasonedFinishedWindow;
    public EVEvent? SeasonedFinishedWindowOkButtonPressed;
}
