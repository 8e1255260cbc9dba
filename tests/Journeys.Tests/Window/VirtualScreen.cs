using System.Buffers.Binary;
using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tests;

/// <summary>For what needs a real window. It is skipped where the tools for that are not installed.</summary>
sealed class ScreenFactAttribute : FactAttribute
{
    public ScreenFactAttribute() => Skip = VirtualScreen.MissingTool is { } tool ? $"{tool} is not installed" : null;
}

/// <summary>A screen in memory, with mouse and keyboard, on which programs open their real windows.</summary>
sealed class VirtualScreen : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("screen").FullName;
    readonly string display;
    readonly Process screen;
    readonly Process windowManager;

    public VirtualScreen()
    {
        screen = Start("Xvfb", "-displayfd", "1", "-screen", "0", "1600x900x24", "-nolisten", "tcp", "-fbdir", folder);
        display = ":" + screen.StandardOutput.ReadLine();
        windowManager = Start("openbox");
    }

    public static string? MissingTool { get; } = new[] { "Xvfb", "openbox", "xdotool" }.FirstOrDefault(static tool =>
        !Environment.GetEnvironmentVariable("PATH")!.Split(Path.PathSeparator).Any(folder => File.Exists(Path.Combine(folder, tool))));

    public Process Start(string program, params string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true };
        start.Environment["DISPLAY"] = display;
        start.Environment["XDG_RUNTIME_DIR"] = folder;
        start.Environment["SDL_VIDEO_DRIVER"] = "x11";
        start.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        var process = Process.Start(start)!;
        process.BeginErrorReadLine(); // else a talkative program waits for a reader
        return process;
    }

    /// <summary>Waits for a window with this title.</summary>
    public string FindWindow(string title) => Tell("search", "--sync", "--onlyvisible", "--name", $"^{title}$").Split('\n')[^1];

    /// <summary>Like a hand: a window manager tells of a click without any length twice.</summary>
    /// <param name="place">Pixels from the window's lower left corner.</param>
    public void Click(string window, Vector2 place) =>
        Tell("mousemove", "--window", window, $"{place.X:0}", $"{AreaOf(window).Height - place.Y:0}", "sleep", "0.1", "mousedown", "1", "sleep", "0.1", "mouseup", "1");

    public void Press(string key) => Tell("key", key);

    /// <summary>What the window shows at this moment. The mouse moves out of the way.</summary>
    public SKBitmap Photograph(string window)
    {
        var area = AreaOf(window);
        Tell("mousemove", "0", "0");

        // The screen lies in a file: a head of big-endian numbers, the colours, then the pixels.
        var shot = File.ReadAllBytes(Path.Combine(folder, "Xvfb_screen0"));
        var head = MemoryMarshal.Cast<byte, int>(shot)[..25].ToArray();
        BinaryPrimitives.ReverseEndianness(head, head);
        var (headSize, width, height, rowSize, colours) = (head[0], head[4], head[5], head[12], head[19]);

        using var whole = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque));
        Marshal.Copy(shot, headSize + colours * 12, whole.GetPixels(), rowSize * height);
        using var part = new SKBitmap();
        whole.ExtractSubset(part, area);
        return part.Copy();
    }

    /// <summary>The place that xdotool tells for a window is that of its frame; the mouse finds the real one.</summary>
    SKRectI AreaOf(string window)
    {
        var corner = Numbers("mousemove", "--window", window, "0", "0", "getmouselocation", "--shell");
        var size = Numbers("getwindowgeometry", "--shell", window);
        return SKRectI.Create(corner["X"], corner["Y"], size["WIDTH"], size["HEIGHT"]);
    }

    Dictionary<string, int> Numbers(params string[] words) =>
        Tell(words).Split('\n').Select(static line => line.Split('=')).ToDictionary(static pair => pair[0], static pair => int.Parse(pair[1]));

    string Tell(params string[] words)
    {
        using var tool = Start("xdotool", words);
        var answer = tool.StandardOutput.ReadToEnd().Trim();
        tool.WaitForExit();
        return tool.ExitCode == 0 ? answer : throw new InvalidOperationException($"xdotool {string.Join(' ', words)} has failed");
    }

    public void Dispose()
    {
        foreach (var process in (Process[])[windowManager, screen])
        {
            process.Kill();
            process.WaitForExit();
            process.Dispose();
        }
        Directory.Delete(folder, recursive: true);
    }
}
