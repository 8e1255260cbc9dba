namespace Game;

public sealed class ReferralsWindowEvents : IEventProvider
{
    [AudioBinding] public EVEvent? OpenReferralsWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    [AudioBinding] public EVEvent? CloseReferralsWindow;

    /// <summary>The window is open.</summary>
    public EVEvent? ReferralsWindowOpened;

    /// <summary>Leads to the shop where bought gems raise the limit of the referral bonus.</summary>
    [AudioBinding] public EVEvent? GrowLimit;

    /// <summary>Visits the referral with this user id.</summary>
    [AudioBinding] public EVEvent<long>? ExploreReferralRoom;
    public EVEvent? ExploreReferrerRoom;

    /// <summary>Accepts the invitation whose code the player has typed.</summary>
    [AudioBinding] public EVEvent? JoinReferrer;

    /// <summary>Lists the referrals of this level, counted from 1.</summary>
    [AudioBinding] public EVEvent<int>? ReferralLevelSelect;
    [AudioBinding] public EVEvent? RefreshReferralsList;

    /// <summary>Shows the invitation link.</summary>
    [AudioBinding] public EVEvent? ShareInvite;

    /// <summary>The player wants to invite others, which guests may not.</summary>
    public EVEvent? ShareInviteButtonPressed;
}

public sealed class ReferralsButton() : EventButton<ReferralsWindowEvents>(referrals => referrals.OpenReferralsWindow?.Invoke());
public sealed class ReferralsWindowCloseButton() : EventButton<ReferralsWindowEvents>(referrals => referrals.CloseReferralsWindow?.Invoke());
public sealed class GrowLimitButton() : EventButton<ReferralsWindowEvents>(referrals => referrals.GrowLimit?.Invoke());
public sealed class JoinReferenceButton() : EventButton<ReferralsWindowEvents>(referrals => referrals.JoinReferrer?.Invoke());
public sealed class ExploreReferrerButton() : EventButton<ReferralsWindowEvents>(referrals => referrals.ExploreReferrerRoom?.Invoke());
public sealed class ShareInviteButton() : EventButton<ReferralsWindowEvents>(referrals => referrals.ShareInviteButtonPressed?.Invoke());
public sealed class RefreshRefListButton() : EventButton<ReferralsWindowEvents>(referrals => referrals.RefreshReferralsList?.Invoke());

public sealed class ReferralsWindowContextCheck() : WindowContextCheck<ReferralsWindowEvents>(
    (referrals, open) => referrals.ReferralsWindowOpened += open, (referrals, close) => referrals.CloseReferralsWindow += close);
