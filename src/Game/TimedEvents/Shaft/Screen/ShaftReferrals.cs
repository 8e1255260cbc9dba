namespace Game;

using Utility.Linq;

/// <summary>Lists the friends who dig with the player, or could. The list's source is the event's id.</summary>
public sealed class ShaftReferralsScrollView : GeneralEntityScrollView<long, ShaftReferralInfo, ShaftReferralEntry>
{
    ShaftReferralDisplayMode mode;

    protected override void Created()
    {
        base.Created();
        Events<ShaftEventInterfaceEvents>().SetShaftReferralDisplayMode += OnSetShaftReferralDisplayMode;
        Events<SystemEvents>().AccountDataUnavailable += ForgetLayout;
    }

    public override async Task<IEnumerable<ShaftReferralInfo>?> GetEntityListAsync(long eventId)
    {
        var referrals = await BusyServerCall.GetAsync(LocalHub.GetShaftReferralInfo(eventId));
        return referrals?.Where(IsShown).OrderBy(referral => referral.UserId);
    }

    /// <summary>Otherwise a single tap on the first friend would already ask for a visit.</summary>
    protected override bool LeavesChoiceToPlayer => true;

    protected override object? IdOf(ShaftReferralInfo friend) => friend.UserId;

    void OnSetShaftReferralDisplayMode(long eventId, ShaftReferralDisplayMode shown)
    {
        mode = shown;
        SetupAsync(eventId).Forget("Listing the friends in the shaft");
    }

    bool IsShown(ShaftReferralInfo referral) => mode switch
    {
        ShaftReferralDisplayMode.PickaxeOnly => referral.HasSpecialItem,
        ShaftReferralDisplayMode.NoPickaxe => !referral.HasSpecialItem,
        _ => true,
    };
}

/// <summary>A friend, marked with a pickaxe if the friend digs. A second tap asks for a visit.</summary>
public sealed class ShaftReferralEntry : GeneralEntityButton<ShaftReferralInfo, ShaftReferralEntry>
{
    public required Text referralName { get; init; }
    public required SceneObject referralPresent { get; init; }
    public required SceneObject referralAbsent { get; init; }

    public override void Setup(ShaftReferralInfo info)
    {
        base.Setup(info);
        referralName.Content = Term.Plain(info.Name);
        (referralPresent.Active, referralAbsent.Active) = (info.HasSpecialItem, !info.HasSpecialItem);
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        Events<ShaftEventInterfaceEvents>().ShaftReferralEntrySelected?.Invoke(trackableItem);
    }

    protected override void SelectedTrackableItemAction() =>
        Events<ShaftEventInterfaceEvents>().ExploreReferralRoom?.Invoke(trackableItem.UserId);
}

/// <summary>Shows which friends are listed.</summary>
public sealed class ShaftReferralsDisplayModeSwitch : GameComponent
{
    public required SceneObject allIcon { get; init; }
    public required SceneObject pickaxeOnlyIcon { get; init; }
    public required SceneObject noPickaxeIcon { get; init; }

    protected override void Created() => Events<ShaftEventInterfaceEvents>().SetShaftReferralDisplayMode += OnSetShaftReferralDisplayMode;

    void OnSetShaftReferralDisplayMode(long eventId, ShaftReferralDisplayMode mode)
    {
        allIcon.Active = mode == ShaftReferralDisplayMode.All;
        pickaxeOnlyIcon.Active = mode == ShaftReferralDisplayMode.PickaxeOnly;
        noPickaxeIcon.Active = mode == ShaftReferralDisplayMode.NoPickaxe;
    }
}

public sealed class ShaftReferralsDisplayModeSwitchButton()
    : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.ShaftReferralsDisplayModeButtonClicked?.Invoke());
