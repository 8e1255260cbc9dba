namespace Server;

/// <summary>Finds and describes schools, and counts their glory.</summary>
public sealed class Schools(
    World world, Accounts accounts, SchoolTable table, FirstSchoolTable firstSchools, NeighbourTexts texts, Push push, TimeProvider time) : IRules
{
    public bool IsSchoolMembershipAvailable(Player player) => player.Data.TutorialFinished && player.Data.Level >= table.MembershipFromLevel;

    /// <summary>Any school, because the game also asks for one that the player has just left. An empty record if there is none.</summary>
    public UserSchool GetSchoolData(Player player, long masterUserId) => Find(masterUserId) is { } school ? Describe(school, player.Language) : new();

    public UserSchool[] GetSchoolList(Player player)
    {
        var members = accounts.All.ToLookup(account => account.Data.SchoolId);
        return [.. world.Schools.Select(school => Describe(school, [.. members[school.MasterId]], player.Language))];
    }

    public SchoolMemberItem[] GetSchoolMembers(Player player, long masterId) => [.. MembersOf(masterId).Select(Describe)];

    public int GetSchoolMemberRank(Player player, long userId) => accounts.Find(userId) is { Data.SchoolId: not 0 } member ? RankOf(member) : 0;

    internal School? Of(Account member) => member.Data.SchoolId == 0 ? null : Find(member.Data.SchoolId);

    /// <summary>The school of which the player is the master.</summary>
    internal School? OwnOf(Player player) => player.Data.SchoolId == player.Data.Id ? Find(player.Data.Id) : null;

    internal School? Find(long masterId) => world.Schools.Find(school => school.MasterId == masterId);

    /// <summary>None for the id 0, which stands for no school.</summary>
    internal IEnumerable<Account> MembersOf(long masterId) => masterId == 0 ? [] : accounts.All.Where(account => account.Data.SchoolId == masterId);

    internal bool HasRoom(School school) => MembersOf(school.MasterId).Count() < table.SeatsAt(school.Glory);

    /// <summary>Founds the schools of the tables that the world lacks. Called once, after the neighbours have moved in.</summary>
    internal void Populate()
    {
        foreach (var row in firstSchools.Where(row => Find(row.Master) is null))
        {
            world.Schools.Add(new()
            {
                MasterId = row.Master,
                Name = row.Name,
                Crest = row.CrestElements(),
                MinCandidateLevel = row.MinLevel,
                AutoApprove = row.AutoApprove,
                Glory = row.Glory,
            });
            var members = MembersOf(row.Master).OfType<Neighbour>().ToList();
            var activity = members.Sum(member => member.Row.Activity);
            foreach (var member in members)
                member.Membership = new()
                {
                    Glory = (long)(row.Glory * member.Row.Activity / activity),
                    SeenAt = table.HabitOf(member).LastVisit(member, time.GetUtcNow()),
                };
        }
    }

    /// <summary>Tells all members who are logged in.</summary>
    internal void Tell(long masterId, Action<IClient> news) => news(push.To(MembersOf(masterId).OfType<Player>()));

    internal void AddGlory(Account bringer, long glory)
    {
        if (glory <= 0 || Of(bringer) is not { } school) return;
        var level = table.LevelAt(school.Glory);
        (bringer.Membership.Glory, school.Glory) = (bringer.Membership.Glory + glory, school.Glory + glory);
        if (bringer is Player player) push.To(player).OnUserGloryChanged((ulong)player.Membership.Glory);
        Tell(school.MasterId, client => client.OnMasterSchoolGloryChanged((ulong)school.Glory));
        if (table.LevelAt(school.Glory) is var newLevel && newLevel > level)
            Tell(school.MasterId, client =>
                client.OnMasterSchoolLevelChanged(newLevel, (ulong)table.GloryToNextLevel(school.Glory), table.SeatsAt(school.Glory)));
    }

    /// <param name="language">For the announcement of a neighbour's school. Players word their own.</param>
    internal UserSchool Describe(School school, string language = "") => Describe(school, [.. MembersOf(school.MasterId)], language);

    UserSchool Describe(School school, Account[] members, string language) => new()
    {
        Id = (int)school.MasterId,
        MasterUserId = school.MasterId,
        MasterName = accounts.Find(school.MasterId)?.Data.Name ?? "",
        Name = school.Name,
        Level = table.LevelAt(school.Glory),
        Glory = school.Glory,
        Crest = school.Crest,
        Announcement = texts.Find($"Announcement{school.MasterId}", language) ?? school.Announcement,
        MinCandidateLevel = school.MinCandidateLevel,
        AutoApprove = school.AutoApprove,
        MaxMemberCount = table.SeatsAt(school.Glory),
        MemberCount = members.Length,
        TotalPower = members.Sum(member => member.Data.FullPower),
    };

    internal SchoolMemberItem Describe(Account member) => new()
    {
        UserId = member.Data.Id,
        MasterUserId = member.Data.SchoolId,
        Name = member.Data.Name,
        Power = member.Data.FullPower,
        Glory = member.Membership.Glory,
        Rank = RankOf(member),
        LastAuthorized = member.Membership.SeenAt.UtcDateTime,
        Class1Item = member.Cauldron(),
    };

    int RankOf(Account member) => member.Data.SchoolId == member.Data.Id ? 0 : table.RankAt(member.Membership.Glory);
}
