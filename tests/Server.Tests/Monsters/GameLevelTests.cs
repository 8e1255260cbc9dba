namespace Tests;

/// <summary>What waits in the places of the map.</summary>
public sealed class PlaceTests : ServerTest
{
    readonly List<string> heard = [];
    Monster? latest;

    public PlaceTests()
    {
        hub.EvtOnLevelChanged += level => heard.Add($"level {level}");
        hub.EvtOnCraftAttemptsChanged += attempts => heard.Add($"gather {string.Join(' ', attempts.Select(attempt => attempt.GameType))}");
        hub.EvtOnMonsterStatusChanged += guest =>
        {
            latest = guest;
            heard.Add($"guest {guest.GameLevel} {guest.Status}");
        };
        game.RegisterGuest(hub);
        game.WaitUntil(() => latest is not null);
    }

    [Fact]
    public void Every_level_opens_a_place_with_something_to_gather_and_a_guest()
    {
        Assert.Equal(["gather 2", "guest 1 InactivePersonal"], heard);
        heard.Clear();
        server.Do($"give {game.Wait(hub.WhoAmI())} 0 0 400");
        game.WaitUntil(() => heard.Count(line => line.StartsWith("guest", StringComparison.Ordinal)) == 2);
        game.Wait(hub.WhoAmI());
        Assert.Equal("level 2", heard[0]);
        Assert.Contains("gather 2 1 3", heard);
        Assert.Contains("guest 3 InactivePersonal", heard);
    }

    [Fact]
    public void Who_has_gone_comes_back_in_time_and_is_told_only_to_his_host()
    {
        var id = latest!.Id;
        server.Change(world =>
        {
            var guest = world.Players[0].Guests[0];
            (guest.Monster.Status, guest.Monster.CurrentHP, guest.ReadyAt) = (MonsterStatus.Defeated, 0, DateTimeOffset.UtcNow.AddSeconds(60));
        });
        Assert.InRange(game.Wait(hub.GetMonsterStatus(id)).ReadyAfter, 50, 61);
        server.LetPass(65);
        game.WaitUntil(() => heard.Count == 3);
        Assert.Equal((MonsterStatus.InactivePersonal, latest.StartHP, 0), (latest.Status, latest.CurrentHP, latest.ReadyAfter));

        var neighbour = game.ConnectAnother();
        game.RegisterGuest(neighbour);
        Refuses(ServerError.P_NoMonsterLK, neighbour.GetMonsterStatus(id));
    }
}
