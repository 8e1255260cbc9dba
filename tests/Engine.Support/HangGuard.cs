using System.Diagnostics;

namespace Tests;

/// <summary>Fails a test that hangs. The limit is far above what a loaded machine needs, so it never judges speed.</summary>
public static class HangGuard
{
    public static readonly TimeSpan Limit = TimeSpan.FromMinutes(5);

    /// <summary>Repeats the step until the condition holds.</summary>
    /// <exception cref="TimeoutException">The condition is still false after <see cref="Limit"/>.</exception>
    public static void RepeatUntil(Func<bool> condition, Action step)
    {
        for (var begin = Stopwatch.GetTimestamp(); !condition(); step())
            if (Stopwatch.GetElapsedTime(begin) > Limit) throw new TimeoutException($"The awaited condition is still false after {Limit}");
    }

    /// <summary>Runs what may never return. After <see cref="Limit"/> it ends the process with this name, as nothing else could stop a frame.</summary>
    public static void Watch(string name, Action work)
    {
        using var timer = new Timer(_ => Environment.FailFast($"'{name}' has not ended after {Limit}"), null, Limit, Timeout.InfiniteTimeSpan);
        work();
    }
}
