namespace Game;

public sealed class ShaftEventInterfaceEvents : IEventProvider
{
    public EVEvent? OpenInvitationWindow;

    [CloseWindowOnDeactivateContext(nameof(ShaftEventGameContext))]
    public EVEvent? CloseInvitationWindow;

    public EVEvent? AskCloseInvitationWindow;
    public EVEvent<StoreItem>? SpecialItemSelected;
    public EVEvent? SpecialItemPurchaseButtonClicked;
    public EVEvent<StoreItem>? BuySpecialItem;
    public EVEvent? OpenShaftEventFinishedWindow;
    public EVEvent? CloseShaftEventFinishedWindow;
    public EVEvent? ClaimShaftProfitButtonClicked;
    public EVEvent? ShaftEventButtonClicked;
    public EVEvent<bool>? SetShaftEventButtonInterfaceActive;
    public EVEvent? ShaftEventCloseButtonClicked;
    public EVEvent<bool>? SetShaftEventCloseButtonInterfaceActive;
    public EVEvent? OpenDailyProfitWindow;
    public EVEvent? CloseDailyProfitWindow;
    public EVEvent? DailyProfitOkButtonClicked;
    public EVEvent? OpenContextHelp;

    /// <summary>Pages count from 1.</summary>
    public EVEvent<int>? ContextHelpFlipPage;

    public EVEvent? CloseContextHelp;
    public EVEvent? OpenHint;
    public EVEvent? OpenHintWindow;

    /// <summary>Pages count from 1.</summary>
    public EVEvent<int>? HintFlipPage;

    public EVEvent? CloseHint;
    public EVEvent? CloseHintWindow;

    /// <summary>When the countdown began, the whole days it rests at, and the seconds left of the round.</summary>
    public EVEvent<DateTime, int, long>? StartCollapseTimer;

    /// <summary>For how many days the repairs are paid.</summary>
    public EVEvent<float>? SetShaftRepairStatus;

    public EVEvent? StopCollapseTimer;

    /// <summary>Pads count from 1.</summary>
    public EVEvent<int>? FlipInfoPad;

    public EVEvent? RefreshInfo;
    public EVEvent? ShowRating;
    public EVEvent? UpgradePickaxe;
    public EVEvent? InviteParticipants;

    /// <summary>Runs the first action if the special item with this id belongs to the running event, else the second.</summary>
    public EVEvent<long, Action, Action>? CheckActiveShaftEventSpecialItem;

    /// <summary>The first argument is the event's id.</summary>
    public EVEvent<long, ShaftReferralDisplayMode>? SetShaftReferralDisplayMode;

    public EVEvent? ShaftReferralsDisplayModeButtonClicked;
    public EVEvent<long>? ExploreReferralRoom;
    public EVEvent<ShaftReferralInfo>? ShaftReferralEntrySelected;
    public EVEvent? ShaftEventHintButtonClicked;
    public EVEvent<bool>? Show;
    public EVEvent<Term>? OpenShaftEventMessageNoButtons;
    public EVEvent<Term, Term, Action?>? OpenShaftEventMessageOneButton;

    /// <summary>The message, the labels of its two buttons, and what they do.</summary>
    public EVEvent<Term, Term, Term, Action?, Action?>? OpenShaftEventMessageTwoButtons;

    public EVEvent? ShaftEventMessageNoButtonsTapped;

    /// <summary>The argument runs when the dialog closes.</summary>
    public EVEvent<Action>? OpenShaftEventReturnDialog;

    public EVEvent? CloseShaftEventReturnDialog;

    /// <summary>The event's id, and the seconds until it begins.</summary>
    public EVEvent<long, long>? OpenShaftEventPreNotificationWindow;

    public EVEvent? CloseShaftEventPreNotificationWindow;
    public EVEvent<bool>? ChangeBanStatus;

    // Unused.
    public EVEvent<long>? ShowShaftMinerRoom;
    public EVEvent? HideRating;
}

/// <summary>The filter of the list of the player's diggers.</summary>
public enum ShaftReferralDisplayMode { All, PickaxeOnly, NoPickaxe }
