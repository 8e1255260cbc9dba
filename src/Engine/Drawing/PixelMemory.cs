using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Memory for the pixels of one image. On Linux it comes from the system itself: the C library would keep more than a hundred megabytes of what
/// has been freed. Large images get pages of 2 MB, which makes filling a background many times faster.
/// </summary>
readonly unsafe partial struct PixelMemory
{
    const int LeastMapped = 128 << 10, LargePage = 2 << 20;
    const int ReadAndWrite = 3, PrivateAndAnonymous = 0x22, UseLargePages = 14;

    public PixelMemory(SKImageInfo info)
    {
        Info = info;
        if (!IsMapped)
        {
            Address = (nint)NativeMemory.AllocZeroed((nuint)info.BytesSize);
            return;
        }
        Address = Map(0, MappedSize, ReadAndWrite, PrivateAndAnonymous, -1, 0);
        if (Address == -1) throw new InsufficientMemoryException();
        if (info.BytesSize >= LargePage) _ = Advise(Address, (nuint)(info.BytesSize / LargePage * LargePage), UseLargePages);
    }

    public SKImageInfo Info { get; }
    public nint Address { get; }

    bool IsMapped => OperatingSystem.IsLinux() && Info.BytesSize >= LeastMapped;

    /// <summary>The system aligns a block to large pages only if its size is a multiple of theirs. What is never touched takes no memory.</summary>
    nuint MappedSize => (nuint)(Info.BytesSize < LargePage ? Info.BytesSize : (Info.BytesSize + LargePage - 1) / LargePage * LargePage);

    /// <summary>Returns an image that owns the memory. If no pixel is transparent, it is drawn faster than others.</summary>
    public SKImage ToImage()
    {
        var memory = this;
        using var pixels = new SKPixmap(Info, Address);
        using var opaque = pixels.ComputeIsOpaque() ? pixels.WithAlphaType(SKAlphaType.Opaque) : null;
        return SKImage.FromPixels(opaque ?? pixels, (_, _) => memory.Free());
    }

    public void Free()
    {
        if (IsMapped) _ = Unmap(Address, MappedSize);
        else NativeMemory.Free((void*)Address);
    }

    [LibraryImport("libc", EntryPoint = "mmap")]
    private static partial nint Map(nint address, nuint size, int protection, int kind, int file, nint offset);

    [LibraryImport("libc", EntryPoint = "munmap")]
    private static partial int Unmap(nint address, nuint size);

    [LibraryImport("libc", EntryPoint = "madvise")]
    private static partial int Advise(nint address, nuint size, int advice);
}
