using Server;

namespace Tests;

public sealed class OfferingTests : SchoolTest
{
    const byte Candle = 2;

    [Fact]
    public void One_offering_a_day_brings_glory_and_a_change_of_school_brings_no_second()
    {
        Refuses(ServerError.P_NoSchoolLK, hub.AcceptEdification(Candle));
        game.Wait(hub.JoinSchool(OpenSchool));
        Refuses(ServerError.P_InvalidEdificationParameterLK, hub.AcceptEdification(9));
        var (coins, before) = (Coins, game.Wait(hub.GetSchoolData(OpenSchool)).Glory);
        ForgetHeard();
        Assert.True(game.Wait(hub.AcceptEdification(Candle)));
        Assert.Equal((coins - 40, before + 15), (Coins, game.Wait(hub.GetSchoolData(OpenSchool)).Glory));
        Assert.Equal(["plinth ready in 12 h", "glory", "days: 15"], heard);

        game.Wait(hub.LeaveSchool());
        game.Wait(hub.JoinSchool(215));
        var second = hub.AcceptEdification(Candle);
        game.WaitUntil(() => second.IsCompleted);
        Assert.Contains(Refusal.PlinthNotReady, second.Exception?.InnerException?.Message);
        Assert.Equal(0, game.Wait(hub.GetSchoolMembers(215)).Single(member => member.UserId == me).Glory);
    }

    [Fact]
    public void The_plinth_is_ready_at_midnight_and_every_login_tells_so()
    {
        Found();
        Assert.True(game.Wait(hub.AcceptEdification(Candle)));
        server.Do("plinth me");
        Assert.True(game.Wait(hub.AcceptEdification(Candle)));
        ForgetHeard();
        server.LetPass(12 * Hour - 1);
        game.Wait(hub.WhoAmI());
        Assert.DoesNotContain("plinth ready", heard);
        server.LetPass(2);
        game.WaitUntil(() => heard.Contains("plinth ready"));
        Assert.True(game.Wait(hub.AcceptEdification(Candle)));

        ForgetHeard();
        StayAway(Hour / 2);
        Assert.Equal(["plinth ready in 23 h", "days: 30, 15"], heard[^2..]);
        ForgetHeard();
        StayAway(30 * Day);
        Assert.Equal(["plinth ready", "days: "], heard[^2..]);
    }

    [Fact]
    public void Glory_raises_ranks_levels_and_seats()
    {
        var level = (0, 0ul, 0);
        hub.EvtOnMasterSchoolLevelChanged += (newLevel, gloryToNextLevel, seats) => level = (newLevel, gloryToNextLevel, seats);
        game.Wait(hub.JoinSchool(OpenSchool)); // has 400 glory
        Assert.Equal(3, RankOfMe());
        server.Do("glory me 100");
        Assert.Equal(2, RankOfMe());
        server.Do("glory me 400");
        Assert.Equal(1, RankOfMe());
        Assert.Equal((3, 600ul, 15), level);

        int RankOfMe() => game.Wait(hub.GetSchoolMembers(OpenSchool)).Single(member => member.UserId == me).Rank;
    }
}
