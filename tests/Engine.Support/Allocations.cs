namespace Tests;

public static class Allocations
{
    /// <summary>
    /// Bytes that the step allocates, as the minimum of four runs. The runtime allocates once when it recompiles a hot method,
    /// and that can happen in any run.
    /// </summary>
    public static long BytesOf(Action step) => Enumerable.Range(0, 4).Min(_ =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        step();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });
}
