using System.Text.RegularExpressions;
using Storage;

namespace Game;

/// <summary>
/// Writes the log, including crashes, to log.txt in the player's data folder. Rotates at 256 KB and keeps one previous file. E-mail addresses
/// and login keys are redacted.
/// </summary>
public sealed partial class LogFile : IDisposable
{
    const int MaxFileSize = 256 * 1024;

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

    /// <summary>Starts recording log lines and unhandled exceptions.</summary>
    public LogFile Listen()
    {
        Log.Written += Write;
        AppDomain.CurrentDomain.UnhandledException += OnUnhandledException;
        return this;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        AppDomain.CurrentDomain.UnhandledException -= OnUnhandledException;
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
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { file = null; } // e.g. the disk is full
        }
    }

    /// <summary>Counts consecutive identical lines instead of writing them, so that an error in every frame cannot flood the file.</summary>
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
        if (file?.BaseStream.Length > MaxFileSize) Rotate();
    }

    void EndRepetition()
    {
        if (repeated > 0) file?.WriteLine($"... and {repeated} times more");
        repeated = 0;
    }

    void Rotate()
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
            Log.Warning($"The log is not kept: {fault.Message}"); // another instance of the game may hold the file
            return null;
        }
    }

    void Close()
    {
        file?.Dispose();
        file = null;
    }

    static void OnUnhandledException(object sender, UnhandledExceptionEventArgs crash) => Log.Error($"The game has crashed: {crash.ExceptionObject}");

    /// <summary>Matches e-mail addresses and GUIDs, which is the form of a device's login keys.</summary>
    [GeneratedRegex(@"(?<![\w.+-])[\w.+-]+@[\w-]+\.[\w.-]+|[0-9a-fA-F]{8}(-?[0-9a-fA-F]{4}){3}-?[0-9a-fA-F]{12}")]
    private static partial Regex Secret();
}
