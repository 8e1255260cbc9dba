namespace Server;

/// <summary>
/// Runs every <see cref="ITimed"/> rule for every player, four times a second. Due dates are saved state, so they survive a restart.
/// </summary>
sealed class Heartbeat(World world, RuleFinder ruleFinder, TimeProvider time, ILogger<Heartbeat> log) : BackgroundService
{
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(0.25);

    readonly HashSet<string> loggedFaults = [];

    /// <summary>Created with the service, not in the loop, which may start later and would miss the ticks until then.</summary>
    readonly PeriodicTimer timer = new(Interval, time);

    public override void Dispose()
    {
        timer.Dispose();
        base.Dispose();
    }

    protected override async Task ExecuteAsync(CancellationToken stopping)
    {
        while (await timer.WaitForNextTickAsync(stopping))
        {
            var timedRules = ruleFinder.All<ITimed>();
            lock (world.Lock)
                foreach (var player in world.Players)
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
