using System.Text.RegularExpressions;
using Storage;

namespace Game;

/// <summary>
/// Keeps the log in the player's folder, so that somebody can be shown what went wrong, a crash included. It never grows
/// beyond two small files, and it holds neither mail addresses nor keys.
/// </summary>
public sealed partial class LogFile : IDisposable
{
    const int LargestSize = 256 * 1024;

    readonly Lock gate = new();
    readonly string path;
    StreamWriter? file;
    string last = "";
    int repeated;

    public LogFile(string folder)
    {
        path = Path.Combine(folder, "log.txt");
        file = Open();
    }

    /// <summary>Takes down whatever anybody logs from now on.</summary>
    public LogFile Listen()
    {
        Log.Written += Write;
        AppDomain.CurrentDomain.UnhandledException += Crashed;
        return this;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        AppDomain.CurrentDomain.UnhandledException -= Crashed;
        Try(() =>
        {
            EndRepetition();
            Close();
        });
    }

    public void Write(LogLevel level, string line) => Try(() => Write($"{level}: {Secret().Replace(line, "(secret)")}"));

    void Try(Action writing)
    {
        lock (gate)
        {
            try { writing(); }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { file = null; } // a full disk must not stop the game
        }
    }

    /// <summary>A fault that comes back in every frame counts as one.</summary>
    void Write(string line)
    {
        if (line == last)
        {
            repeated++;
            return;
        }
        EndRepetition();
        last = line;
        file?.WriteLine($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {line}");
        if (file?.BaseStream.Length > LargestSize) StartAnew();
    }

    void EndRepetition()
    {
        if (repeated > 0) file?.WriteLine($"... and {repeated} times more");
        repeated = 0;
    }

    void StartAnew()
    {
        Close();
        File.Move(path, path + ".previous", overwrite: true);
        file = Open();
    }

    StreamWriter? Open()
    {
        var options = PrivateFolder.ForWriting();
        options.Mode = FileMode.Append;
        try { return new(path, options) { AutoFlush = true }; }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The log is not kept: {fault.Message}"); // another game may be running
            return null;
        }
    }

    void Close()
    {
        file?.Dispose();
        file = null;
    }

    static void Crashed(object sender, UnhandledExceptionEventArgs crash) => Log.Error($"The game has crashed: {crash.ExceptionObject}");

    /// <summary>Mail addresses, and the random keys with which a device logs in.</summary>
    [GeneratedRegex(@"(?<![\w.+-])[\w.+-]+@[\w-]+\.[\w.-]+|[0-9a-fA-F]{8}(-?[0-9a-fA-F]{4}){3}-?[0-9a-fA-F]{12}")]
    private static partial Regex Secret();
}
