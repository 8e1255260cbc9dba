using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Measure;

/// <summary>
/// Processor time of the calling thread, which a busy machine hardly changes. Waiting, as for a picture that another thread decodes, is not
/// counted. Only Linux tells it exactly enough; elsewhere this is the elapsed time.
/// </summary>
static partial class Stopclock
{
    const int ThreadProcessorTime = 3;

    public static double Milliseconds =>
        OperatingSystem.IsLinux() && GetTime(ThreadProcessorTime, out var time) == 0
            ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
            : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out Time time);

    struct Time
    {
        public nint Seconds, Nanoseconds;
    }
}
