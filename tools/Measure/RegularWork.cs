using System.Diagnostics;
using Server;

namespace Measure;

/// <summary>Times what the server does again and again, with a few players who are logged in and neighbours who have grown for a month.</summary>
static class RegularWork
{
    const int Players = 8;

    static int Beats => Trial.Or(2000);
    static int Saves => Trial.Or(50);

    public static void Report(TextWriter report)
    {
        var folder = Directory.CreateTempSubdirectory("measure").FullName;
        LargeWorld.WithServer(Path.Combine(folder, "world.json"), new() { SkipsTutorial = true }, server =>
        {
            using var scene = new Scene();
            scene.Frame(0);
            var clients = Enumerable.Range(0, Players).Select(_ => LogIn(server, scene)).ToList();
            server.Do("age 30");
            var (rules, world) = (server.Service<RuleFinder>().All<ITimed>(), server.World);
            var (beat, allocated) = Median(Beats, () =>
            {
                lock (world.Lock)
                    foreach (var player in world.Players)
                        foreach (var rule in rules) rule.Beat(player);
            });
            report.WriteLine($"{beat:F3} ms and {allocated} bytes a heartbeat of {Players} players, four a second");

            var copy = Path.Combine(folder, "copy", "world.json");
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            using var file = new WorldFile(copy, TimeProvider.System);
            var (save, _) = Median(Saves, () =>
            {
                world.NewId(); // an unchanged world is not written
                file.Save(world);
            });
            report.WriteLine($"{save:F1} ms to save them, {new FileInfo(copy).Length >> 10} KB");
            clients.ForEach(client => client.Dispose());
        });
        Directory.Delete(folder, recursive: true);
    }

    static SignalRCoreNetworkClient LogIn(GameServer server, Scene scene)
    {
        var client = new SignalRCoreNetworkClient(new NetworkSettings().UseServer(server.Address), scene.Clock);
        while (!client.Connected) Step();
        for (var login = client.RegisterGuestAccount(""); !login.IsCompleted;) Step();
        return client;

        void Step()
        {
            client.Step();
            scene.Frame(0);
        }
    }

    static (double Milliseconds, long Bytes) Median(int times, Action act)
    {
        var runs = Enumerable.Range(0, times).Select(_ =>
        {
            var (start, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            act();
            return (Time: Stopwatch.GetElapsedTime(start).TotalMilliseconds, Bytes: GC.GetAllocatedBytesForCurrentThread() - allocated);
        }).ToList();
        return (runs.Select(run => run.Time).Order().ElementAt(times / 2), runs.Select(run => run.Bytes).Order().ElementAt(times / 2));
    }
}
