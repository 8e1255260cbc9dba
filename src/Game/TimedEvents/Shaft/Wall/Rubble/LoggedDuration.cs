using System.Diagnostics;

namespace Game;

/// <summary>Logs when a piece of work begins and ends, and how long it took.</summary>
sealed class LoggedDuration : IDisposable
{
    readonly string work;
    readonly long begin = Stopwatch.GetTimestamp();

    public LoggedDuration(string work)
    {
        this.work = work;
        Log.Info($"{work} start: {DateTime.Now:T}");
    }

    public void Dispose()
    {
        Log.Info($"{work} end: {DateTime.Now:T}");
        Log.Info($"{work} took {Stopwatch.GetElapsedTime(begin).TotalSeconds} seconds");
    }
}
