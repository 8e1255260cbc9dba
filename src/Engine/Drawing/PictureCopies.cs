using SkiaSharp;

namespace Engine;

/// <summary>
/// A cache of pictures already scaled, tinted and mirrored as they appear on screen. Without a GPU such a copy draws 10 to 30 times faster.
/// Copies are rendered in the background, and only for renditions that stay the same for several frames.
/// </summary>
static class PictureCopies
{
    const long MaxBytes = 48 << 20;
    const int FramesBetweenSweeps = 60;

    /// <summary>Frames for which an undrawn copy still counts as in use; <see cref="DimmedBackground"/> skips frames.</summary>
    const int LongestGap = 8;

    static readonly Dictionary<Rendition, Copy> Copies = [];
    static long frame, bytes;

    /// <summary>Renders each copy synchronously on its first request, for still images.</summary>
    public static bool AtOnce { get; set; }

    /// <summary>Returns the copy, or null if it is not ready yet.</summary>
    public static SKImage? Find(in Rendition wanted)
    {
        var copy = CopyOf(wanted);
        if (!copy.IsBegun && (AtOnce || copy.StableFrames >= wanted.FramesBeforeCopy)) Begin(copy, wanted);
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
            copy.StableFrames = copy.LastFrame >= frame - LongestGap ? copy.StableFrames + 1 : 0;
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

    /// <summary>Removes stale entries without a copy, then the least recently drawn copies until the cache fits its limit.</summary>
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

    /// <summary>Returns the least recently drawn rendition whose copy is finished and not in use, or null.</summary>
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
        public int StableFrames;

        public bool IsDone => Image is not null || Texture is not null;
    }
}
