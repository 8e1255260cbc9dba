namespace Server;

/// <summary>Founds, changes and deletes the players' schools. Of a school that the game sends only the five editable values count.</summary>
public sealed class Founding(
    World world, Schools schools, Memberships memberships, CrestStore crestStore, SchoolTable table, FeeTable fees, LevelTable levels,
    Purse purse, Push push, TimeProvider time)
    : IRules
{
    public MultiCurrency GetSchoolCreationPrice() => fees.SchoolCreation.After(0);

    public MultiCurrency GetRenameSchoolPrice() => fees.SchoolRename.After(0);

    /// <summary>Never refuses, because it only asks: what the school may not have costs nothing.</summary>
    public MultiCurrency GetUpdateSchoolPrice(Player player, UserSchool userSchoolData)
    {
        try { return schools.Find(player.Data.Id) is { } school ? PriceOfChange(player, school, userSchoolData) : new(); }
        catch (Refusal) { return new(); }
    }

    public bool CreateSchool(Player player, UserSchool school)
    {
        if (player.Data.SchoolId != 0) throw new Refusal(ServerError.P_UserIsAlreadyInSchoolLK);
        if (!schools.IsSchoolMembershipAvailable(player)) throw new Refusal(ServerError.P_InvalidSchoolLevelLK);
        Check(player, school);
        purse.Pay(player, GetSchoolCreationPrice() + crestStore.PriceOf(player, school.Crest));

        foreach (var other in world.Schools) memberships.EndApplication(player, other);
        var founded = new School { MasterId = player.Data.Id };
        Copy(school, founded);
        founded.NextCallerAt = time.GetUtcNow().AddMinutes(table.CallerAfterMinutes[0]);
        crestStore.StopDesigning(player);
        world.Schools.Add(founded);
        memberships.Enter(player, founded);
        push.To(player).OnSchoolCreate(schools.Describe(founded));
        return true;
    }

    public bool UpdateSchool(Player player, UserSchool school)
    {
        var own = OwnSchool(player);
        Check(player, school);
        purse.Pay(player, PriceOfChange(player, own, school));

        Copy(school, own);
        crestStore.StopDesigning(player);
        var changed = schools.Describe(own);
        schools.Tell(own.MasterId, client => client.OnSchoolChanged(changed));
        return true;
    }

    public bool DeleteSchool(Player player)
    {
        var own = OwnSchool(player);
        if (schools.MembersOf(own.MasterId).Any(member => member != player)) throw new Refusal(ServerError.P_SchoolNotEmptyLK);
        foreach (var applicant in own.Applicants.ToArray())
            if (world.Player(applicant.Id) is { } waiting) memberships.EndApplication(waiting, own);
        world.Schools.Remove(own);
        (player.Data.SchoolId, player.Membership) = (0, new() { SeenAt = player.Membership.SeenAt });
        push.To(player).OnSchoolDelete(own.MasterId);
        return true;
    }

    School OwnSchool(Player player) => schools.Find(player.Data.Id) ?? throw new Refusal(ServerError.P_NoSchoolLK);

    MultiCurrency PriceOfChange(Player player, School own, UserSchool wanted) =>
        crestStore.PriceOf(player, wanted.Crest) + (WrittenText.Clean(wanted.Name) == WrittenText.Clean(own.Name) ? new() : GetRenameSchoolPrice());

    void Check(Player master, UserSchool wanted)
    {
        if (!Credentials.IsName(wanted.Name)) throw new Refusal(ServerError.P_SchoolNameEmptyLK);
        if (world.Schools.Exists(school => school.MasterId != master.Data.Id && WrittenText.LooksLike(school.Name, wanted.Name)))
            throw new Refusal(ServerError.P_SchoolNameExistsLK);
        if (wanted.Announcement.Length > UserSchool.MaxAnnouncementLength) throw new Refusal(Refusal.LongAnnouncement);
        if (wanted.MinCandidateLevel < 1 || wanted.MinCandidateLevel > levels.Count) throw new Refusal(ServerError.P_InvalidSchoolLevelLK);
    }

    static void Copy(UserSchool from, School to) => (to.Name, to.Announcement, to.Crest, to.MinCandidateLevel, to.AutoApprove) =
        (WrittenText.Clean(from.Name), WrittenText.Clean(from.Announcement), from.Crest, from.MinCandidateLevel, from.AutoApprove);
}
