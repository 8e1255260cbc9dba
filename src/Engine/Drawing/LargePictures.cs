namespace Engine;

/// <summary>
/// Limits the memory of decoded backgrounds: those not needed for the longest time are let go, and decoded anew when they are next drawn.
/// Without a GPU a background is soon not needed, because its copy in <see cref="PictureCopies"/> is drawn instead.
/// </summary>
static class LargePictures
{
    const long MaxBytes = 128 << 20;

    /// <summary>Bytes from which a picture is large. Those have a file of their own.</summary>
    const int LeastBytes = 12 << 20;

    /// <summary>Milliseconds for which a picture counts as in use.</summary>
    const int LeastAge = 2000;

    static readonly List<Picture> Loaded = [];

    static LargePictures() => SystemMemory.ReturnLargeBlocks(LeastBytes);

    public static void Add(Picture picture, long size)
    {
        if (size < LeastBytes) return;
        lock (Loaded)
        {
            Loaded.Add(picture);
            Loaded.Sort(static (one, other) => one.LastUse.CompareTo(other.LastUse));
            var old = Loaded.TakeWhile((picture, index) =>
                (Loaded.Count - index) * size > MaxBytes && picture.LastUse < Environment.TickCount64 - LeastAge).ToList();
            if (old.Count == 0) return;
            foreach (var unused in old) unused.Forget();
            Loaded.RemoveRange(0, old.Count);
        }
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false); // the collector does not see how much the images hold
    }
}
