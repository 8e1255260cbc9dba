namespace Tests;

public sealed class MembershipTests : SchoolTest
{
    [Fact]
    public void An_open_school_takes_a_player_at_once_who_may_leave_again()
    {
        var before = game.Wait(hub.GetSchoolData(OpenSchool));
        Assert.True(game.Wait(hub.JoinSchool(OpenSchool)));
        var after = game.Wait(hub.GetSchoolData(OpenSchool));
        Assert.Equal(before.MemberCount + 1, after.MemberCount);
        Assert.True(after.TotalPower > before.TotalPower);
        Refuses(ServerError.P_UserIsAlreadyInSchoolLK, hub.JoinSchool(201));
        Refuses(ServerError.P_UserIsAlreadyInSchoolLK, hub.CreateSchool(Wanted()));
        Refuses(ServerError.P_UnknownSchoolMemberLK, hub.ExpelFromSchool(OpenSchool));
        Refuses(ServerError.P_NoSchoolLK, hub.DeleteSchool());
        Refuses(ServerError.P_NoSchoolLK, hub.UpdateSchool(after));

        Assert.True(game.Wait(hub.LeaveSchool()));
        Assert.Equal([$"{me} joined {OpenSchool}", $"{me} left {OpenSchool}"], heard);
        Assert.Equal(before.MemberCount, game.Wait(hub.GetSchoolMembers(OpenSchool)).Length);
        Assert.Equal("The Crooked Handle", game.Wait(hub.GetSchoolData(OpenSchool)).Name);
    }

    [Fact]
    public void An_invented_master_accepts_after_a_while_even_across_a_restart()
    {
        Assert.True(game.Wait(hub.JoinSchool(ClosedSchool)));
        Assert.True(game.Wait(hub.JoinSchool(222)));
        Refuses(ServerError.P_SchoolApplicationAlreadySentLK, hub.JoinSchool(ClosedSchool));
        server.LetPass(seconds: 19);
        Assert.Equal(0, SchoolOf(me));
        StayAway(seconds: 0);
        Assert.Equal([$"{me} applied to {ClosedSchool}", $"{me} applied to 222"], heard[2..4]);
        server.LetPass(seconds: 2);
        Assert.Equal(ClosedSchool, SchoolOf(me));
        Assert.All(Ask(world => world.Schools), school => Assert.Empty(school.Applicants));
    }

    [Fact]
    public void A_school_without_a_free_seat_takes_nobody_and_drops_who_is_waiting()
    {
        Assert.True(game.Wait(hub.JoinSchool(ClosedSchool)));
        server.Change(world =>
        {
            world.Schools.ForEach(school => school.Glory = 0);
            foreach (var one in world.Neighbourhood.Neighbours.Take(30).Where(one => one.SchoolId != one.Id)) one.SchoolId = ClosedSchool;
        });
        server.LetPass(seconds: 21);
        game.WaitUntil(() => heard.Contains($"{me} no longer applies to {ClosedSchool}"));
        Refuses(ServerError.P_SchoolOutOfRoomLK, hub.JoinSchool(ClosedSchool));
    }

    [Fact]
    public void A_beginner_is_told_that_it_is_too_early()
    {
        var beginner = game.ConnectAnother();
        game.RegisterGuest(beginner);
        Assert.False(game.Wait(beginner.IsSchoolMembershipAvailable()));
        Assert.False(game.Wait(beginner.JoinSchool(OpenSchool)));
    }

