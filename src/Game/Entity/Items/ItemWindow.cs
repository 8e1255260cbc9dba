namespace Game;

/// <summary>A panel of an item window. <see cref="Setup"/> is called again whenever the item changes.</summary>
public interface IItemPanel
{
    /// <param name="item">Null clears the panel.</param>
    void Setup(Item? item);
}

/// <summary>
/// A window that shows a room item on all of its <see cref="IItemPanel"/>s and refreshes them when the item changes. Each panel requests
/// its own data from the server.
/// </summary>
public abstract class ItemWindow<TEvents>(Action<TEvents, EVEvent<Item>> openOn, Action<TEvents, EVEvent> closeOn)
    : EventWindow<TEvents, Item>(openOn, closeOn) where TEvents : class, IEventProvider, new()
{
    const long None = -1;

    IItemPanel[] panels = [];
    long currentItemId = None;

    /// <summary>The tab selected when the window opens; optional.</summary>
    public Term initialPanel { get; init; }

    /// <summary>Whether this window handles the given item.</summary>
    protected abstract bool ItemRealm(Item item);

    protected override void Created()
    {
        base.Created();
        panels = [.. Owner.All<IItemPanel>()];
        Events<RoomEvents>().UpdateItemView += OnUpdateItemView;
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        Events<SystemEvents>().AccountDataAvailable += _ =>
        {
            if (Element.IsVisible && currentItemId != None) UpdateItemView(currentItemId);
        };
        Events<SystemEvents>().AccountDataUnavailable += () => currentItemId = None;
    }

    /// <summary>Opens the window for an item. Ignored while the window is already open.</summary>
    protected override void Open(Item item)
    {
        if (Element.IsVisible || !ItemRealm(item)) return;
        base.Open(item);
        currentItemId = item.Id;
        ClearItemView();
        UpdateItemView(item.Id);
        if (initialPanel != default) Events<RoomEvents>().SwitchPanel(initialPanel);
    }

    protected virtual void OnGameContextActivated(string name, long arg)
    {
        if (name == nameof(HomeRoomGameContext)) ClearItemView();
    }

    public void ClearItemView() => Show(null);

    /// <summary>Shows the room item with this id; empties the panels if there is none. An item of another window changes nothing.</summary>
    public void UpdateItemView(long itemId)
    {
        var account = Service<HomeAccountDataProvider>().Data;
        var item = account?.LoungeItems.Concat(account.DecorationItems).FirstOrDefault(item => item.Id == itemId);
        if (item is null || ItemRealm(item)) Show(item);
    }

    void OnUpdateItemView(long itemId)
    {
        Log.Info($"[{GetType().Name}.{nameof(OnUpdateItemView)}] Updating item {itemId} view");
        if (Element.IsVisible && itemId == currentItemId) UpdateItemView(itemId);
    }

    void Show(Item? item)
    {
        foreach (var panel in panels) panel.Setup(item);
    }
}
