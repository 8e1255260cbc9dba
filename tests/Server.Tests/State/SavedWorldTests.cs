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
        Assert.False(server.IsWorldLost);
        var kept = Assert.Single(Directory.GetFiles(Path.GetDirectoryName(server.SavedWorld)!, "*.damaged-1"));
        Assert.Contains(kept, Assert.Single(server.LoadProblems));
        Assert.Equal(content, File.ReadAllText(kept));
    }

    [Fact]
    public void A_player_who_cannot_be_is_left_out_while_the_others_play_on()
    {
        var guests = Enumerable.Range(0, 6).Select(_ => game.RegisterGuest(game.ConnectAnother())).ToList();
        server.Change(world =>
        {
            (world.Players[0].Data.Level, world.Players[1].Data.Balance.Ingame, world.Players[2].Data.Email) = (200, double.NaN, null!);
            world.Players[3].Data.LoungeItems.Add(null!);
            world.Players[5].Data.Id = world.Players[4].Data.Id;
        });
        server.Restart();

        var kept = Assert.Single(Directory.GetFiles(Path.GetDirectoryName(server.SavedWorld)!, "*.damaged-1"));
        Assert.Contains("\"Level\":200", File.ReadAllText(kept));
        Assert.All(server.LoadProblems, problem => Assert.Contains(kept, problem));
        Assert.Equal((5, true, false), (server.LoadProblems.Count, server.Service<WorldFile>().LacksPlayers, server.IsWorldLost));
        Assert.Equal([4], Enumerable.Range(0, 6).Where(i =>
            game.Wait(game.ConnectAnother().AuthorizeKey(guests[i].Login, "device", guests[i].Key)) == ReasonCode.Ok));
    }

    [Fact]
    public void A_world_of_a_newer_server_is_played_on_and_is_not_called_damaged()
    {
        game.RegisterGuest(hub);
        server.Restart(meanwhile: () =>
        {
            var content = File.ReadAllText(server.SavedWorld);
            File.WriteAllText(server.SavedWorld, "{\"Version\":99" + content[content.IndexOf(",\"Value\"", StringComparison.Ordinal)..]);
        });
        server.Change(world => Assert.Single(world.Players));
        Assert.True(server.Service<WorldFile>().IsNewer);
        Assert.Contains(".v99-1", Assert.Single(server.LoadProblems));
    }

    [Fact]
    public void A_folder_is_refused_as_the_worlds_file_at_the_start()
    {
        var folder = Path.GetDirectoryName(server.SavedWorld)!;
        foreach (var path in (string[])[folder, Path.Combine(folder, "new/")])
            Assert.Contains("is a folder",
                Assert.Throws<IOException>(() => Task.Run(() => GameServer.StartAsync(path)).GetAwaiter().GetResult()).Message);
    }

    [Fact]
    public void A_port_in_use_is_named()
    {
        var (path, setup) = (Path.Combine(Path.GetDirectoryName(server.SavedWorld)!, "second.json"), new ServerSetup { Port = server.Address.Port });
        Assert.StartsWith($"Port {setup.Port} of this machine",
            Assert.Throws<IOException>(() => Task.Run(() => GameServer.StartAsync(path, setup)).GetAwaiter().GetResult()).Message);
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
        server.Restart(meanwhile: () => Directory.CreateDirectory(obstacle));
        server.Change(world => world.Players[0].Data.FullPower = double.NaN);
        server.Do("players"); // any command has the world saved soon
        game.WaitUntil(() => server.SaveError is not null);

        Directory.Delete(obstacle);
        game.WaitUntil(() => server.SaveError is null && File.ReadAllText(server.SavedWorld).Contains("NaN"));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_clock_that_is_set_back_changes_no_remaining_time(bool whilePlaying)
    {
        var left = Brew();
        server.LetPass(10);
        if (whilePlaying) SetBack();
        server.Restart(meanwhile: whilePlaying ? null : SetBack);
        Assert.Equal(left - TimeSpan.FromSeconds(10), RemainingBrewTime());

        server.Restart();
        Assert.Equal(left - TimeSpan.FromSeconds(10), RemainingBrewTime());

        void SetBack() => server.SetClock(server.Now.AddDays(-1));
    }

    [Fact]
    public void Idle_time_before_the_shutdown_counts_when_the_clock_is_set_back()
    {
        var left = Brew();
        server.Restart();
        server.LetPass(10);
        server.Restart(meanwhile: () => server.SetClock(server.Now.AddDays(-1)));
        Assert.Equal(left - TimeSpan.FromSeconds(10), RemainingBrewTime());
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_date_of_the_file_counts_only_if_the_file_holds_no_saving_time(bool holdsSavingTime)
    {
        var left = Brew();
        server.Restart(meanwhile: () =>
        {
            var content = File.ReadAllText(server.SavedWorld);
            if (!holdsSavingTime) File.WriteAllText(server.SavedWorld, "{" + content[content.IndexOf("\"Version\"", StringComparison.Ordinal)..]);
            File.SetLastWriteTimeUtc(server.SavedWorld, server.Now.UtcDateTime.AddSeconds(90));
        });
        Assert.Equal(left - TimeSpan.FromSeconds(holdsSavingTime ? 0 : 90), RemainingBrewTime());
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
                world.Players.Add(new()
                {
                    Data = new() { Id = world.NewId(), Level = 1, TutorialFinished = true },
                    Brews = [new() { ReadyAt = server.Now.AddDays(1) }],
                });
        });

        server.Restart(meanwhile: () => server.LetPass(14 * 24 * 3600));
        server.Change(world => Assert.Equal(3001, world.Players.Count));
        server.LetPass(1);
        game.WaitUntil(AllReady);
    }

    /// <summary>Starts a potion and returns how long it takes.</summary>
    TimeSpan Brew()
    {
        game.RegisterGuest(hub);
        game.Wait(hub.BrewPotion(gameLevel: 1, weeds: [2]));
        return RemainingBrewTime();
    }

    TimeSpan RemainingBrewTime()
    {
        var left = TimeSpan.Zero;
        server.Change(world => left = world.Players[0].Brews[0].ReadyAt - server.Now);
        return left;
    }

    bool AllReady()
    {
        var all = false;
        server.Change(world => all = world.Players.All(player => player.Brews.All(brew => brew.IsReady)));
        return all;
    }
}
