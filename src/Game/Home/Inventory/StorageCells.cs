namespace Game;

/// <summary>The cells of a storage: its entries in order, then null for each empty cell up to the capacity.</summary>
static class StorageCells
{
    public static IEnumerable<T?> Of<T, TOrder>(IEnumerable<T> entries, Func<T, TOrder> order, int capacity) where T : class
    {
        T?[] taken = [.. entries.OrderBy(order)];
        return taken.Concat(Enumerable.Repeat<T?>(null, Math.Max(0, capacity - taken.Length)));
    }
}
