namespace Server;

/// <summary>
/// What neighbours do by themselves: they bring offerings to their schools, come to the school of a player, and sometimes leave it. After an
/// absence all of it is caught up before the login.
/// </summary>
public sealed class SchoolVisits(
    World world, Schools schools, Memberships memberships, CrestStore crestStore, Neighbours neighbours, SchoolTable table, Push push,
    Random random, TimeProvider time)
    : ILoggingIn, ITimed
{
    /// <summary>A neighbour's school that has no more members than this loses none to a player's.</summary>
    const int KeptMembers = 4;

    const int MaxWaiting = 5;
    const double LeavingChance = 0.12;
    static readonly TimeSpan RoundTime = TimeSpan.FromSeconds(10);

    /// <summary>A longer absence counts as this one.</summary>
    static readonly TimeSpan MaxAbsence = TimeSpan.FromDays(60);

    DateTimeOffset nextRoundAt;

    void ILoggingIn.LoggingIn(Player player) => CatchUp(player);

    /// <summary>One round of offerings serves all who are online.</summary>
    void ITimed.Beat(Player player)
    {
        var now = time.GetUtcNow();
        if (!push.IsOnline(player) || (nextRoundAt > now && !(schools.OwnOf(player)?.NextCallerAt <= now))) return;
        nextRoundAt = now + RoundTime;
        CatchUp(player);
    }

    [Command("applicant ID: a neighbour comes to the player's school")]
    internal string Applicant(Player player)
    {
        var school = schools.Find(player.Data.Id) ?? throw new UsageException($"{player.Data.Name} is no master");
        var caller = Receive(school) ?? throw new UsageException("There is no room, or nobody who fits");
        return $"{caller.Data.Name} {(caller.SchoolId == school.MasterId ? "has joined" : "waits for an answer")}";
    }

    void CatchUp(Player player)
    {
        var now = time.GetUtcNow();
        if (schools.OwnOf(player) is { } own && !crestStore.IsDesigning(player))
        {
            if (own.NextCallerAt < now - MaxAbsence) own.NextCallerAt = now - MaxAbsence;
            while (own.NextCallerAt is { } date && date <= now)
            {
                BringOfferings(date);
                Call(own, date);
            }
        }
        BringOfferings(now);
    }

    void BringOfferings(DateTimeOffset until)
    {
        foreach (var neighbour in neighbours.All)
        {
            if (neighbour.SchoolId == 0) continue;
            var habit = table.HabitOf(neighbour);
            if (habit.VisitsBetween(neighbour, neighbour.Membership.SeenAt, until) is not (> 0 and var visits)) continue;
            if (world.Player(neighbour.SchoolId) is { } master && crestStore.IsDesigning(master)) continue;
            neighbour.Membership.SeenAt = habit.LastVisit(neighbour, until);
            schools.AddGlory(neighbour, visits * table.GloryOf(habit.Offering));
        }
    }

    void Call(School school, DateTimeOffset date)
    {
        var minutes = table.CallerAfterMinutes;
        var isRegular = ++school.Callers >= minutes.Length;
        school.NextCallerAt = date.AddMinutes(minutes[Math.Min(school.Callers, minutes.Length - 1)] * (0.8 + 0.4 * random.NextDouble()));

        if (isRegular && random.NextDouble() < LeavingChance && AnyMember(school) is { } leaver) memberships.Leave(leaver);
        else if (Receive(school) is { } caller && caller.SchoolId == school.MasterId) caller.Membership.SeenAt = date;
    }

    /// <summary>A neighbour joins or applies. Null if there is no room, or nobody who fits.</summary>
    Neighbour? Receive(School school)
    {
        if (!schools.HasRoom(school) || (!school.AutoApprove && school.Applicants.Count >= MaxWaiting)) return null;
        var applicants = memberships.Applicants();
        var sparing = neighbours.All.Select(neighbour => neighbour.SchoolId).Distinct().Where(id => CanSpareOne(id, applicants)).ToHashSet();
        var candidates = neighbours.All.Where(neighbour => sparing.Contains(neighbour.SchoolId) && MayCome(neighbour, school)).ToList();
        var free = candidates.FindAll(neighbour => neighbour.SchoolId == 0);
        if (free.Count > 0) candidates = free;
        if (candidates.Count == 0) return null;
        var caller = candidates[random.Next(candidates.Count)];
        if (school.AutoApprove) memberships.Join(caller, school);
        else memberships.Apply(caller, school);
        return caller;
    }

    bool MayCome(Neighbour neighbour, School school) =>
        neighbour.SchoolId != school.MasterId && neighbour.SchoolId != neighbour.Id && neighbour.Data.Level >= school.MinCandidateLevel
        && !school.Applicants.Exists(applicant => applicant.Id == neighbour.Id)
        && !school.StayingAway.Exists(other => other.Id == neighbour.Id && other.Until > time.GetUtcNow());

    /// <summary>True for the id 0, which stands for no school. Counts those who have applied elsewhere as gone.</summary>
    bool CanSpareOne(long masterId, HashSet<long> applicants) => masterId == 0
        || (world.Player(masterId) is null && schools.MembersOf(masterId).Count(member => !applicants.Contains(member.Data.Id)) > KeptMembers);

    Neighbour? AnyMember(School school) =>
        schools.MembersOf(school.MasterId).OfType<Neighbour>().ToList() is { Count: > 0 } members ? members[random.Next(members.Count)] : null;
}
