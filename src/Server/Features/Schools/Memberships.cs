namespace Server;

/// <summary>Lets accounts join and leave schools, and answers applications.</summary>
public sealed class Memberships(World world, Schools schools, Accounts accounts, Push push, TimeProvider time)
    : ILoggingIn, IGreeting, ITimed
{
    /// <summary>How long an invented master takes to accept.</summary>
    static readonly TimeSpan AnswerTime = TimeSpan.FromSeconds(20);

    /// <summary>How long after a player has joined a neighbour speaks up in the school's chat.</summary>
    static readonly TimeSpan GreetingTime = TimeSpan.FromSeconds(30);

    /// <summary>
    /// How long neighbours stay away after they have left, or were declined or expelled. For so long, even an open school takes players whom
    /// the master has sent away only with the master's consent.
    /// </summary>
    static readonly TimeSpan AbsenceTime = TimeSpan.FromDays(7);

    /// <summary>How long a declined player has to wait before applying again.</summary>
    static readonly TimeSpan DeclinedTime = TimeSpan.FromDays(1);

    /// <summary>Who joined and left a player's school without a pause would flood its master with news, and could not be expelled.</summary>
    static readonly TimeSpan ShortestStay = TimeSpan.FromSeconds(10);

    /// <summary>More would make the master's login too long, and nobody reads them. Each of them needs an answer first.</summary>
    const int MaxApplicants = 50;

    void ILoggingIn.LoggingIn(Player player) => player.Membership.SeenAt = time.GetUtcNow();

    Greeting IGreeting.Order => Greeting.School;

    /// <summary>The applications to the player's school, and the player's own.</summary>
    void IGreeting.Greet(Player player, IClient client)
    {
        foreach (var school in world.Schools)
            foreach (var applicant in school.Applicants.Where(applicant => school.MasterId == player.Data.Id || applicant.Id == player.Data.Id))
                if (accounts.Find(applicant.Id) is { } account) client.OnSchoolApplication(Describe(account, school));
    }

    void ITimed.Beat(Player player)
    {
        if (player.Data.SchoolId != 0) return;
        foreach (var school in world.Schools)
            if (school.Applicants.Count > 0 && school.Applicants.Find(applicant => applicant.Id == player.Data.Id) is { } applicant
                && applicant.AppliedAt + AnswerTime <= time.GetUtcNow() && world.Player(school.MasterId) is null)
            {
                if (schools.HasRoom(school)) Join(player, school);
                else EndApplication(player, school);
                return;
            }
    }

    /// <summary>Returns false if the player's level is too low, which the push explains.</summary>
    public bool JoinSchool(Player player, long masterUserId)
    {
        if (player.Data.SchoolId != 0) throw new Refusal(ServerError.P_UserIsAlreadyInSchoolLK);
        var school = schools.Find(masterUserId) ?? throw new Refusal(ServerError.P_NoSchoolLK);
        if (!schools.IsSchoolMembershipAvailable(player) || player.Data.Level < school.MinCandidateLevel)
        {
            push.To(player).OnApplicantBelowRequirements();
            return false;
        }
        if (school.Applicants.Exists(applicant => applicant.Id == player.Data.Id)) throw new Refusal(ServerError.P_SchoolApplicationAlreadySentLK);
        var sentAway = school.StayingAway.Find(
            other => other.Id == player.Data.Id && other.Until > time.GetUtcNow() && other.MayApplyAt is not null);
        if (sentAway?.MayApplyAt > time.GetUtcNow()) throw new Refusal(Refusal.ApplicationDeclined);
        var needsAnswer = !school.AutoApprove || sentAway is not null;
        if (!schools.HasRoom(school) || (needsAnswer && school.Applicants.Count >= MaxApplicants)) throw new Refusal(ServerError.P_SchoolOutOfRoomLK);
        if (!needsAnswer) Join(player, school);
        else Apply(player, school);
        return true;
    }

    public bool LeaveSchool(Player player)
    {
        if (player.Data.SchoolId == 0) throw new Refusal(ServerError.P_NoSchoolLK);
        if (player.Data.SchoolId == player.Data.Id) throw new Refusal(ServerError.P_MasterCantLeaveSchoolLK);
        if (time.GetUtcNow() - player.Membership.JoinedAt < ShortestStay && world.Player(player.Data.SchoolId) is not null)
            throw new Refusal(ServerError.P_SchoolLeavingCooldownNotExpiredLK);
        Leave(player);
        return true;
    }

    public bool ExpelFromSchool(Player player, long userId)
    {
        var member = schools.MembersOf(player.Data.Id).FirstOrDefault(member => member.Data.Id == userId && member != player)
            ?? throw new Refusal(ServerError.P_UnknownSchoolMemberLK);
        Dismiss(member);
        return true;
    }

    public bool AcceptSchoolApplication(Player player, long userId)
    {
        var (school, applicant) = FindApplicant(player, userId);
        if (!schools.HasRoom(school)) throw new Refusal(ServerError.P_SchoolOutOfRoomLK);
        Join(applicant, school);
        return true;
    }

    public bool DeclineSchoolApplication(Player player, long userId)
    {
        var (school, applicant) = FindApplicant(player, userId);
        StayAway(applicant, school, mayApplyAt: time.GetUtcNow() + DeclinedTime);
        EndApplication(applicant, school);
        return true;
    }

    public SchoolApplication[] GetSchoolApplications(Player player, int pageSize, int pageNum)
    {
        if (schools.Find(player.Data.Id) is not { } school || pageSize <= 0 || pageNum < 0) return [];
        return
        [
            .. school.Applicants.Select(applicant => accounts.Find(applicant.Id)).OfType<Account>()
                .Chunk(pageSize).ElementAtOrDefault(pageNum)?.Select(account => Describe(account, school)) ?? []
        ];
    }

    [Command("expel ID: the player is expelled from the school")]
    internal string Expel(Player player)
    {
        if (player.Data.SchoolId == 0 || player.Data.SchoolId == player.Data.Id) throw new UsageException($"{player.Data.Name} is no pupil");
        Dismiss(player);
        return $"{player.Data.Name} is in no school any more";
    }

    /// <summary>The ids of all who have applied to any school.</summary>
    internal HashSet<long> Applicants() => [.. world.Schools.SelectMany(school => school.Applicants).Select(applicant => applicant.Id)];

    internal void Apply(Account account, School school)
    {
        school.Applicants.Add(new(account.Data.Id, time.GetUtcNow()));
        var application = Describe(account, school);
        TellBoth(account, school, client => client.OnSchoolApplication(application));
    }

    /// <summary>For an application that was declined, withdrawn or left without a seat.</summary>
    internal void EndApplication(Account account, School school)
    {
        if (school.Applicants.RemoveAll(applicant => applicant.Id == account.Data.Id) == 0) return;
        var application = Describe(account, school);
        TellBoth(account, school, client => client.OnSchoolApplicationRemove(application));
    }

    /// <summary>A neighbour leaves the old school first. The newcomer's applications end; the game drops those to this school by itself.</summary>
    internal void Join(Account account, School school)
    {
        if (account.Data.SchoolId != 0) Leave(account);
        school.Applicants.RemoveAll(applicant => applicant.Id == account.Data.Id);
        school.StayingAway.RemoveAll(other => other.Id == account.Data.Id);
        foreach (var other in world.Schools) EndApplication(account, other);
        Enter(account, school);
        var member = schools.Describe(account);
        schools.Tell(school.MasterId, client => client.OnSchoolMemberJoin(member));
    }

    internal void Enter(Account account, School school)
    {
        if (account is Player) school.NeighboursTalkAt = time.GetUtcNow() + GreetingTime;
        account.Data.SchoolId = school.MasterId;
        account.Membership = new() { SeenAt = time.GetUtcNow(), JoinedAt = time.GetUtcNow() };
    }

    /// <summary>Players may come back whenever they like.</summary>
    internal void Leave(Account account) =>
        Remove(account, staysAway: account is Neighbour, (client, member) => client.OnSchoolMemberLeave(member));

    void Dismiss(Account account) => Remove(account, staysAway: true, (client, member) => client.OnSchoolMemberExpel(member));

    /// <summary>Also tells the one who goes.</summary>
    void Remove(Account account, bool staysAway, Action<IClient, SchoolMemberItem> news)
    {
        var (masterId, member) = (account.Data.SchoolId, schools.Describe(account));
        if (staysAway && schools.Of(account) is { } school) StayAway(account, school, mayApplyAt: time.GetUtcNow());
        account.Data.SchoolId = 0;
        account.Membership = new() { SeenAt = account.Membership.SeenAt };
        schools.Tell(masterId, client => news(client, member));
        if (account is Player player) news(push.To(player), member);
    }

    void StayAway(Account account, School school, DateTimeOffset mayApplyAt)
    {
        school.StayingAway.RemoveAll(other => other.Id == account.Data.Id || other.Until <= time.GetUtcNow());
        school.StayingAway.Add(new(account.Data.Id, time.GetUtcNow() + AbsenceTime, mayApplyAt));
    }

    (School, Account) FindApplicant(Player master, long userId) =>
        schools.Find(master.Data.Id) is { } school && school.Applicants.Exists(applicant => applicant.Id == userId)
            && accounts.Find(userId) is { } applicant
            ? (school, applicant)
            : throw new Refusal(ServerError.P_UnknownSchoolApplicationLK);

    /// <summary>Tells the master and the applicant, if they are players.</summary>
    void TellBoth(Account applicant, School school, Action<IClient> news)
    {
        if (world.Player(school.MasterId) is { } master) news(push.To(master));
        if (applicant is Player player) news(push.To(player));
    }

    static SchoolApplication Describe(Account account, School school) => new()
    {
        MasterUserId = school.MasterId,
        UserId = account.Data.Id,
        Name = account.Data.Name,
        Power = account.Data.FullPower,
        Level = (byte)account.Data.Level,
        Class1Item = account.Cauldron(),
    };
}
