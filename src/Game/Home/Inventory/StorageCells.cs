namespace Game;

/// <summary>The cells of a storage: its entries in order, then null for each empty cell up to the capacity.</summary>
static class StorageCells
{
    public static IEnumerable<T?> Of<T, TOrder>(IEnumerable<T> entries, Func<T, TOrder> order, Func<AccountData, int> capacity) where T : class
    {
        T?[] taken = [.. entries.OrderBy(order)];
        var all = EVGlobal.Instance.Get<HomeAccountDataProvider>().Data is { } account ? capacity(account) : 0;
        return taken.Concat(Enumerable.Repeat<T?>(null, Math.Max(0, all - taken.Length)));
    }
}
