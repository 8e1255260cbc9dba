using System.Diagnostics;
using Thornwick;

namespace Measure;

/// <summary>
/// Measures the time from the start of a process to the first frame in its window. Each run starts this program again as a
/// child process.
/// </summary>
static class FirstPicture
{
    public const string Option = "--first-picture";

    const string Empty = "empty", Picture = "picture", Game = "game", Seen = "seen";
    const int Tries = 5;

    public static void Report(TextWriter report)
    {
        var tries = Enumerable.Range(0, Tries).Select(_ => new[] { Empty, Picture, Game }.Select(Time).ToArray()).ToList();
        double Median(int what) => tries.Select(times => times[what]).Order().ElementAt(Tries / 2);
        report.WriteLine($"{Median(0):F0} ms to an empty window, {Median(1):F0} to the game's first picture, {Median(2):F0} to its start screen");
    }

    /// <summary>Runs in the child process: opens the window and exits as soon as the requested content has been shown.</summary>
    public static void Show(string what)
    {
        if (what == Empty)
        {
            using var empty = new GameWindow("Measure", Painter.Best);
            empty.Run(static () => new Scene(new Display()).Load(new SceneObject("End")[new EndAfterPicture()]));
        }
        using var window = Thornwick.Program.OpenWindow(Painter.Best);
        if (what == Picture) End();
        var folder = Directory.CreateTempSubdirectory("measure").FullName;
        using var game = new LocalGame(folder);
        Thornwick.Program.Prepare();
        window.Run(() => game.Build().Load(new SceneObject("End")[new EndAfterPicture(folder)]));
    }

    static double Time(string what)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(FirstPicture).Assembly.Location, Option, what]) { RedirectStandardOutput = true };
        start.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        if (!HasScreen) start.Environment["SDL_VIDEO_DRIVER"] = "dummy";
        var watch = Stopwatch.StartNew();
        using var process = Process.Start(start)!;
        while (process.StandardOutput.ReadLine() is { } line && line != Seen) { }
        var time = watch.Elapsed.TotalMilliseconds;
        process.WaitForExit();
        return time;
    }

    static bool HasScreen => !OperatingSystem.IsLinux()
        || Environment.GetEnvironmentVariable("DISPLAY") is not null || Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is not null;

    static void End()
    {
        Console.WriteLine(Seen);
        Environment.Exit(0);
    }

    /// <summary>Exits in the second frame step, when the first frame is on screen.</summary>
    sealed class EndAfterPicture(string? folder = null) : Component, IFrameStep
    {
        int steps;

        void IFrameStep.FrameStep()
        {
            if (++steps < 2) return;
            if (folder is not null) Directory.Delete(folder, recursive: true);
            End();
        }
    }
}
