using System.Diagnostics;
using SkiaSharp;

namespace Measure;

/// <summary>
/// Processor time (milliseconds) and allocation (bytes) per frame of a scene. On a busy machine the fastest frame is the most
/// reliable figure. Slow is the 95th percentile. Bytes is the median, since a timer's text allocates whenever it changes.
/// </summary>
readonly record struct Cost(string Name, double Fastest, double Median, double Slow, long Bytes)
{
    /// <summary>Unmeasured frames that let the picture caches fill and the JIT compile the hot code.</summary>
    const int WarmUpFrames = 90;
    const int Frames = 120;

    /// <param name="act">Runs before each frame and is included in the measurement.</param>
    public static Cost Of(string name, Scene scene, Action? act = null)
    {
        using var bitmap = new SKBitmap(scene.Display.Size.Width, scene.Display.Size.Height);
        using var canvas = new SKCanvas(bitmap);
        for (var i = 0; i < WarmUpFrames; i++) Step();
        var (times, bytes) = (new double[Frames], new long[Frames]);
        for (var i = 0; i < Frames; i++)
        {
            var (start, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            Step();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - allocated;
        }
        Array.Sort(times);
        Array.Sort(bytes);
        return new(name, times[0], times[Frames / 2], times[Frames * 19 / 20], bytes[Frames / 2]);

        void Step()
        {
            act?.Invoke();
            scene.Frame(1 / 60.0);
            scene.Display.Draw(canvas);
        }
    }

    public override string ToString() => $"{Median,6:F2} ms a frame ({Fastest:F2} to {Slow:F2}), {Bytes} bytes: {Name}";
}
