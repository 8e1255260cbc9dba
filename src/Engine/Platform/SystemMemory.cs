using System.Runtime.InteropServices;

namespace Engine;

/// <summary>How the C library of Linux manages the memory of pictures.</summary>
static partial class SystemMemory
{
    const int TrimThreshold = -1, MapThreshold = -3;

    /// <summary>
    /// Gives blocks from this size on back to the system as soon as they are freed. By default the library raises the threshold with each such
    /// block, and keeps hundreds of megabytes. Layers of the screen, which come and go in every frame, should be below it.
    /// </summary>
    public static void ReturnLargeBlocks(int size)
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetOption(MapThreshold, size);
            _ = SetOption(TrimThreshold, 64 << 20);
        }
        catch (EntryPointNotFoundException) { } // another C library, without this habit
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
