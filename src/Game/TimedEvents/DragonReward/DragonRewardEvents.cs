namespace Game;

public sealed class DragonRewardEvents : IEventProvider
{
    public EVEvent? OpenPrizeFundWindow;
    public EVEvent? OpenDragonReward;
    public EVEvent? CloseDragonRewardNotificationWindow;
    public EVEvent<long>? ViewTopRoom;
    public EVEvent? Refresh;
    public EVEvent? BuyPrizePartyTicket;
    public EVEvent? GetPrizeShare;

    /// <summary>The stars on the dragon's screen were pressed.</summary>
    public EVEvent? StarsPressed;

    public EVEvent? OpenContextHelp;
    public EVEvent? CloseContextHelp;

    /// <summary>Pages count from 1.</summary>
    public EVEvent<int>? ContextHelpFlipPage;

    /// <summary>Pads count from 1.</summary>
    public EVEvent<int>? FlipInfoPad;

    public EVEvent? UpdateActivityRating;
    public EVEvent<ActivityRatingInfo>? ActivityRatingUpdated;
    public EVEvent? RefreshRating;
    public EVEvent? UpdateTopList;
}
