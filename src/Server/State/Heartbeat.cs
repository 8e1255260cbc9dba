namespace Server;

/// <summary>
/// Lets time pass. What will happen later stands in the saved state as a date, so nothing is lost when the server stops.
/// </summary>
sealed class Heartbeat(World world, Features features, TimeProvider time, ILogger<Heartbeat> log) : BackgroundService
{
    static readonly TimeSpan Interval = TimeSpan.FromSeconds(0.25);

    readonly HashSet<string> faults = [];

    protected override async Task ExecuteAsync(CancellationToken stopping)
    {
        using var timer = new PeriodicTimer(Interval, time);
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
