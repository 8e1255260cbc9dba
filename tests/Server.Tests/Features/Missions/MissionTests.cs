/*
 * Plays missions through the client connection and checks the order of the pushes. The constructor
 * subscribes before any test registers its guest, so the pushes of the login are recorded as well.
 * board holds the missions as last pushed and heard the sequence of events, which the tests clear
 * before a step they want to compare exactly. Ids are taken from board, and time is moved with
 * server.LetPass.
 */
using Server;

namespace Tests;

/// <summary>Missions on the server: which pushes are sent, and in which order.</summary>
public sealed class MissionTests : ServerTest
{
    readonly List<string> heard = [];
    UserMission[] board = [];

    public MissionTests()
    {
        // Replaces the whole array, so a mission that must be found again later has to be
        // remembered by its id or object.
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
    public void A_mission_runs_by_itself_also_without_a_server_and_pays_once()
    {
        var isBack = false;
        hub.Reconnected += () => isBack = true;
        var (login, key) = game.RegisterGuest(hub);
        Assert.Equal(["4 materials", "board", "wait 0"], heard);
        var mission = board[0];
        Assert.Equal(4, board.DistinctBy(mission => mission.Name).Count());
        heard.Clear();

        Refuses(ServerError.P_MissionNotAccomplishedLK, hub.ClaimMissionReward(mission.Id));
        game.Wait(hub.AcceptMission(mission.Id));
        Refuses(ServerError.P_MissionAlreadyAcceptedLK, hub.AcceptMission(mission.Id));
        Refuses(ServerError.P_MissionNotAccomplishedLK, hub.ClaimMissionReward(mission.Id));
        Refuses(ServerError.P_MissionNotFoundLK, hub.AcceptMission(7));

        // The mission's full time passes after the restart, without the client asking for
        // anything. The new server must therefore have kept the running mission.
        server.Restart();
        server.LetPass(mission.FullDuration);
        game.WaitUntil(() => isBack);
        game.Wait(hub.AuthorizeKey(login, "device", key));
        // The mission may end before or after the login. In the first case the pushed board shows
        // it as accomplished, in the second the "done 0" push arrives, and either will do.
        game.WaitUntil(() => Array.Exists(board, mission => mission.Status == MissionStatus.Accomplished) || heard.Contains("done 0"));
        heard.Clear();

        game.Wait(hub.ClaimMissionReward(mission.Id));
        Refuses(ServerError.P_MissionNotFoundLK, hub.ClaimMissionReward(mission.Id));
        // The amounts are totals, not gains: the guest began with 40 coins and 4 materials, and
        // the reward is added to them.
        Assert.Equal(["paid", "board", $"{40 + mission.Reward.Ingame} coins", $"{4 + mission.Material!.Amount} materials"], heard);

        server.LetPass(120);
        game.WaitUntil(() => heard.Contains("new"));
    }

    [Fact]
    public void Unaccepted_missions_can_be_refreshed_now_and_then_or_for_a_video()
    {
        game.RegisterGuest(hub);
        server.Change(world => world.Players[0].Data.Level = 10);
        game.Wait(hub.AcceptMission(board[0].Id));
        // Remembers the accepted mission and the names of the others, to show that a refresh keeps
        // the first and replaces the rest.
        var (running, offered) = (board[0].Id, board.Skip(1).Select(mission => mission.Name).ToList());
        heard.Clear();

        game.Wait(hub.RefreshUnacceptedMissions());
        game.Wait(hub.RefreshUnacceptedMissions()); // too early
        // The first refresh pushes a board and a wait of 900 seconds. The second only repeats the
        // wait, without an error and without a new board.
        Assert.Equal(["board", "wait 900", "wait 900"], heard);
        Assert.Equal(running, board[0].Id);
        Assert.Empty(offered.Intersect(board.Select(mission => mission.Name)));

        var me = game.Wait(hub.WhoAmI());
        Assert.Equal("rewarded", server.Do($"watched RefreshMissions userid={me}"));
        Assert.Equal("rewarded", server.Do($"watched AccelerateMission userid={me} missionid={running}"));
        // The first video finished the mission, so a second one has nothing left to speed up and
        // the command's answer names the error.
        Assert.Contains(nameof(ServerError.P_MissionAlreadyAccomplishedLK), server.Do($"watched AccelerateMission userid={me} missionid={running}"));
        game.WaitUntil(() => heard.Contains("done 0"));
        // Skips the three entries compared above. The refresh for a video works during the wait
        // and pushes no new one.
        Assert.Equal(["board", "done 0"], heard.Skip(3));

        // When the 900 seconds are over, the server reports by itself that a refresh is free
        // again.
        server.LetPass(900);
        game.WaitUntil(() => heard.Contains("wait 0"));
    }
}
