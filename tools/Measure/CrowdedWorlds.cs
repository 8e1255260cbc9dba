using System.Diagnostics;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Time.Testing;
using Server;
using Tests;

namespace Measure;

/// <summary>
/// Times every call, login, console command and heartbeat in worlds such as strangers can fill, with thousands of players who are all logged in.
/// Meanwhile everybody else waits, because all of it happens under the world's lock.
/// </summary>
static class CrowdedWorlds
{
    const int Shown = 8;

    /// <summary>Milliseconds.</summary>
    const double Limit = 50;

    static int Players => Trial.Or(3000);

    enum Shape
    {
        /// <summary>Each player has registered with the code of the one before.</summary>
        Chain,

        /// <summary>All have registered with the code of the first.</summary>
        Star,

        /// <summary>All are in one school.</summary>
        OneSchool,

        /// <summary>Each has founded a school.</summary>
        ManySchools,
    }

    public static void Report(TextWriter report)
    {
        foreach (var shape in Enum.GetValues<Shape>())
        {
            var folder = Directory.CreateTempSubdirectory("measure").FullName;
            var (time, calls) = (TestClock.Create(), new CallTimes());
            var setup = new ServerSetup
            {
                Time = time,
                Random = new(1),
                SkipsTutorial = true,
                SendEmail = _ => { },
                ConfigureServices = services => services.Configure<HubOptions>(hub => hub.AddFilter(calls)),
            };
            LargeWorld.WithServer(Path.Combine(folder, "world.json"), setup, server =>
            {
                var begin = Stopclock.Milliseconds;
                Fill(server, time, shape);
                report.WriteLine($"{shape}: {Players} players register in {(Stopclock.Milliseconds - begin) / 1000:F1} s");
                report.WriteLine(Save(server, Path.Combine(folder, "copy.json")));
                Measure(server, time, calls);
            });
            Directory.Delete(folder, recursive: true);
            var slowest = calls.Medians.OrderByDescending(call => call.Milliseconds).ToList();
            foreach (var (name, milliseconds) in slowest.Take(Shown)) report.WriteLine($"{milliseconds,8:F1} ms {name}");
            report.WriteLine($"{slowest.Count(call => call.Milliseconds > Limit),8} of {slowest.Count} take more than {Limit} ms");
        }
    }

    /// <summary>Lets a player register each second, as the game does it, but without connections.</summary>
    static void Fill(GameServer server, FakeTimeProvider time, Shape shape)
    {
        var (registration, logins, world) = (server.Service<Registration>(), server.Service<Logins>(), server.World);
        var (crest, code) = (server.Service<CrestStore>().GetDefaultSchoolCrest(), "");
        for (var i = 0; i < Players; i++)
            lock (world.Lock)
            {
                time.AdjustTime(time.GetUtcNow().AddSeconds(1));
                var session = new Session($"{i}");
                registration.RegisterGuestAccount(session, code);
                var player = session.Player!;
                logins.RegisterKey(player, session, "device");
                player.Login.IsUnused = false;
                if (shape == Shape.Chain || (shape == Shape.Star && i == 0)) code = player.Data.ReferralId;
                if (shape == Shape.ManySchools || (shape == Shape.OneSchool && i == 0))
                    world.Schools.Add(new() { MasterId = player.Data.Id, Name = player.Data.Name, Crest = crest, NextCallerAt = time.GetUtcNow() });
                if (shape is Shape.OneSchool or Shape.ManySchools) player.Data.SchoolId = world.Schools[^1].MasterId;
            }
    }

    /// <summary>The memory is that of the process, while the server saves as well.</summary>
    static string Save(GameServer server, string copy)
    {
        using var file = new WorldFile(copy, TimeProvider.System);
        var locked = Enumerable.Range(0, Trial.Or(20)).Select(_ =>
        {
            lock (server.World.Lock) server.World.NewId(); // an unchanged world is not written
            return file.Save(server.World).TotalMilliseconds;
        }).Order().ToList();
        using var process = Process.GetCurrentProcess();
        return $"{locked[locked.Count / 2],8:F1} ms locked for saving {new FileInfo(copy).Length >> 20} MB, {process.PeakWorkingSet64 >> 20} MB of memory at most";
    }

    /// <summary>Three players do everything: the first, one in the middle and the last.</summary>
    static void Measure(GameServer server, FakeTimeProvider time, CallTimes times)
    {
        var (rules, world) = (server.Service<RuleFinder>().All<ITimed>(), server.World);
        Player[] players = [world.Players[0], world.Players[Players / 2], world.Players[^1]];
        foreach (var seconds in (double[])[0.25, 60, 86_400])
            for (var i = 0; i < 3; i++)
            {
                time.AdjustTime(time.GetUtcNow().AddSeconds(seconds));
                var slowest = 0.0;
                foreach (var player in world.Players)
                {
                    var start = Stopclock.Milliseconds;
                    lock (world.Lock)
                        foreach (var rule in rules) rule.Beat(player);
                    slowest = Math.Max(slowest, Stopclock.Milliseconds - start);
                }
                times.Add($"heartbeat of one player after {seconds} s", slowest);
            }

        string[] commands = [.. server.Do("help").Split('\n').Select(Example), "phase ID SHAFT next"];
        foreach (var player in players)
            foreach (var command in commands) times.Add(command, () => server.Do(command.Replace("ID", $"{player.Data.Id}")));
        using var crowd = new BusyCrowd(server, players: 0, seed: 1);
        var members = players.Select(crowd.LogIn).ToList();
        foreach (var call in Busybody.Calls)
            foreach (var member in members) crowd.Play(member, call);
    }

    /// <summary>Turns "give ID COINS GEMS EXPERIENCE: gives..." into "give ID 1 1 1".</summary>
    static string Example(string help) =>
        string.Join(' ', help.Split(':')[0].Split(' ').Select((word, place) => place == 0 || word == "ID" ? word : "1"));

    /// <summary>Processor time of each call to the server, without the wait for the lock. Refused calls count too.</summary>
    sealed class CallTimes : IHubFilter
    {
        readonly Dictionary<string, List<double>> times = [];

        /// <summary>The first time includes compiling.</summary>
        public IEnumerable<(string Name, double Milliseconds)> Medians =>
            times.Select(call => (call.Key, call.Value.Order().ElementAt(call.Value.Count / 2)));

        public void Add(string name, Action act)
        {
            var begin = Stopclock.Milliseconds;
            act();
            Add(name, Stopclock.Milliseconds - begin);
        }

        public void Add(string name, double passed)
        {
            lock (times)
                if (!times.TryAdd(name, [passed])) times[name].Add(passed);
        }

        public ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
        {
            var begin = Stopclock.Milliseconds;
            try { return next(call); }
            finally { Add(call.HubMethodName, Stopclock.Milliseconds - begin); }
        }
    }
}
