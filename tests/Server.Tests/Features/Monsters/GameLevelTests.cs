/*
 * Records what the server pushes to one guest as text lines in `heard`, so that a test compares
 * both the content and the order of level, gathering and monster events. The constructor
 * subscribes before it registers the guest and then waits for the first monster, so each test
 * starts with two lines already heard. Tests act through console commands or direct changes to the
 * world, then wait for further lines.
 */
namespace Tests;

/// <summary>The monsters and gathering attempts of each game level.</summary>
public sealed class GameLevelTests : ServerTest
{
    readonly List<string> heard = [];
    Monster? latest;

    public GameLevelTests()
    {
        hub.EvtOnLevelChanged += level => heard.Add($"level {level}");
        hub.EvtOnCraftAttemptsChanged += attempts => heard.Add($"gather {string.Join(' ', attempts.Select(attempt => attempt.GameType))}");
        hub.EvtOnMonsterStatusChanged += monster =>
        {
            latest = monster;
            heard.Add($"monster {monster.GameLevel} {monster.Status}");
        };
        game.RegisterGuest(hub);
        game.WaitUntil(() => latest is not null);
    }

    [Fact]
    public void Every_level_opens_a_game_level_with_something_to_gather_and_a_monster()
    {
        Assert.Equal(["gather 2", "monster 1 InactivePersonal"], heard);
        heard.Clear();
        server.Do($"give {game.Wait(hub.WhoAmI())} 0 0 400");
        // Pushes come asynchronously, so the test waits for the lines of two monsters before it
        // looks at the rest.
        game.WaitUntil(() => heard.Count(line => line.StartsWith("monster", StringComparison.Ordinal)) == 2);
        game.Wait(hub.WhoAmI());
        Assert.Equal("level 2", heard[0]);
        Assert.Contains("gather 2 1 3", heard);
        Assert.Contains("monster 3 InactivePersonal", heard);
    }

    [Fact]
    public void A_defeated_monster_returns_in_time_and_only_its_owner_can_ask_for_it()
    {
        var id = latest!.Id;
        server.Change(world =>
        {
            // The defeat is written straight into the world, so no push tells of it and `heard`
            // still has its two lines.
            var monster = world.Players[0].Monsters[0];
            (monster.Monster.Status, monster.Monster.CurrentHP, monster.ReadyAt) = (MonsterStatus.Defeated, 0, server.Now.AddSeconds(60));
        });
        Assert.Equal(60, game.Wait(hub.GetMonsterStatus(id)).ReadyAfter);
        server.LetPass(65);
        // The third line is the push that announces the return, after the two from the
        // constructor.
        game.WaitUntil(() => heard.Count == 3);
        Assert.Equal((MonsterStatus.InactivePersonal, latest.StartHP, 0), (latest.Status, latest.CurrentHP, latest.ReadyAfter));

        var neighbour = game.ConnectAnother();
        game.RegisterGuest(neighbour);
        Refuses(ServerError.P_NoMonsterLK, neighbour.GetMonsterStatus(id));
    }
}
