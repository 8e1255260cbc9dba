namespace Game;

/// <summary>The dragon's screen: the player's place, the log of activity, the prize fund and the ticket for the coming party.</summary>
public sealed partial class DragonRewardInterface : GameComponent
{
    /// <summary>The pad about the prize fund. Pads count from 1.</summary>
    const int FundPad = 2;

    bool dragonRewardContextActivated;
    bool isFundOpen;
    int currentInfoPad = 1;

    /// <summary>Whether a party is coming. Without one the screen cannot be entered.</summary>
    bool timerSet;

    public required ActivityLogScrollView activityLogScrollView { get; init; }
    public required ActivityRatingInterpretation infoPad1 { get; init; }
    public required UIMultiCurrencyControl runningPrizeFundTotal { get; init; }
    public required Pages infoPads { get; init; }

    static DragonRewardEvents Dragon => Events<DragonRewardEvents>();

    protected override void Created()
    {
        LocalHub.EvtOnPrizeShareAvailable += _ => OnPrizeShareAvailable();
        LocalHub.EvtOnPrizePartyTimerSet += (timeLeft, _) => OnPrizePartyTimerSet(timeLeft);
        LocalHub.EvtOnPrizePartyTicketPurchased += () => SetTicketPurchased(true);
        LocalHub.EvtOnGameActivityChanged += (_, _, _) =>
        {
            if (Account is not null) Setup();
        };
        Events<SystemEvents>().AccountDataAvailable += _ => SetTicketPurchased(false); // a login tells only of a ticket that there is
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
        Dragon.FlipInfoPad += OnFlipInfoPad;
        Dragon.Refresh += Setup;
        Dragon.ViewTopRoom += OnViewTopRoom;
        Dragon.BuyPrizePartyTicket += () => OnBuyPrizePartyTicket().Forget("Asking for the price of a ticket");
        Dragon.ActivityRatingUpdated += DisplayActivity;
        Dragon.OpenDragonReward += OnOpenDragonReward;
        Events<GameContextEvents>().GameContextActivated += (name, _) => OnGameContextActivated(name == nameof(DragonRewardGameContext));
    }

    /// <summary>Asks the server for everything that the screen shows.</summary>
    void Setup()
    {
        Dragon.UpdateActivityRating?.Invoke();
        RefreshPrizeFundTotal().Forget("Getting the prize fund");
        RefreshActivityLog().Forget("Getting the activity log");
        DisplayInfoPads();
    }

    void DisplayActivity(ActivityRatingInfo info)
    {
        if (Account is not null) infoPad1.Setup(info);
    }

    void DisplayInfoPads() => infoPads.Show(currentInfoPad - 1);

    Task RefreshActivityLog() => activityLogScrollView.SetupAsync();

    async Task RefreshPrizeFundTotal()
    {
        if (await BusyServerCall.GetAsync(LocalHub.GetCurrentPrizeFund()) is not { } fund) return;
        runningPrizeFundTotal.Setup(fund);
        runningPrizeFundTotal.TurnComponents(sign: false, value: true, trail: false); // a large gem stands beside it
    }

    void OnOpenDragonReward()
    {
        if (timerSet) Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(DragonRewardGameContext), 0);
        else Events<GlobalUIEvents>().ShowMessage(Terms.UI.DragonReward_Coming);
    }

    void OnPrizePartyTimerSet(long timeLeft)
    {
        var timer = TimeSpan.FromTicks(timeLeft);
        timerSet = timer > TimeSpan.FromSeconds(1);
        Debug.Log(this, $"Timer ticks={timeLeft}, timer={timer}, timerSet={timerSet}");
    }

    void OnGameContextActivated(bool activated)
    {
        dragonRewardContextActivated = activated;
        if (activated) Setup();
        else LeaveFund();
    }

    void OnFlipInfoPad(int pad)
    {
        if (pad < 1 || pad > infoPads.Owner.Children.Count) return;
        currentInfoPad = pad;
        DisplayInfoPads();
        if (pad != FundPad) LeaveFund();
        else if (!isFundOpen)
        {
            isFundOpen = true;
            Dragon.OpenPrizeFundWindow?.Invoke();
        }
    }

    /// <summary>Tells those who heard that the player reads about the prize fund that this is over.</summary>
    void LeaveFund()
    {
        if (!isFundOpen) return;
        isFundOpen = false;
        Dragon.CloseDragonRewardNotificationWindow?.Invoke();
    }

    void OnViewTopRoom(long userId)
    {
        if (dragonRewardContextActivated) Events<RatingScreenEvents>().ExplorePlayerRoom?.Invoke(userId);
    }

    void OnAccountDataUnavailable()
    {
        timerSet = false;
        SetTicketPurchased(false);
    }
}
