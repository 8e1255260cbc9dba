using Server;

namespace Tests;

/// <summary>The errand board from the server's side: what is said, and in which order.</summary>
public sealed class ErrandTests : ServerTest
{
    readonly List<string> heard = [];
    UserMission[] board = [];

    public ErrandTests()
    {
        hub.EvtOnMissionsAvailable += missions =>
        {
            board = missions;
            heard.Add("board");
        };
        hub.EvtOnMissionCreated += _ => heard.Add("new");
        hub.EvtOnMissionAccepted += mission => heard.Add($"begun {mission.Duration == mission.FullDuration}");
        hub.EvtOnMissionAccomplished += mission => heard.Add($"done {mission.Duration}");
        hub.EvtOnMissionRewarded += _ => heard.Add("paid");
        hub.EvtOnMissionRefreshCooldown += seconds => heard.Add($"wait {seconds}");
        hub.EvtOnMoneyBalanceChanged += balance => heard.Add($"{balance.Ingame} coins");
        hub.EvtOnMaterialsChanged += materials => heard.Add($"{materials.Sum(material => (long)material.Amount)} materials");
    }

    [Fact]
    public void An_errand_runs_by_itself_also_without_a_server_and_pays_once()
    {
        var isBack = false;
        hub.Reconnected += () => isBack = true;
        var (login, key) = game.RegisterGuest(hub);
        Assert.Equal(["4 materials", "board", "wait 0"], heard);
        var errand = board[0];
        Assert.Equal(4, board.DistinctBy(mission => mission.Name).Count());
        heard.Clear();

        Refuses(ServerError.P_MissionNotAccomplishedLK, hub.ClaimMissionReward(errand.Id));
        game.Wait(hub.AcceptMission(errand.Id));
        Refuses(ServerError.P_MissionAlreadyAcceptedLK, hub.AcceptMission(errand.Id));
        Refuses(ServerError.P_MissionNotAccomplishedLK, hub.ClaimMissionReward(errand.Id));
        Refuses(ServerError.P_MissionNotFoundLK, hub.AcceptMission(7));

        server.Restart();
        server.LetPass(errand.FullDuration);
        game.WaitUntil(() => isBack);
        game.Wait(hub.AuthorizeKey(login, "device", key));
        game.WaitUntil(() => Array.Exists(board, mission => mission.Status == MissionStatus.Accomplished) || heard.Contains("done 0"));
        heard.Clear();

        game.Wait(hub.ClaimMissionReward(errand.Id));
        Refuses(ServerError.P_MissionNotFoundLK, hub.ClaimMissionReward(errand.Id));
        Assert.Equal(["paid", $"{40 + errand.Reward.Ingame} coins", $"{4 + errand.Material!.Amount} materials"], heard);

        server.LetPass(120);
        game.WaitUntil(() => heard.Contains("new"));
    }

    [Fact]
    public void What_nobody_has_begun_can_be_exchanged_now_and_then_or_for_a_video()
    {
        game.RegisterGuest(hub);
        server.Change(world => world.Players[0].Data.Level = 10);
        game.Wait(hub.AcceptMission(board[0].Id));
        var (running, offered) = (board[0].Id, board.Skip(1).Select(mission => mission.Name).ToList());
        heard.Clear();

        game.Wait(hub.RefreshUnacceptedMissions());
        game.Wait(hub.RefreshUnacceptedMissions()); // too early
        Assert.Equal(["board", "wait 900", "wait 900"], heard);
        Assert.Equal(running, board[0].Id);
        Assert.Empty(offered.Intersect(board.Select(mission => mission.Name)));

        var me = game.Wait(hub.WhoAmI());
        Assert.Equal("rewarded", server.Do($"watched RefreshMissions userid={me}"));
        Assert.Equal("rewarded", server.Do($"watched AccelerateMission userid={me} missionid={running}"));
        Assert.Contains(nameof(ServerError.P_MissionAlreadyAccomplishedLK), server.Do($"watched AccelerateMission userid={me} missionid={running}"));
        game.WaitUntil(() => heard.Contains("done 0"));
        Assert.Equal(["board", "done 0"], heard.Skip(3));

        server.LetPass(900);
        game.WaitUntil(() => heard.Contains("wait 0"));
    }
}
