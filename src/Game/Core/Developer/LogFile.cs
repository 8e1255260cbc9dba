using System.Text.RegularExpressions;
using Storage;

namespace Game;

/// <summary>
/// Writes the log, including crashes, to log.txt in the player's data folder. Rotates at 256 KB and keeps one previous file. E-mail addresses
/// and login keys are redacted. A line that cannot be written, as on a full disk, is lost; the next one opens the file again.
/// </summary>
public sealed partial class LogFile(string folder) : IDisposable
{
    const int MaxFileSize = 256 * 1024;

    readonly Lock gate = new();
    readonly string path = Path.Combine(folder, "log.txt");
    StreamWriter? file;
    string last = "";
    int repeated;
    bool isDisposed;

    /// <summary>Starts recording log lines and unhandled exceptions.</summary>
    public LogFile Listen()
    {
        Try(() => file ??= Open());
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
            isDisposed = true;
            EndRepetition();
            Close();
        });
    }

    public void Write(LogLevel level, string line) => Try(() => Write($"{level}: {Secret().Replace(line, "(secret)")}"));

    void Try(Action writing)
    {
        lock (gate)
        {
            if (isDisposed) return;
            try { writing(); }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { Close(); }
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
        file ??= Open();
        file.WriteLine($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {line}");
        last = line;
        if (file.BaseStream.Length > MaxFileSize) Rotate();
    }

    void EndRepetition()
    {
        if (repeated > 0) (file ??= Open()).WriteLine($"... and {repeated} times more");
        repeated = 0;
    }

    void Rotate()
    {
        Close();
        File.Move(path, path + ".previous", overwrite: true);
        file = Open();
    }

    StreamWriter Open()
    {
        var options = PrivateFolder.ForWriting();
        (options.Mode, options.BufferSize) = (FileMode.Append, 0);
        return new(path, options) { AutoFlush = true };
    }

    /// <summary>Closes the stream, not the writer, which would try again to flush what has just failed.</summary>
    void Close()
    {
        file?.BaseStream.Dispose();
        file = null;
    }

    static void OnUnhandledException(object sender, UnhandledExceptionEventArgs crash) => Log.Error($"The game has crashed: {crash.ExceptionObject}");

    /// <summary>Matches e-mail addresses and GUIDs, which is the form of a device's login keys.</summary>
    [GeneratedRegex(@"(?<![\w.+-])[\w.+-]+@[\w-]+\.[\w.-]+|[0-9a-fA-F]{8}(-?[0-9a-fA-F]{4}){3}-?[0-9a-fA-F]{12}")]
    private static partial Regex Secret();
}
