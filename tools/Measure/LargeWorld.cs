using System.Diagnostics;
using System.Text.Json;
using RPC;
using Server;
using Tests;

namespace Measure;

/// <summary>Times a server with thousands of players: its slowest answer while it saves, and catching up after two weeks offline.</summary>
static class LargeWorld
{
    const int Players = 3000;

    /// <summary>Long enough for the world to be saved at least once.</summary>
    static readonly TimeSpan SamplingTime = TimeSpan.FromSeconds(3);

    public static void Report(TextWriter report)
    {
        var folder = Directory.CreateTempSubdirectory("measure").FullName;
        var path = Path.Combine(folder, "world.json");
        WithServer(path, new() { SkipsTutorial = true }, server =>
            report.WriteLine($"{SlowestAnswer(server):F0} ms for the slowest answer while {Players} players are saved"));
        WithServer(path, new() { Time = new TwoWeeksLater() }, server =>
            report.WriteLine($"{CatchUp(server.World):F0} ms until they have caught up on two weeks, the wait for the first heartbeat included"));
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Fills the world with copies of one new account and returns the longest call, in milliseconds.</summary>
    static double SlowestAnswer(GameServer server)
    {
        using var scene = new Scene();
        scene.Frame(0);
        using var client = new SignalRCoreNetworkClient(new NetworkSettings().UseServer(server.Address), scene.Clock);
        while (!client.Connected) Step();
        Time(() => client.RegisterGuestAccount(""));
        Time(() => client.RegisterKey("device"));

        var (world, tomorrow) = (server.World, DateTimeOffset.UtcNow.AddDays(1));
        lock (world.Lock)
        {
            var account = JsonSerializer.SerializeToUtf8Bytes(world.Players[0].Data);
            while (world.Players.Count < Players)
            {
                var copy = JsonSerializer.Deserialize<AccountData>(account)!;
                copy.Id = world.NewId();
                world.Players.Add(new() { Data = copy, Brews = [new() { ReadyAt = tomorrow }] });
            }
        }

        var slowest = 0.0;
        for (var watch = Stopwatch.StartNew(); watch.Elapsed < SamplingTime;) slowest = Math.Max(slowest, Time(client.WhoAmI));
        return slowest;

        double Time(Func<Task> call)
        {
            var begin = Stopwatch.GetTimestamp();
            for (var answer = call(); !answer.IsCompleted;) Step();
            return Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
        }

        void Step()
        {
            client.Step();
            scene.Frame(0);
        }
    }

    /// <summary>Milliseconds until every potion is ready.</summary>
    static double CatchUp(World world)
    {
        var begin = Stopwatch.GetTimestamp();
        HangGuard.RepeatUntil(AllAreReady, () => Thread.Sleep(5));
        return Stopwatch.GetElapsedTime(begin).TotalMilliseconds;

        bool AllAreReady()
        {
            lock (world.Lock) return world.Players.All(player => player.Brews.All(brew => brew.IsReady));
        }
    }

    /// <summary>Starts and stops the server on the thread pool: its continuations must not be posted to a scene's thread.</summary>
    internal static void WithServer(string path, ServerSetup setup, Action<GameServer> measure)
    {
        var server = Task.Run(() => GameServer.StartAsync(path, setup)).Result;
        measure(server);
        Task.Run(() => server.DisposeAsync().AsTask()).Wait();
    }

    sealed class TwoWeeksLater : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => base.GetUtcNow().AddDays(14);
    }
}
