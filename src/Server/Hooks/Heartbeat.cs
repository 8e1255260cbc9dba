namespace Server;

/// <summary>
/// Runs every <see cref="ITimed"/> rule for every player, four times a second, but not for those who are still in the tutorial. Due dates are
/// saved state, so they survive a restart.
/// </summary>
sealed class Heartbeat(World world, RuleFinder ruleFinder, TimeProvider time, ILogger<Heartbeat> log) : IHostedService, IDisposable
{
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(0.25);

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
            lock (world.Lock)
                foreach (var player in world.Players.Where(static player => player.Data is not { TutorialFinished: false }))
                    foreach (var rules in timedRules) Beat(rules, player);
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
