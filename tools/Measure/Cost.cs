using System.Diagnostics;
using SkiaSharp;

namespace Measure;

/// <summary>
/// What the frames of a scene take of the processor, in milliseconds and bytes. On a busy machine the fastest frame tells
/// most. Now and then a clock on the screen says another time; the usual frame should allocate nothing.
/// </summary>
readonly record struct Cost(string Name, double Fastest, double Median, double Slow, long Bytes)
{
    /// <summary>Until every picture has its copy and the runtime has compiled what is busy.</summary>
    const int FramesBefore = 90;
    const int Frames = 120;

    /// <param name="act">What happens before each frame.</param>
    public static Cost Of(string name, Scene scene, Action? act = null)
    {
        using var bitmap = new SKBitmap(scene.Display.Size.Width, scene.Display.Size.Height);
        using var canvas = new SKCanvas(bitmap);
        for (var i = 0; i < FramesBefore; i++) Step();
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
