namespace Game;

/// <summary>The cells of a storage: its entries in order, then null for each empty cell up to the capacity.</summary>
static class StorageCells
{
    /// <summary>More than any storage has. Each cell is an object, and a wrong number must not create so many that the game stands still.</summary>
    const int Most = 500;

    public static IEnumerable<T?> Of<T, TOrder>(IEnumerable<T> entries, Func<T, TOrder> order, int capacity) where T : class
    {
        T?[] taken = [.. entries.OrderBy(order)];
        return taken.Concat(Enumerable.Repeat<T?>(null, Math.Clamp(capacity - taken.Length, 0, Most)));
    }
}
