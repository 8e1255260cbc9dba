using Server;

namespace Tests;

public sealed class SchoolTests : ServerTest
{
    const long OpenSchool = 230, ClosedSchool = 209;

    readonly List<string> heard = [];
    readonly long me;

    public SchoolTests()
    {
        game.RegisterGuest(hub);
        me = game.Wait(hub.WhoAmI());
        server.Do("level me 2");
        server.Do("give me 5000 100 0");
        hub.EvtOnSchoolMemberJoin += member => heard.Add($"{member.UserId} joined");
        hub.EvtOnSchoolMemberLeave += member => heard.Add($"{member.UserId} left");
        hub.EvtOnSchoolMemberExpel += member => heard.Add($"{member.UserId} was expelled");
        hub.EvtOnSchoolApplication += application => heard.Add($"{application.UserId} applied to {application.MasterUserId}");
        hub.EvtOnSchoolApplicationRemove += application => heard.Add($"{application.UserId} no longer applies to {application.MasterUserId}");
        hub.EvtOnSchoolCreate += school => heard.Add($"{school.Name} was founded");
        hub.EvtOnSchoolDelete += id => heard.Add($"{id} was deleted");
    }

    [Fact]
    public void A_player_joins_an_open_school_at_once_and_leaves_it()
    {
        var before = game.Wait(hub.GetSchoolData(OpenSchool));
        Assert.True(game.Wait(hub.JoinSchool(OpenSchool)));
        var after = game.Wait(hub.GetSchoolData(OpenSchool));
        Assert.Equal(before.MemberCount + 1, after.MemberCount);
        Assert.True(after.TotalPower > before.TotalPower);
        Refuses(ServerError.P_UserIsAlreadyInSchoolLK, hub.JoinSchool(201));

        Assert.True(game.Wait(hub.LeaveSchool()));
        Assert.Equal([$"{me} joined", $"{me} left"], heard);
        Assert.DoesNotContain(game.Wait(hub.GetSchoolMembers(OpenSchool)), member => member.UserId == me);
    }

    [Fact]
    public void An_invented_master_accepts_after_a_while_even_across_a_restart()
    {
        Assert.True(game.Wait(hub.JoinSchool(ClosedSchool)));
        Refuses(ServerError.P_SchoolApplicationAlreadySentLK, hub.JoinSchool(ClosedSchool));
        server.LetPass(seconds: 19);
        Assert.Equal(0, SchoolOf(me));
        server.Restart();
        server.LetPass(seconds: 2);
        Assert.Equal(ClosedSchool, SchoolOf(me));
    }

    [Fact]
    public void A_player_founds_a_school_and_deletes_it()
    {
        var wanted = new UserSchool { Name = "Soup", Crest = game.Wait(hub.GetDefaultSchoolCrest()), MinCandidateLevel = 1, Glory = 9999 };
        Assert.True(game.Wait(hub.CreateSchool(wanted)));
        var mine = game.Wait(hub.GetSchoolData(me));
        Assert.Equal(("Soup", 1, 0L, 1, 10), (mine.Name, mine.Level, mine.Glory, mine.MemberCount, mine.MaxMemberCount));
        Assert.Equal(0, Assert.Single(game.Wait(hub.GetSchoolMembers(me))).Rank);
        Refuses(ServerError.P_MasterCantLeaveSchoolLK, hub.LeaveSchool());

        Assert.True(game.Wait(hub.DeleteSchool()));
        Assert.Equal(["Soup was founded", $"{me} was deleted"], heard);
        Assert.Equal(0, SchoolOf(me));
    }

    long SchoolOf(long id)
    {
        var school = -1L;
        server.Change(world => school = world.Player(id)!.Data.SchoolId);
        return school;
    }
}
