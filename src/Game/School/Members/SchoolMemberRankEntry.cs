namespace Game;

/// <summary>The members of one rank, or all but the master, strongest first.</summary>
public sealed class SchoolMemberRankScrollView : GeneralEntityScrollView<List<SchoolMemberItem>, SchoolMemberItem?, SchoolMemberRankEntry>
{
    int currentRank;

    /// <param name="rank">Below 1 for all members.</param>
    public void Setup(int rank, List<SchoolMemberItem>? members)
    {
        currentRank = rank;
        Setup(members);
    }

    public override IEnumerable<SchoolMemberItem?>? GetEntityList(List<SchoolMemberItem>? members) =>
        members?.Where(member => currentRank < 1 ? member.Rank > 0 : member.Rank == currentRank).OrderByDescending(member => member.Power);

    protected override object? IdOf(SchoolMemberItem? member) => member?.UserId;
}

/// <summary>One member of the player's school. Confirmed, it leads to the member's room.</summary>
public sealed class SchoolMemberRankEntry : GeneralEntityButton<SchoolMemberItem?, SchoolMemberRankEntry>
{
    public required EntityPresentationItemUI entityPresentationItemUI { get; init; }
    public required Text playerName { get; init; }
    public required Text playerGlory { get; init; }
    public required Text playerPower { get; init; }

    /// <summary>These three are missing in the master's view.</summary>
    public Frame? background { get; init; }
    public SceneObject? rankIcon { get; init; }
    public Text? playerRank { get; init; }

    public override void Setup(SchoolMemberItem? member)
    {
        base.Setup(member);
        entityPresentationItemUI.Create(member?.Class1Item);
        playerName.Content = Term.Plain(member?.Name ?? "");
        playerGlory.Content = member?.Glory.Grouped() ?? "";
        playerPower.Content = member?.Power.Grouped() ?? "";
        playerRank?.Content = $"{member?.Rank}";
        rankIcon?.Active = member is { Rank: > 0 };
        background?.Color = RatingColorSettings.ColorFor(member?.UserId);
    }

    protected override void SelectedTrackableItemAction() => Events<RatingScreenEvents>().ExplorePlayerRoom?.Invoke(trackableItem!.UserId);
}
