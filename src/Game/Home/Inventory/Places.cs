namespace Game;

/// <summary>What lies on a shelf, in order, and the places after it that are free.</summary>
static class Places
{
    public static IEnumerable<T?> Of<T, TOrder>(IEnumerable<T> things, Func<T, TOrder> order, Func<AccountData, int> capacity) where T : class
    {
        T?[] taken = [.. things.OrderBy(order)];
        var all = EVGlobal.Instance.Get<HomeAccountDataProvider>().Data is { } account ? capacity(account) : 0;
        return taken.Concat(Enumerable.Repeat<T?>(null, Math.Max(0, all - taken.Length)));
    }
}
