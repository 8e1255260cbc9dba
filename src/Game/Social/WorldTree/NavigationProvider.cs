namespace Game;

/// <summary>
/// Fetches the surroundings of nodes in the player tree, and keeps the latest ones until the player leaves the tree's screen. Nobody may
/// change a frame.
/// </summary>
public sealed class NavigationProvider : GameComponent
{
    const int expirationCacheSize = 100;

    /// <summary>By the id of the central node, the least recently used first.</summary>
    readonly OrderedDictionary<long, NavigationFrame> navigationCache = [];

    long homeNodeId = -1;

    /// <summary>Incremented when frames that were requested earlier may be out of date.</summary>
    int treeVersion;

    protected override void Created()
    {
        LocalHub.EvtOnNewTreeCreated += OnNewTreeCreated;
        LocalHub.EvtOnUserMoved += OnUserMoved;
        Events<SystemEvents>().AccountDataAvailable += account => OnAccountDataAvailable(account).Forget("Finding the own place in the tree");
        Events<WorldTreeEvents>().StopTrees += ClearCache;
    }

    /// <param name="id">The central node; -1 for the player's own.</param>
    /// <param name="navHistory">The nodes from which the player has moved up, the latest first. Ignored for a cached frame.</param>
    /// <returns>Null if the server has sent none.</returns>
    public async Task<NavigationFrame?> GetFrame(long id, List<long>? navHistory = null)
    {
        if (id == -1) id = homeNodeId;
        if (navigationCache.Remove(id, out var known)) return navigationCache[id] = known; // now the most recently used
        while (navigationCache.Count >= expirationCacheSize) navigationCache.RemoveAt(0);

        var (settings, version) = (Service<UniversalSOProvider>().Get<NavigationSettings>(), treeVersion);
        var frame = await LocalHub.GetNavigationFrame(new()
        {
            CursorId = id,
            HorizontalShoulder = settings.horizontalShoulder,
            VerticalShoulder = settings.verticalShoulder,
            ChildrenNavigation = navHistory,
        });
        if (frame is not null && version == treeVersion) navigationCache.TryAdd(frame.Cursor.Cursor.Id, frame);
        return frame;
    }

    /// <summary>Asks the server even if the frame is known.</summary>
    public Task<NavigationFrame?> GetFrameAgain(long id, List<long> navHistory)
    {
        navigationCache.Remove(id);
        return GetFrame(id, navHistory);
    }

    /// <summary>The frame around the root of the node's tree; null if it has none.</summary>
    public async Task<NavigationFrame?> GetRoot(long id) => await LocalHub.GetRoot(id) is > 0 and var root ? await GetFrame(root) : null;

    public Task<NavigationFrame?> GetHome() => GetFrame(homeNodeId);

    /// <summary>
    /// After a move up, the row that the player has left stays as it was seen, above its parent, so that a move down leads back.
    /// </summary>
    /// <returns>The frame to show; <paramref name="next"/> itself after any other move.</returns>
    public NavigationFrame KeepWayBack(NavigationFrame left, NavigationFrame next)
    {
        var id = next.Cursor.Cursor.Id;
        if (left.Parents.FirstOrDefault()?.Cursor.Id != id) return next;
        var frame = new NavigationFrame
        {
            Cursor = next.Cursor,
            Left = next.Left,
            Right = next.Right,
            Class1CursorItem = next.Class1CursorItem,
            Parents = next.Parents,
            Children = [left.Cursor, .. left.Children.Take(1)],
        };
        if (navigationCache.ContainsKey(id)) navigationCache[id] = frame;
        return frame;
    }

    /// <summary>Drops the cached frames of the node and of its ancestors, and fetches them again.</summary>
    public async Task ReloadCache(long cursorId)
    {
        if (!navigationCache.TryGetValue(cursorId, out var frame)) return;
        var dropped = frame.Parents.Select(parent => parent.Cursor.Id).Where(navigationCache.ContainsKey).Prepend(cursorId).ToList();
        foreach (var id in dropped) navigationCache.Remove(id);
        await BusyServerCall.GetAsync(FetchAll(dropped));
    }

    async Task FetchAll(List<long> ids)
    {
        foreach (var id in ids) await GetFrame(id);
    }

    async Task OnAccountDataAvailable(AccountData account)
    {
        ClearCache(); // while the connection was lost, nobody told of moves
        if (await BusyServerCall.GetAsync(GetFrame(account.Id)) is { } own) homeNodeId = own.Cursor.Cursor.Id;
    }

    void OnNewTreeCreated(long userId) => OnTreeChanged(userId);

    void OnUserMoved(long userId, long parentId) => OnTreeChanged(userId, parentId);

    /// <summary>Any frame may show the moved node at its old place, so all are dropped. Those around its old and new place are needed next.</summary>
    void OnTreeChanged(params ReadOnlySpan<long> nodes)
    {
        treeVersion++;
        foreach (var node in nodes) ReloadCache(node).Forget("Reloading the player tree");
        navigationCache.Clear();
        Events<WorldTreeEvents>().RefreshNodes?.Invoke();
    }

    void ClearCache()
    {
        treeVersion++;
        navigationCache.Clear();
    }
}

/// <summary>How much of the player tree a frame holds, and how a row of it is drawn.</summary>
public sealed class NavigationSettings : SettingsTemplate
{
    /// <summary>The number of neighbours on each side of a node.</summary>
    public int horizontalShoulder { get; init; } = 2;

    /// <summary>The number of rows above and below the central one.</summary>
    public int verticalShoulder { get; init; } = 2;

    /// <summary>Degrees between two neighbours.</summary>
    public float wheelNeighbourAngle { get; init; } = 30;
}
