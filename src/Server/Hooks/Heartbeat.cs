using System.Diagnostics;

namespace Server;

/// <summary>
/// Runs every <see cref="ITimed"/> rule for every player, four times a second, but not for those who are still in the tutorial. Due dates are
/// saved state, so they survive a restart.
/// </summary>
sealed class Heartbeat(World world, RuleFinder ruleFinder, TimeProvider time, ILogger<Heartbeat> log) : IHostedService, IDisposable
{
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(0.25);

    /// <summary>Then calls come first, however many players there are.</summary>
    static readonly TimeSpan Turn = TimeSpan.FromMilliseconds(5);

    readonly HashSet<string> loggedFaults = [];
    readonly PeriodicTimer timer = new(Interval, time);
    Task beating = Task.CompletedTask;

    /// <summary>Awaits the first tick before it returns. A <see cref="BackgroundService"/> would begin at some later time.</summary>
    public Task StartAsync(CancellationToken cancellation)
    {
        beating = BeatUntilStopped(ruleFinder.All<ITimed>());
        return Task.CompletedTask;
    }

    public Task StopAsync(CancellationToken cancellation)
    {
        Dispose();
        return beating;
    }

    public void Dispose() => timer.Dispose();

    async Task BeatUntilStopped(ITimed[] timedRules)
    {
        while (await timer.WaitForNextTickAsync().ConfigureAwait(false))
        {
            for (var next = 0; !BeatFrom(ref next, timedRules);) Thread.Sleep(1); // a lock that is taken again at once lets nobody else in
        }
    }

    /// <summary>Serves the players from this one on, as many as one <see cref="Turn"/> allows. Returns whether it has served the last.</summary>
    bool BeatFrom(ref int next, ITimed[] timedRules)
    {
        lock (world.Lock)
        {
            for (var begin = Stopwatch.GetTimestamp(); next < world.Players.Count && Stopwatch.GetElapsedTime(begin) < Turn; next++)
                if (world.Players[next] is { Data.TutorialFinished: true } player)
                    foreach (var rules in timedRules) Beat(rules, player);
            return next >= world.Players.Count;
        }
    }

    /// <summary>A fault skips only this rule for this player. It is logged once, because it is likely to recur with every beat.</summary>
    void Beat(ITimed rules, Player player)
    {
        try
        {
            rules.Beat(player);
        }
        catch (Exception fault)
        {
            if (loggedFaults.Add($"{rules} {fault.Message}"))
                log.LogError(fault, "{Rules} failed to do what was due for player {Player}", rules.GetType().Name, player.Data?.Id);
        }
    }
}
