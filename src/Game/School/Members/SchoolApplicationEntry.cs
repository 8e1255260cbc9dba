/*
 * Presents school applications as a scrollable list and reports which one is chosen. The scroll
 * view sorts the records by Power and shows each through an entry, whose Setup turns the record
 * into texts and a presentation item. A selection raises SchoolApplicationEntrySelected, upon
 * which SchoolMembersWindow reads SelectedRecord and sets its accept and decline buttons.
 */
namespace Game;

/// <summary>The applications to the player's school, strongest applicant first.</summary>
public sealed class SchoolApplicationsScrollView() : GeneralEntityScrollView<List<SchoolApplication>, SchoolApplication, SchoolApplicationEntry>(
    applications => applications.OrderByDescending(application => application.Power))
{
    protected override bool LeavesChoiceToPlayer => true;

    /// <summary>
    /// Identity is the applicant's UserId, so a newly received record of the same applicant still
    /// has the same id.
    /// </summary>
    protected override object? IdOf(SchoolApplication application) => application.UserId;
}

/// <summary>One applicant. A second tap leads to the applicant's room.</summary>
public sealed class SchoolApplicationEntry : GeneralEntityButton<SchoolApplication, SchoolApplicationEntry>
{
    public required EntityPresentationItemUI entityPresentationItemUI { get; init; }
    public required Text playerName { get; init; }
    public required Text playerLevel { get; init; }
    public required Text playerPower { get; init; }

    public override void Setup(SchoolApplication application)
    {
        base.Setup(application);
        entityPresentationItemUI.Create(application.Class1Item);
        playerName.Content = Term.Plain(application.Name);
        playerLevel.Content = $"{application.Level}";
        playerPower.Content = application.Power.Grouped();
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        if (TrackableMode) Events<SchoolEvents>().SchoolApplicationEntrySelected?.Invoke(trackableItem);
    }

    protected override void SelectedTrackableItemAction() => Events<RatingScreenEvents>().ExplorePlayerRoom?.Invoke(trackableItem.UserId);
}
