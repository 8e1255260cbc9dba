namespace Tests;

/// <summary>The first line of each error and warning of this test. What is left over from other tests comes on other threads.</summary>
sealed class OwnLog : IDisposable
{
    readonly int thread = Environment.CurrentManagedThreadId;

    public OwnLog() => Log.Written += Listen;

    public List<string> Lines { get; } = [];

    public void Dispose() => Log.Written -= Listen;

    void Listen(LogLevel level, string line)
    {
        if (level != LogLevel.Info && Environment.CurrentManagedThreadId == thread) Lines.Add(line.Split('\n')[0]);
    }
}
