using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The memory that the C library manages, such as that of Skia and SDL.</summary>
public static partial class NativeHeap
{
    const int MostPools = -8;

    /// <summary>
    /// Makes all threads share four pools. By default each has one of its own on Linux, and none returns what has been freed, which takes 100 MB
    /// in an hour. Has no effect once the process has many threads.
    /// </summary>
    public static void SharePools()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = SetOption(MostPools, 4); }
        catch (EntryPointNotFoundException) { } // another C library, without such pools
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
