/*
 * Presents the members who can be expelled and reports which one is chosen. The scroll view
 * filters and sorts the records, an entry's Setup fills the row, and a selection raises
 * SchoolManagementEntrySelected, upon which SchoolMembersWindow sets its expel button. Records of
 * Rank 0, which is the master's, are dropped, so the list can't offer the master for expulsion.
 */
namespace Game;

/// <summary>The members of the player's school without the master, longest absent first.</summary>
public sealed class SchoolManagementScrollView() : GeneralEntityScrollView<List<SchoolMemberItem>, SchoolMemberItem, SchoolManagementEntry>(
    members => members.Where(member => member.Rank > 0).OrderBy(member => member.LastAuthorized))
{
    protected override bool LeavesChoiceToPlayer => true;

    protected override object? IdOf(SchoolMemberItem member) => member.UserId;
}

/// <summary>One member. A second tap leads to the member's room.</summary>
public sealed class SchoolManagementEntry : GeneralEntityButton<SchoolMemberItem, SchoolManagementEntry>
{
    public required EntityPresentationItemUI entityPresentationItemUI { get; init; }
    public required Text playerName { get; init; }
    public required Text playerGlory { get; init; }
    public required Text playerLastAuthorized { get; init; }

    public override void Setup(SchoolMemberItem member)
    {
        base.Setup(member);
        entityPresentationItemUI.Create(member.Class1Item);
        playerName.Content = Term.Plain(member.Name);
        playerGlory.Content = member.Glory.Grouped();
        playerLastAuthorized.Content = member.LastAuthorized.AsDate;
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        // Outside TrackableMode the base still handles the selection, but the window isn't told.
        if (TrackableMode) Events<SchoolEvents>().SchoolManagementEntrySelected?.Invoke(trackableItem);
    }

    protected override void SelectedTrackableItemAction() => Events<RatingScreenEvents>().ExplorePlayerRoom?.Invoke(trackableItem.UserId);
}
