namespace Game;

public sealed class PrizeFundButton() : EventButton<DragonRewardEvents>(dragon => dragon.OpenDragonReward?.Invoke());

public sealed class DragonRewardCloseButton() : ContextButton<HomeRoomGameContext>;

public sealed class DragonRewardRefreshButton() : EventButton<DragonRewardEvents>(dragon => dragon.Refresh?.Invoke());

public sealed class DragonRewardRefreshButtonDeactivator() : ButtonPause<DragonRewardEvents>((dragon, pause) => dragon.Refresh += pause);

/// <summary>The tab of an info pad.</summary>
public sealed class DragonRewardFlipInfoPadButton(Term caption) : PanelSwitchButton(caption)
{
    /// <summary>Counts from 1.</summary>
    public required int padIndex { get; init; }

    protected override void OnClick()
    {
        base.OnClick();
        Events<DragonRewardEvents>().FlipInfoPad?.Invoke(padIndex);
    }
}

public sealed class BuyPrizePartyTicketButton() : EventButton<DragonRewardEvents>(dragon => dragon.BuyPrizePartyTicket?.Invoke());

public sealed class DragonRewardRatingButton() : ContextButton<DragonRewardRatingGameContext>;

/// <summary>Shows the player's invitation, to be sent to a friend.</summary>
public sealed class StarsButton : UIButtonActor
{
    protected override void OnClick()
    {
        Events<DragonRewardEvents>().StarsPressed?.Invoke();
        Events<ReferralsWindowEvents>().ShareInviteButtonPressed?.Invoke();
    }
}
