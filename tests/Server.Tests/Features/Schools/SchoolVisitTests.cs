using Server;

namespace Tests;

public sealed class SchoolVisitTests : SchoolTest
{
    [Fact]
    public void Neighbours_soon_come_to_a_new_school_and_keep_still_while_the_master_designs_a_crest()
    {
        Found();
        LetPass(3);
        Assert.Equal(1, Applicants());
        game.Wait(hub.GetStoreCrestElements());
        ForgetHeard();
        server.LetPass(5 * 60 - 20);
        server.LetPass(10);
        game.Wait(hub.WhoAmI());
        Assert.Empty(heard);
        LetPass(60);
        Assert.Equal(3, Applicants());
        server.LetPass(4 * Day);
        LetPass(1);
        Assert.Equal(5, Applicants());
        Assert.Equal(1, Mine.MemberCount);

        var declined = game.Wait(hub.GetSchoolApplications(10, 0))[0].UserId;
        Assert.True(game.Wait(hub.DeclineSchoolApplication(declined)));
        for (var i = 0; i < 60; i++) server.Do("applicant me");
        Assert.DoesNotContain(game.Wait(hub.GetSchoolApplications(10, 0)), application => application.UserId == declined);
    }

    [Fact]
    public void Two_weeks_away_are_caught_up_before_the_login()
    {
        Found(autoApprove: true);
        server.Do("glory me 100");
        ForgetHeard();
        StayAway(14 * Day);

        Assert.Equal(["plinth ready", "days: 100"], heard);
        Assert.InRange(Mine.Level, 4, 6);
        var members = game.Wait(hub.GetSchoolMembers(me)).Where(member => member.UserId != me).ToList();
        Assert.InRange(members.Count, 10, Mine.MaxMemberCount - 1);
        Assert.True(Mine.Glory >= 100 + members.Sum(member => member.Glory)); // some have left again
        Assert.Contains(members, member => member.LastAuthorized > server.Now.UtcDateTime.AddDays(-1));
        Assert.All(game.Wait(hub.GetSchoolList()), school => Assert.InRange(school.MemberCount, 4, school.MaxMemberCount));
        Assert.All(Ask(world => world.Schools), school => Assert.Equal(school.MasterId, SchoolOf(school.MasterId)));
    }

    [Fact]
    public void Only_neighbours_of_the_wanted_level_come()
    {
        var wanted = Wanted(autoApprove: true);
        wanted.MinCandidateLevel = 8;
        Assert.True(game.Wait(hub.CreateSchool(wanted)));
        for (var i = 0; i < 5; i++) Assert.Contains("has joined", server.Do("applicant me"));
        Assert.All(Ask(_ => server.Service<Schools>().MembersOf(me).OfType<Neighbour>().ToList()),
            pupil => Assert.InRange(pupil.Data.Level, 8u, 10u));
    }

    [Fact]
    public void Schools_keep_four_members_also_when_several_apply_elsewhere_at_once()
    {
        Found();
        server.Do("glory me 99999");
        for (var round = 0; round < 10; round++)
        {
            for (var i = 0; i < 5; i++) server.Do("applicant me");
            foreach (var applicant in game.Wait(hub.GetSchoolApplications(5, 0)))
                if (Mine.MemberCount < Mine.MaxMemberCount) game.Wait(hub.AcceptSchoolApplication(applicant.UserId));
        }
        Assert.All(game.Wait(hub.GetSchoolList()), school => Assert.True(school.MemberCount >= 4, $"{school.Name} has {school.MemberCount} members"));
    }

    /// <summary>Lets minutes pass and the rounds of the neighbours with them.</summary>
    void LetPass(int minutes)
    {
        for (var i = 0; i < minutes; i++) server.LetPass(60);
        game.Wait(hub.WhoAmI());
    }

    int Applicants() => game.Wait(hub.GetSchoolApplications(10, 0)).Length;
}
