using SkiaSharp;

namespace Measure;

/// <summary>
/// Processor time (milliseconds) and allocation (bytes) per frame of a scene. On a busy machine the fastest frame is the most
/// reliable figure. Slow is the 95th percentile. Bytes is the median, since a timer's text allocates whenever it changes.
/// </summary>
/// <param name="Opening">The slowest frame of the first second; 0 if that was not measured.</param>
readonly record struct Cost(string Name, double Fastest, double Median, double Slow, long Bytes, double Opening = 0)
{
    /// <summary>Unmeasured frames that let the picture caches fill and the JIT compile the hot code.</summary>
    const int WarmUpFrames = 90;
    const int OpeningFrames = 60;

    static int Frames => Trial.Or(120);

    /// <param name="act">Runs before each frame and is included in the measurement.</param>
    /// <param name="open">Opens the screen, and is part of its first frame.</param>
    public static Cost Of(string name, Scene scene, Action? act = null, Action? open = null)
    {
        using var bitmap = new SKBitmap(scene.Display.Size.Width, scene.Display.Size.Height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Black); // the first touch of new memory is slow
        var opening = 0.0;
        for (var i = 0; open is not null && i < Trial.Or(OpeningFrames); i++)
        {
            opening = Math.Max(opening, Time(i == 0 ? open : null));
            Thread.Sleep(3); // the server answers meanwhile
        }
        for (var i = 0; i < Trial.Or(WarmUpFrames); i++) Time();
        var (times, bytes) = (new double[Frames], new long[Frames]);
        for (var i = 0; i < Frames; i++)
        {
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            times[i] = Time();
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - allocated;
        }
        Array.Sort(times);
        Array.Sort(bytes);
        return new(name, times[0], times[Frames / 2], times[Frames * 19 / 20], bytes[Frames / 2], opening);

        double Time(Action? first = null)
        {
            var start = Stopclock.Milliseconds;
            first?.Invoke();
            act?.Invoke();
            scene.Frame(1 / 60.0);
            scene.Display.Draw(canvas);
            return Stopclock.Milliseconds - start;
        }
    }

    public override string ToString() =>
        $"{Median,6:F2} ms a frame ({Fastest:F2} to {Slow:F2}), {Bytes} bytes"
        + (Opening > 0 ? $", {Opening:F0} ms the slowest at first" : "") + $": {Name}";
}
