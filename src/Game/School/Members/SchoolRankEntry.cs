namespace Game;

/// <summary>One rank of the player's school and how many members hold it. Ranks below 1 stand for all members.</summary>
public sealed record SchoolRank(int rank, int membersCount, int totalMembersCount);

/// <summary>The ranks that the members hold, to choose whom the panel lists.</summary>
public sealed class SchoolRankScrollView() : GeneralEntityScrollView<List<SchoolMemberItem>, SchoolRank, SchoolRankEntry>(members =>
    from member in members
    group member by member.Rank into holders
    orderby holders.Key
    select new SchoolRank(holders.Key, holders.Key < 1 ? members.Count : holders.Count(), members.Count))
{
    /// <summary>Marks a rank without raising <see cref="SchoolEvents.RankSelected"/>. Marks none if nobody holds it.</summary>
    public void Mark(int rank) => Mark(EntityList.FirstOrDefault(row => row.rank == rank));
}

public sealed class SchoolRankEntry : GeneralEntityButton<SchoolRank, SchoolRankEntry>
{
    public required SceneObject rankIcon { get; init; }
    public required Text rankText { get; init; }

    /// <summary>Shown instead of <see cref="rankIcon"/> on the entry for all members.</summary>
    public required SceneObject allText { get; init; }
    public required Text memberCountText { get; init; }

    public override void Setup(SchoolRank item)
    {
        base.Setup(item);
        var isForAll = item.rank < 1;
        (allText.Active, rankIcon.Active) = (isForAll, !isForAll);
        rankText.Content = $"{item.rank}";
        memberCountText.Content = isForAll ? $"{item.totalMembersCount}" : $"{item.membersCount}/{item.totalMembersCount}";
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        if (TrackableMode) Events<SchoolEvents>().RankSelected?.Invoke(trackableItem.rank);
    }
}