    [Fact]
    public void A_master_accepts_declines_and_expels_and_all_concerned_hear_it()
    {
        Found();
        var ((pupil, pupilId), (stranger, strangerId)) = (Newcomer(), Newcomer());
        Assert.True(game.Wait(stranger.JoinSchool(ClosedSchool)));
        foreach (var other in new[] { pupil, stranger }) Assert.True(game.Wait(other.JoinSchool(me)));
        ForgetHeard();

        Assert.True(game.Wait(hub.AcceptSchoolApplication(pupilId)));
        Assert.True(game.Wait(hub.DeclineSchoolApplication(strangerId)));
        Refuses(ServerError.P_UnknownSchoolApplicationLK, hub.AcceptSchoolApplication(strangerId));
        Refuses(ServerError.P_UnknownSchoolMemberLK, pupil.ExpelFromSchool(me));
        Refuses(ServerError.P_MasterCantLeaveSchoolLK, hub.LeaveSchool());
        Refuses(ServerError.P_SchoolNotEmptyLK, hub.DeleteSchool());
        Assert.Equal([0, 3], game.Wait(hub.GetSchoolMembers(me)).Select(member => member.Rank).Order());

        Assert.True(game.Wait(hub.ExpelFromSchool(pupilId)));
        Assert.True(game.Wait(hub.DeleteSchool()));
        Assert.Equal(
            [$"{pupilId} joined {me}", $"{strangerId} no longer applies to {me}", $"{pupilId} was expelled", $"{me} was deleted"], heard);
        Assert.Equal((0, 0), (SchoolOf(pupilId), SchoolOf(me)));
    }

    [Fact]
    public void Whom_the_master_has_sent_away_comes_back_only_with_the_masters_consent()
    {
        Found(autoApprove: true);
        var (pupil, pupilId) = Newcomer();
        game.Wait(pupil.JoinSchool(me));
        game.Wait(hub.ExpelFromSchool(pupilId));
        game.Wait(pupil.JoinSchool(me));
        Assert.Equal(0, SchoolOf(pupilId));

        game.Wait(hub.DeclineSchoolApplication(pupilId));
        var tooSoon = pupil.JoinSchool(me);
        game.WaitUntil(() => tooSoon.IsCompleted);
        Assert.Contains(Server.Refusal.ApplicationDeclined, tooSoon.Exception?.InnerException?.Message);

        server.LetPass(Day);
        game.Wait(pupil.JoinSchool(me));
        game.Wait(hub.AcceptSchoolApplication(pupilId));
        Refuses(ServerError.P_SchoolLeavingCooldownNotExpiredLK, pupil.LeaveSchool());
        server.LetPass(10);
        game.Wait(pupil.LeaveSchool());
        game.Wait(pupil.JoinSchool(me));
        Assert.Equal(me, SchoolOf(pupilId));
    }

    [Fact]
    public void Who_has_left_by_himself_in_an_older_world_comes_back_at_once()
    {
        Found(autoApprove: true);
        var (pupil, pupilId) = Newcomer();
        server.Change(world => world.Schools.Find(school => school.MasterId == me)!.StayingAway.Add(new(pupilId, server.Now.AddDays(6))));
        game.Wait(pupil.JoinSchool(me));
        Assert.Equal(me, SchoolOf(pupilId));
    }

    [Fact]
    public void Only_a_school_hears_its_chat_and_its_neighbours_answer()
    {
        Refuses(ServerError.P_NoSchoolLK, hub.SendMessageToSchoolChat("Hello?"));
        var (stranger, _) = Newcomer();
        var (here, there) = (new List<SchoolChatMessage>(), 0);
        hub.EvtOnUserPostedMessageToSchoolChat += here.Add;
        stranger.EvtOnUserPostedMessageToSchoolChat += _ => there++;
        game.Wait(hub.JoinSchool(OpenSchool));
        game.Wait(stranger.JoinSchool(215));
        game.Wait(hub.SendMessageToSchoolChat("Soup?"));
        server.LetPass(seconds: 10);
        game.WaitUntil(() => here.Count == 2);

        Assert.Equal((me, "Soup?"), (here[0].UserId, here[0].MessageText));
        Assert.Equal(OpenSchool, SchoolOf(here[1].UserId));
        Assert.Equivalent(here, game.Wait(hub.GetLastSchoolChatMessages()));
        Assert.Empty(game.Wait(stranger.GetLastSchoolChatMessages()));
        Assert.Equal(0, there);
        game.Wait(hub.LeaveSchool());
        Assert.Empty(game.Wait(hub.GetLastSchoolChatMessages()));
    }
}
