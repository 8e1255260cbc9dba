using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Time.Testing;
using Server;

namespace Tests;

/// <summary>When the world is saved. The schedule has a driven clock of its own, so no idle save happens unless a test asks for one.</summary>
public sealed class SaverTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("server").FullName;
    readonly FakeTimeProvider scheduleClock = TestClock.Create();
    readonly FakeTimeProvider machine = TestClock.Create();

    string SavedWorld => Path.Combine(folder, "world.json");

    [Fact]
    public void An_idle_world_is_packed_every_ten_seconds_and_an_active_one_at_once()
    {
        var activity = new WorldActivity();
        var schedule = new SaveSchedule(activity, scheduleClock);
        Assert.Equal(6, Enumerable.Range(0, 4 * 60).Count(_ => SavesAfter(0.25, schedule, lockSeconds: 0.001)));

        activity.Note();
        Assert.True(SavesAfter(0, schedule, lockSeconds: 0.001));
        Assert.False(SavesAfter(0.25, schedule, lockSeconds: 0.001));
    }

    [Fact]
    public void A_single_slow_save_causes_no_pause_but_a_world_that_is_always_slow_does()
    {
        var activity = new WorldActivity();
        var schedule = new SaveSchedule(activity, scheduleClock);
        foreach (var lockSeconds in (double[])[1, 0.001, 1, 0.001, 0.1, 0.1, 0.1])
        {
            activity.Note();
            Assert.True(SavesAfter(0.25, schedule, lockSeconds));
        }

        activity.Note();
        Assert.False(SavesAfter(1.75, schedule, lockSeconds: 0.1));
        Assert.True(SavesAfter(0.25, schedule, lockSeconds: 0.1));
    }

    /// <summary>Each kind of change is made without the others, and must be noted by itself.</summary>
    [Fact]
    public void Calls_commands_pushes_and_disconnections_are_noted()
    {
        var activity = new WorldActivity();
        var server = Start(services => services.AddSingleton(activity).AddSingleton(new SaveSchedule(new(), scheduleClock)));
        using (var game = new GameClient(server.Address))
        {
            activity.Take();
            game.Wait(game.Hub.WhoAmI().ContinueWith(_ => { }, TaskScheduler.Default));
            Assert.True(activity.Take());

            server.Do("players");
            Assert.True(activity.Take());

            game.RegisterGuest(game.Hub);
            game.Wait(game.Hub.BrewPotion(gameLevel: 1, weeds: [2]));
            activity.Take();
            game.Wait(Task.Run(() => machine.Advance(TimeSpan.FromHours(1))));
            game.WaitUntil(() => IsBrewed(server));
            Assert.True(activity.Take());
        }
        WaitUntil(activity.Take);
        Stop(server);
    }

    [Fact]
    public void A_change_that_nobody_noted_is_saved_after_the_idle_pause_and_at_shutdown()
    {
        var server = Start();
        WaitUntil(() => File.Exists(SavedWorld));
        lock (server.World.Lock) server.World.LastId = 4711;
        HangGuard.RepeatUntil(() => Holds("\"LastId\":4711"), () =>
        {
            scheduleClock.Advance(SaveSchedule.IdlePause);
            Thread.Sleep(10);
        });

        lock (server.World.Lock) server.World.LastId = 4712;
        Stop(server);
        Assert.True(Holds("\"LastId\":4712"));
        Assert.Null(server.SaveError);
    }

    [Fact]
    public void A_failed_last_save_can_be_read_after_shutdown()
    {
        var server = Start();
        WaitUntil(() => File.Exists(SavedWorld));
        Directory.CreateDirectory(SavedWorld + ".new");
        lock (server.World.Lock) server.World.NewId();
        Stop(server);
        Assert.Contains("world.json.new", server.SaveError);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    bool SavesAfter(double seconds, SaveSchedule schedule, double lockSeconds)
    {
        scheduleClock.Advance(TimeSpan.FromSeconds(seconds));
        if (!schedule.TakeTurn()) return false;
        schedule.Saved(TimeSpan.FromSeconds(lockSeconds));
        return true;
    }

    GameServer Start(Action<IServiceCollection>? configure = null)
    {
        configure ??= services => services.AddSingleton(all => new SaveSchedule(all.GetRequiredService<WorldActivity>(), scheduleClock));
        var setup = new ServerSetup { Time = machine, ConfigureServices = configure, SkipsTutorial = true };
        return Task.Run(() => GameServer.StartAsync(SavedWorld, setup)).GetAwaiter().GetResult();
    }

    static void Stop(GameServer server) => Task.Run(() => server.DisposeAsync().AsTask()).GetAwaiter().GetResult();

    static void WaitUntil(Func<bool> condition) => HangGuard.RepeatUntil(condition, () => Thread.Sleep(10));

    static bool IsBrewed(GameServer server)
    {
        lock (server.World.Lock) return server.World.Players[0].Brews[0].IsReady;
    }

    bool Holds(string text) => File.ReadAllText(SavedWorld).Contains(text);
}
