namespace Tests;

static class Habit
{
    /// <summary>
    /// What a step allocates each time. The runtime allocates a little itself, once, when it has compiled a busy method anew;
    /// under load that comes late.
    /// </summary>
    public static long BytesOf(Action step) => Enumerable.Range(0, 4).Min(_ =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        step();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });
}
