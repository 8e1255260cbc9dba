using SkiaSharp;

namespace Engine;

/// <summary>
/// Limits the memory of decoded pictures: those not needed for the longest time are let go, and decoded anew when they are next drawn.
/// Without a GPU most are soon not needed, because their copies in <see cref="PictureCopies"/> are drawn instead.
/// </summary>
static class LoadedPictures
{
    const long MaxBytes = 48 << 20, BytesAfterwards = 32 << 20;

    /// <summary>Milliseconds for which a picture counts as in use.</summary>
    const int LeastAge = 2000;

    static readonly List<Picture> Pictures = [];
    static long bytes;

    /// <summary>Skia keeps smaller versions of pictures that it has scaled down. Few are needed again, because each copy is made once.</summary>
    static LoadedPictures() => SKGraphics.SetResourceCacheTotalByteLimit(4 << 20);

    public static void Add(Picture picture)
    {
        lock (Pictures)
        {
            Pictures.Add(picture);
            bytes += picture.Bytes;
            if (bytes > MaxBytes) Shrink();
        }
    }

    static void Shrink()
    {
        var (before, newest) = (Pictures.Count, Environment.TickCount64 - LeastAge);
        foreach (var picture in Pictures.OrderBy(static picture => picture.LastUse).ToList())
        {
            if (bytes <= BytesAfterwards || picture.LastUse >= newest) break;
            picture.Forget();
            bytes -= picture.Bytes;
            Pictures.Remove(picture);
        }
        if (Pictures.Count == before) return;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false); // the collector does not see how much the images hold
    }
}
