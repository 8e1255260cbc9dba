using SkiaSharp;

namespace Engine;

/// <summary>
/// Pictures as they lie on the screen, pixel for pixel. Without a graphics card that is drawn ten to thirty times as
/// fast as a picture that must be stretched, tinted or mirrored in every frame. A copy is made beside other work, and
/// only of what has rested for some frames: something that grows or pulses has another size in each of them.
/// </summary>
static class PictureCopies
{
    const long MaxBytes = 192 << 20;
    const int FramesBetweenSweeps = 60;

    /// <summary>What lies behind a window is not drawn in every frame.</summary>
    const int LongestGap = 8;

    static readonly Dictionary<Rendition, Copy> Copies = [];
    static long frame, bytes;

    /// <summary>For pictures of a scene that stands still: makes every copy when it is first asked for.</summary>
    public static bool AtOnce { get; set; }

    /// <summary>The copy, or null as long as there is none.</summary>
    public static SKImage? Find(in Rendition wanted)
    {
        var copy = CopyOf(wanted);
        if (!copy.IsBegun && (AtOnce || copy.RestedFrames >= wanted.Patience)) Begin(copy, wanted);
        return copy.Image;
    }

    public static Texture TextureOf(in Rendition wanted)
    {
        var copy = CopyOf(wanted);
        if (copy.Texture is { } texture) return texture;
        Count(copy, wanted);
        return copy.Texture = new Texture(wanted);
    }

    public static void EndFrame()
    {
        if (++frame % FramesBetweenSweeps == 0) Sweep();
    }

    static Copy CopyOf(in Rendition wanted)
    {
        if (!Copies.TryGetValue(wanted, out var copy)) Copies.Add(wanted, copy = new());
        if (copy.LastFrame < frame)
        {
            copy.RestedFrames = copy.LastFrame >= frame - LongestGap ? copy.RestedFrames + 1 : 0;
            copy.LastFrame = frame;
        }
        return copy;
    }

    static void Begin(Copy copy, Rendition wanted)
    {
        Count(copy, wanted);
        if (AtOnce) copy.Image = wanted.Render();
        else Task.Run(() => Make(copy, wanted));
    }

    static void Make(Copy copy, Rendition wanted)
    {
        try { copy.Image = wanted.Render(); }
        catch (Exception fault) { Log.Error($"Copying {wanted.Picture}", fault); }
    }

    static void Count(Copy copy, in Rendition wanted)
    {
        copy.IsBegun = true;
        bytes += wanted.Bytes;
        if (bytes > MaxBytes) Sweep();
    }

    /// <summary>Forgets what never came to a copy and, until there is room again, what was not drawn for longest.</summary>
    static void Sweep()
    {
        foreach (var (rendition, copy) in Copies)
            if (!copy.IsBegun && copy.LastFrame < frame - FramesBetweenSweeps) Copies.Remove(rendition);
        while (bytes > MaxBytes && Oldest() is { } oldest)
        {
            Copies.Remove(oldest, out var copy);
            bytes -= oldest.Bytes;
            copy!.Image?.Dispose();
            copy.Texture?.Dispose();
        }
    }

    /// <summary>Not one that is on the screen or still being made.</summary>
    static Rendition? Oldest()
    {
        Rendition? oldest = null;
        var lastFrame = frame - LongestGap;
        foreach (var (rendition, copy) in Copies)
            if (copy.IsDone && copy.LastFrame < lastFrame) (oldest, lastFrame) = (rendition, copy.LastFrame);
        return oldest;
    }

    sealed class Copy
    {
        public volatile SKImage? Image;
        public Texture? Texture;
        public bool IsBegun;
        public long LastFrame = -1;
        public int RestedFrames;

        public bool IsDone => Image is not null || Texture is not null;
    }
}
