namespace Server;

/// <summary>
/// Lets time pass. What will happen later stands in the saved state as a date, so nothing is lost when the server stops.
/// </summary>
sealed class Heartbeat(World world, Features features, TimeProvider time, ILogger<Heartbeat> log) : BackgroundService
{
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(0.25);

    readonly HashSet<string> faults = [];

    /// <summary>It runs when the server has started. The loop may begin later, and would miss the time that has passed until then.</summary>
    readonly PeriodicTimer timer = new(Interval, time);

    public override void Dispose()
    {
        timer.Dispose();
        base.Dispose();
    }

    protected override async Task ExecuteAsync(CancellationToken stopping)
    {
        while (await timer.WaitForNextTickAsync(stopping))
            foreach (var rules in features.All<ITimed>()) Beat(rules);
    }

    void Beat(ITimed rules)
    {
        try
        {
            lock (world.Gate) rules.Beat();
        }
        catch (Exception fault) when (!faults.Add($"{rules} {fault.Message}"))
        {
            // It has been told, and will come again with the next beat.
        }
        catch (Exception fault)
        {
            log.LogError(fault, "{Rules} failed to do what was due", rules.GetType().Name);
        }
    }
}
