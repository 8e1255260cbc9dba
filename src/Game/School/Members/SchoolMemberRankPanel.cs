namespace Game;

/// <summary>Shows the master, the player and the members of a chosen rank.</summary>
public sealed class SchoolMemberRankPanel : GameComponent
{
    /// <summary>The chosen rank; 0 for all members.</summary>
    int currentRank;

    /// <summary>The player has asked for new members, which have not arrived yet.</summary>
    bool refreshing;

    public required SchoolMemberRankEntry masterRankEntry { get; init; }
    public required SchoolMemberRankEntry myRankEntry { get; init; }
    public required SchoolRankScrollView schoolRankScrollView { get; init; }
    public required SchoolMemberRankScrollView schoolMemberRankScrollView { get; init; }

    /// <summary>Seconds for which the refresh button stays off after each fill.</summary>
    public float refreshTimeout { get; init; } = 5;

    static SchoolEvents SchoolEvents => Events<SchoolEvents>();

    /// <summary>Fills the panel with what is known of the school.</summary>
    public void Setup()
    {
        ShowMembers();
        Locked<RefreshSchoolMemberRankButtonActivator>.Set(isActive: false);
        StopRoutines();
        StartRoutine(Locked<RefreshSchoolMemberRankButtonActivator>.UnlockAfter(refreshTimeout));
    }

    public void ShowMembers()
    {
        if (Account is { SchoolId: > 0 } account) Show(Service<HomeSchoolAccountProvider>().School.members, account.Id);
        else Empty();
    }

    public void Show(List<SchoolMemberItem> members, long ownId)
    {
        masterRankEntry.Setup(members.Find(member => member.Rank == 0));
        myRankEntry.Setup(members.Find(member => member.UserId == ownId));
        schoolRankScrollView.Setup(members);
        schoolRankScrollView.Mark(currentRank); // the list remembers a place, where another rank may stand now
        schoolMemberRankScrollView.Setup(currentRank, members);
    }

    protected override void Created()
    {
        SchoolEvents.RankSelected += rank =>
        {
            currentRank = rank;
            Setup();
        };
        SchoolEvents.RefreshRanks += () =>
        {
            refreshing = true;
            SchoolEvents.UpdateMembers?.Invoke();
        };
        SchoolEvents.MembersUpdated += OnMembersUpdated;
        Events<SystemEvents>().AccountDataAvailable += _ => Locked<RefreshSchoolMemberRankButtonActivator>.Set(isActive: true);
        Events<SystemEvents>().AccountDataUnavailable += () => currentRank = 0;
    }

    void Empty()
    {
        masterRankEntry.Setup(null);
        schoolRankScrollView.Setup(null);
        schoolMemberRankScrollView.Setup(0, null);
    }

    void OnMembersUpdated()
    {
        if (!refreshing) return;
        refreshing = false;
        Setup();
    }
}

public sealed class RefreshSchoolMemberRankButton() : EventButton<SchoolEvents>(school => school.RefreshRanks?.Invoke());

public sealed class RefreshSchoolMemberRankButtonActivator : ButtonActivationController;
