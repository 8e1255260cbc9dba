using Server;

namespace Tests;

public sealed class SavedWorldTests : ServerTest
{
    [Theory, InlineData("{\"Version\":1,\"Val"), InlineData("")]
    public void A_damaged_world_is_kept_aside_and_the_one_before_is_played_on(string content)
    {
        game.RegisterGuest(hub);
        server.Restart();
        server.Change(world => world.Players[0].Data.Name = "Later");

        server.Restart(meanwhile: () => File.WriteAllText(server.SavedWorld, content));
        server.Change(world => Assert.Single(world.Players));
        var kept = Assert.Single(Directory.GetFiles(Path.GetDirectoryName(server.SavedWorld)!, "*.damaged-1"));
        Assert.Contains(kept, Assert.Single(server.LoadProblems));
        Assert.Equal(content, File.ReadAllText(kept));
    }

    [Fact]
    public void Two_servers_never_share_a_world()
    {
        var second = Assert.Throws<WorldInUseException>(() => Task.Run(() => GameServer.StartAsync(server.SavedWorld)).GetAwaiter().GetResult());
        Assert.Contains(server.SavedWorld, second.Message);
    }

    /// <summary>Saving fails because a directory occupies the path of the temporary file.</summary>
    [Fact]
    public void What_cannot_be_saved_is_reported_and_saved_as_soon_as_it_can()
    {
        var obstacle = server.SavedWorld + ".new";
        game.RegisterGuest(hub);
        game.WaitUntil(() => !File.Exists(obstacle) && File.Exists(server.SavedWorld));
        Directory.CreateDirectory(obstacle);
        server.Change(world => world.Players[0].Data.FullPower = double.NaN);
        game.WaitUntil(() => server.SaveError is not null);

        Directory.Delete(obstacle);
        game.WaitUntil(() => server.SaveError is null);
        Assert.Contains("NaN", File.ReadAllText(server.SavedWorld));
    }

    [Fact]
    public void A_clock_that_was_wrong_for_a_while_makes_nobody_wait()
    {
        game.RegisterGuest(hub);
        game.Wait(hub.BrewPotion(gameLevel: 1, weeds: [2]));

        server.Restart(meanwhile: () => File.SetLastWriteTimeUtc(server.SavedWorld, server.Now.UtcDateTime.AddYears(1)));
        server.Change(world => Assert.InRange(world.Players[0].Brews[0].ReadyAt, server.Now.AddYears(-2), server.Now));
    }

    [Fact]
    public void Time_goes_on_while_the_clock_is_set_back()
    {
        var machine = TestClock.Create();
        var clock = new SteadyClock(machine);
        var before = clock.GetUtcNow();

        machine.AdjustTime(before.AddHours(-2));
        Assert.Equal(before, clock.GetUtcNow());
        machine.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal(before.AddMinutes(1), clock.GetUtcNow());
    }

    /// <summary>tools/Measure prints how long saving and catching up take.</summary>
    [Fact]
    public void Thousands_of_players_are_saved_and_catch_up_on_two_weeks_in_the_first_second_of_server_time()
    {
        game.RegisterGuest(hub);
        server.Change(world =>
        {
            for (var i = 0; i < 3000; i++)
                world.Players.Add(new() { Data = world.Players[0].Data, Brews = [new() { ReadyAt = server.Now.AddDays(1) }] });
        });

        server.Restart(meanwhile: () => server.LetPass(14 * 24 * 3600));
        server.Change(world => Assert.Equal(3001, world.Players.Count));
        server.LetPass(1);
        game.WaitUntil(AllReady);
    }

    bool AllReady()
    {
        var all = false;
        server.Change(world => all = world.Players.All(player => player.Brews.All(brew => brew.IsReady)));
        return all;
    }
}
