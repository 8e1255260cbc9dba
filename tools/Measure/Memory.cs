using System.Diagnostics;

namespace Measure;

static class Memory
{
    public static string Now
    {
        get
        {
            var managed = GC.GetTotalMemory(true);
            using var process = Process.GetCurrentProcess();
            return $"{process.WorkingSet64 >> 20} MB of memory, {managed >> 20} of them managed,";
        }
    }
}
