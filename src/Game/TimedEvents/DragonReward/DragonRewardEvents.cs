namespace Game;

public sealed class DragonRewardEvents : IEventProvider
{
    [AudioBinding] public EVEvent? OpenPrizeFundWindow;
    public EVEvent? OpenDragonReward;
    public EVEvent? OpenDragonRewardNotificationWindow;
    [AudioBinding] public EVEvent? CloseDragonRewardNotificationWindow;
    [AudioBinding] public EVEvent<long>? ViewTopRoom;
    [AudioBinding] public EVEvent? Refresh;
    public EVEvent? BuyPrizePartyTicket;
    [AudioBinding] public EVEvent? GetPrizeShare;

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
    [AudioBinding] public EVEvent? RefreshRating;
    public EVEvent? UpdateTopList;
}
