namespace Tests;

/// <summary>The errors that are logged while a fixture lives. One that the test has not taken fails it.</summary>
sealed class LoggedErrors : IDisposable
{
    readonly List<string> errors = [];

    public LoggedErrors() => Log.Written += Listen;

    /// <summary>Returns the errors logged so far and marks them as expected.</summary>
    public string[] Take()
    {
        string[] taken = [.. errors];
        errors.Clear();
        return taken;
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        Assert.Empty(errors);
    }

    void Listen(LogLevel level, string line)
    {
        if (level == LogLevel.Error) errors.Add(line);
    }
}
