using System.Diagnostics;
using Microsoft.Extensions.Time.Testing;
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
        Assert.Contains(kept, Assert.Single(server.Damages));
        Assert.Equal(content, File.ReadAllText(kept));
    }

    [Fact]
    public void Two_servers_never_share_a_world()
    {
        var second = Assert.Throws<WorldInUseException>(() => Task.Run(() => GameServer.StartAsync(server.SavedWorld)).GetAwaiter().GetResult());
        Assert.Contains(server.SavedWorld, second.Message);
    }

    /// <summary>A folder stands where the file is to be written.</summary>
    [Fact]
    public void What_cannot_be_saved_is_told_and_saved_as_soon_as_it_can()
    {
        var obstacle = server.SavedWorld + ".new";
        game.RegisterGuest(hub);
        game.WaitUntil(() => !File.Exists(obstacle) && File.Exists(server.SavedWorld));
        Directory.CreateDirectory(obstacle);
        server.Change(world => world.Players[0].Data.FullPower = double.NaN);
        game.WaitUntil(() => server.SaveTrouble is not null);

        Directory.Delete(obstacle);
        game.WaitUntil(() => server.SaveTrouble is null);
        Assert.Contains("NaN", File.ReadAllText(server.SavedWorld));
    }

    [Fact]
    public void A_clock_that_was_wrong_for_a_while_makes_nobody_wait()
    {
        game.RegisterGuest(hub);
        game.Wait(hub.BrewPotion(gameLevel: 1, weeds: [2]));

        server.Restart(meanwhile: () => File.SetLastWriteTimeUtc(server.SavedWorld, DateTime.UtcNow.AddYears(1)));
        server.Change(world => Assert.InRange(world.Players[0].Brews[0].ReadyAt, DateTimeOffset.UtcNow.AddYears(-2), DateTimeOffset.UtcNow));
    }

    [Fact]
    public void Time_goes_on_while_the_clock_is_set_back()
    {
        var machine = new FakeTimeProvider(DateTimeOffset.UtcNow);
        var clock = new SteadyClock(machine);
        var before = clock.GetUtcNow();

        machine.AdjustTime(before.AddHours(-2));
        Assert.Equal(before, clock.GetUtcNow());
        machine.Advance(TimeSpan.FromMinutes(1));
        Assert.Equal(before.AddMinutes(1), clock.GetUtcNow());
    }

    [Fact]
    public void Thousands_of_players_neither_slow_the_rules_while_they_are_saved_nor_when_two_weeks_have_passed()
    {
        game.RegisterGuest(hub);
        server.Change(world =>
        {
            for (var i = 0; i < 3000; i++)
                world.Players.Add(new() { Data = world.Players[0].Data, Brews = [new() { ReadyAt = DateTimeOffset.UtcNow }] });
        });

        server.CompareNothing();
        Assert.InRange(Enumerable.Range(0, 3).Min(_ => SlowestAnswer()), 0, 200); // the best of three, for other programs slow it down as well

        server.Restart(meanwhile: () => server.LetPass(14 * 24 * 3600));
        var catchingUp = Stopwatch.StartNew();
        game.WaitUntil(AllReady);
        Assert.InRange(catchingUp.Elapsed.TotalSeconds, 0, 1);
    }

    /// <summary>In milliseconds, in a time in which the world is saved at least once.</summary>
    double SlowestAnswer()
    {
        var slowest = 0.0;
        for (var begin = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(begin) < TimeSpan.FromSeconds(1.5);)
        {
            var call = Stopwatch.GetTimestamp();
            game.Wait(hub.WhoAmI());
            slowest = Math.Max(slowest, Stopwatch.GetElapsedTime(call).TotalMilliseconds);
        }
        return slowest;
    }

    bool AllReady()
    {
        var all = false;
        server.LetPass(1);
        server.Change(world => all = world.Players.All(player => player.Brews.All(brew => brew.IsReady)));
        return all;
    }
}
