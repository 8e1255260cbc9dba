using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tests;

/// <summary>A test that needs a real window. Skipped where Xvfb, openbox, xdotool or one of its own tools is missing.</summary>
sealed class ScreenFactAttribute : FactAttribute
{
    public ScreenFactAttribute(params string[] tools) =>
        Skip = VirtualScreen.Tools.Concat(tools).FirstOrDefault(static tool => !VirtualScreen.Has(tool)) is { } tool ? $"{tool} is not installed" : null;
}

/// <summary>A virtual X display with mouse and keyboard, on which programs open real windows.</summary>
sealed class VirtualScreen : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("screen").FullName;
    readonly string display;
    readonly Process screen;
    readonly Process windowManager;
    readonly ConcurrentQueue<string?> errors = [];

    public VirtualScreen()
    {
        // Without -noreset the server starts anew whenever its last client leaves, such as xdotool, and turns away who is just connecting.
        screen = Start("Xvfb", "-displayfd", "1", "-noreset", "-screen", "0", "1600x900x24", "-nolisten", "tcp", "-fbdir", folder);
        display = ":" + screen.StandardOutput.ReadLine();
        windowManager = Start("openbox");
    }

    /// <summary>What all programs on this screen have written to stderr.</summary>
    public string Errors => string.Join('\n', errors);

    public static string[] Tools => ["Xvfb", "openbox", "xdotool"];

    public static bool Has(string tool) =>
        Environment.GetEnvironmentVariable("PATH")!.Split(Path.PathSeparator).Any(folder => File.Exists(Path.Combine(folder, tool)));

    public Process Start(string program, params string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments)
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true
        };
        start.Environment["DISPLAY"] = display;
        start.Environment["XDG_RUNTIME_DIR"] = folder;
        start.Environment["SDL_VIDEO_DRIVER"] = "x11";
        start.Environment["SDL_AUDIO_DRIVER"] = "dummy";
        var process = Process.Start(start)!;
        process.ErrorDataReceived += (_, line) => errors.Enqueue(line.Data);
        process.BeginErrorReadLine(); // a full stderr pipe would block the program
        return process;
    }

    /// <summary>Waits for a window with this title. A search fails also when any other window closes meanwhile, as they do at the start.</summary>
    public string FindWindow(string title)
    {
        string? found = null;
        HangGuard.RepeatUntil(() => (found = TryXdotool("search", "--onlyvisible", "--name", $"^{title}$")) is not null, () => Thread.Sleep(100));
        return found!.Split('\n')[^1];
    }

    /// <summary>Clicks, holding the button as long as a person does: the window manager may report shorter clicks twice.</summary>
    /// <param name="place">Pixels from the window's lower left corner.</param>
    public void Click(string window, Vector2 place) =>
        Xdotool("mousemove", "--window", window, $"{place.X:0}", $"{AreaOf(window).Height - place.Y:0}",
            "sleep", "0.1", "mousedown", "1", "sleep", "0.05", "mouseup", "1");

    public void Press(string key) => Xdotool("key", key);

    /// <summary>Captures the window, after moving the mouse pointer out of it.</summary>
    public SKBitmap Screenshot(string window)
    {
        var area = AreaOf(window);
        Xdotool("mousemove", "0", "0");

        // The framebuffer file holds a big-endian header, the colour map, then the pixels.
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

    /// <summary>The window's client area. xdotool reports the frame's position, so the corner is found by moving the mouse there.</summary>
    SKRectI AreaOf(string window)
    {
        var corner = Numbers("mousemove", "--window", window, "0", "0", "getmouselocation", "--shell");
        var size = Numbers("getwindowgeometry", "--shell", window);
        return SKRectI.Create(corner["X"], corner["Y"], size["WIDTH"], size["HEIGHT"]);
    }

    Dictionary<string, int> Numbers(params string[] words) =>
        Xdotool(words).Split('\n').Select(static line => line.Split('=')).ToDictionary(static pair => pair[0], static pair => int.Parse(pair[1]));

    string Xdotool(params string[] words) =>
        TryXdotool(words) ?? throw new InvalidOperationException($"xdotool {string.Join(' ', words)} has failed");

    string? TryXdotool(params string[] words)
    {
        using var tool = Start("xdotool", words);
        var answer = tool.StandardOutput.ReadToEnd().Trim();
        tool.WaitForExit();
        return tool.ExitCode == 0 ? answer : null;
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
