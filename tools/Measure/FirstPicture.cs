using System.Diagnostics;
using System.Globalization;
using Thornwick;

namespace Measure;

/// <summary>
/// Measures the time from the start of a process to the first frame in its window. Each run starts this program again as a
/// child process.
/// </summary>
static class FirstPicture
{
    public const string Option = "--first-picture";

    const string Empty = "empty", Picture = "picture", Game = "game", Answer = "answer", Seen = "seen";
    const int Tries = 5;

    /// <returns>Whether there was a window to measure.</returns>
    public static bool Report(TextWriter report)
    {
        try
        {
            ReportTimes(report);
            return true;
        }
        catch (NoWindowException fault)
        {
            report.WriteLine($"The start cannot be measured: {fault.Message}");
            return false;
        }
    }

    static void ReportTimes(TextWriter report)
    {
        var tries = Enumerable.Range(0, Tries).Select(_ => new[] { Empty, Picture, Game, Answer }.Select(Time).ToArray()).ToList();
        string Median(int what) => $"{Middle(what, time => time.Elapsed):F0} ({Middle(what, time => time.Processor):F0})";
        double Middle(int what, Func<(double Elapsed, double Processor), double> part) =>
            tries.Select(times => part(times[what])).Order().ElementAt(Tries / 2);
        report.WriteLine($"{Median(0)} ms to an empty window, {Median(1)} to the game's first picture, {Median(2)} to its start screen, "
            + $"{Median(3)} until its server answers; in brackets the main thread's processor time");
    }

    /// <summary>Runs in the child process: opens the window and exits as soon as the requested content has been shown.</summary>
    public static void Show(string what)
    {
        if (what == Empty)
        {
            using var empty = new GameWindow("Measure", Painter.Best);
            empty.Run(static () => new Scene(new Display()).Load(new SceneObject("End")[new EndAfterPicture()]));
        }
        using var game = new LocalGame(Environment.CurrentDirectory);
        using var window = Thornwick.Program.OpenWindow(Painter.Best);
        if (what == Picture) End();
        window.Run(() => game.Build().Load(new SceneObject("End")[what == Game ? new EndAfterPicture() : new EndAfterAnswer()]));
    }

    static (double Elapsed, double Processor) Time(string what)
    {
        var program = Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Measure.exe" : "Measure");
        var folder = Directory.CreateTempSubdirectory("measure").FullName;
        var start = new ProcessStartInfo(program, [Option, what]) { RedirectStandardOutput = true, WorkingDirectory = folder };
        start.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        if (!HasScreen) start.Environment["SDL_VIDEO_DRIVER"] = "dummy";
        var watch = Stopwatch.StartNew();
        using var process = Process.Start(start)!;
        string? line, last = null;
        while ((line = process.StandardOutput.ReadLine()) is not null && !line.StartsWith(Seen, StringComparison.Ordinal)) last = line;
        var time = watch.Elapsed.TotalMilliseconds;
        process.WaitForExit();
        Directory.Delete(folder, recursive: true);
        if (line is null) throw new NoWindowException(last ?? $"the process ended with {process.ExitCode}");
        return (time, double.Parse(line[Seen.Length..], CultureInfo.InvariantCulture));
    }

    static bool HasScreen => !OperatingSystem.IsLinux()
        || Environment.GetEnvironmentVariable("DISPLAY") is not null || Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is not null;

    static void End()
    {
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Seen} {Stopclock.Milliseconds}"));
        Environment.Exit(0);
    }

    /// <summary>Exits in the second frame step, when the first frame is on screen.</summary>
    sealed class EndAfterPicture : Component, IFrameStep
    {
        int steps;

        void IFrameStep.FrameStep()
        {
            if (++steps == 2) End();
        }
    }

    /// <summary>Exits when the game has its first answer from the server.</summary>
    sealed class EndAfterAnswer : Component, IFrameStep
    {
        void IFrameStep.FrameStep()
        {
            if (EVGlobal.Instance.Get<ILocalHub>().Connected) End();
        }
    }
}
