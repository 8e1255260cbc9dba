using System.Collections.Concurrent;
using System.Text.Json;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;
using Server;
using LogLevel = Microsoft.Extensions.Logging.LogLevel;

namespace Tests;

/// <summary>A dozen players at once, each on two devices.</summary>
public sealed class CrowdTests
{
    const int Players = 12, Rounds = 20, CallsARound = 20;

    [Theory, InlineData(1)]
    public void Whatever_a_crowd_does_every_call_is_answered_and_the_world_stays_whole(int seed)
    {
        using var log = new FaultCollector();
        using var server = new TestServer(services => services.AddLogging(logging => logging.AddProvider(log)), checksRefusals: false);
        using (var crowd = new BusyCrowd(server.Running, Players, seed))
        {
            for (var round = 0; round < Rounds; round++)
            {
                server.LetPass(seconds: 120);
                crowd.Play(CallsARound);
            }
            Assert.Empty(crowd.Faults);
            Assert.InRange(crowd.Refused, 0, crowd.Answered / 2); // or most features were not tried
        }
        Assert.Empty(log.Faults);
        server.Change(world =>
        {
            Assert.Empty(BusyCrowd.FaultsOf(world));
            Assert.All(world.Players, player => Assert.True(player.Data.Level > 1));
        });

        var before = Saved(server);
        server.Restart();
        Assert.Equal(before, Saved(server));
        Assert.Empty(server.LoadProblems);
    }

    /// <summary>The world once everybody is logged out.</summary>
    static string Saved(TestServer server)
    {
        var saved = "";
        HangGuard.RepeatUntil(() => saved != "", () => server.Change(world =>
        {
            if (!world.Players.Any(server.Service<Push>().IsOnline)) saved = JsonSerializer.Serialize(world);
        }));
        return saved;
    }

    /// <summary>Keeps what the server logs as a fault.</summary>
    sealed class FaultCollector : ILoggerProvider, ILogger
    {
        public ConcurrentQueue<string> Faults { get; } = [];

        public ILogger CreateLogger(string categoryName) => this;
        public IDisposable? BeginScope<T>(T state) where T : notnull => null;
        public bool IsEnabled(LogLevel level) => level >= LogLevel.Error;
        public void Dispose() { }

        public void Log<T>(LogLevel level, EventId id, T state, Exception? fault, Func<T, Exception?, string> write)
        {
            if (IsEnabled(level)) Faults.Enqueue($"{write(state, fault)} {fault}");
        }
    }
}
