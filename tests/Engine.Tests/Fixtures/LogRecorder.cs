namespace Tests;

/// <summary>Records the first line of each error and warning. Other threads are ignored: they may log for earlier tests.</summary>
sealed class LogRecorder : IDisposable
{
    readonly int thread = Environment.CurrentManagedThreadId;

    public LogRecorder() => Log.Written += Listen;

    public List<string> Lines { get; } = [];

    public void Dispose() => Log.Written -= Listen;

    void Listen(LogLevel level, string line)
    {
        if (level != LogLevel.Info && Environment.CurrentManagedThreadId == thread) Lines.Add(line.Split('\n')[0]);
    }
}
