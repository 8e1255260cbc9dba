namespace Game;

/// <summary>A panel of an item window. <see cref="Setup"/> is called again whenever the item changes.</summary>
public interface IItemPanel
{
    /// <param name="item">Null clears the panel.</param>
    void Setup(Item? item);
}

/// <summary>
/// A window that shows a room item on all of its <see cref="IItemPanel"/>s and refreshes them when the item changes. Each panel requests
/// its own data from the server. A subclass subscribes the open and close handlers to its events.
/// </summary>
public abstract class ItemWindow : GameComponent
{
    const long None = -1;

    IItemPanel[] panels = [];
    long currentItemId = None;

    /// <summary>The tab selected when the window opens; optional.</summary>
    public Term initialPanel { get; init; }

    WindowElement window => field ??= Owner.Get<WindowElement>();

    /// <summary>Whether this window handles the given item.</summary>
    protected abstract bool ItemRealm(Item item);

    protected override void Created()
    {
        panels = [.. Owner.All<IItemPanel>()];
        Events<RoomEvents>().UpdateItemView += OnUpdateItemView;
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        Events<SystemEvents>().AccountDataAvailable += _ =>
        {
            if (window.IsVisible && currentItemId != None) UpdateItemView(currentItemId);
        };
        Events<SystemEvents>().AccountDataUnavailable += () => currentItemId = None;
    }

    /// <summary>Opens the window for an item. Ignored while the window is already open.</summary>
    protected void OnOpenItemManipulationWindow(Item item)
    {
        if (window.IsVisible || !ItemRealm(item)) return;
        Owner.SiblingIndex = int.MaxValue;
        window.Show();
        currentItemId = item.Id;
        ClearItemView();
        UpdateItemView(item.Id);
        if (initialPanel != default) Events<RoomEvents>().SwitchPanel(initialPanel);
    }

    /// <summary>The panels keep the item while the window fades out; the next opening clears them.</summary>
    protected void OnCloseItemWindow() => window.Hide();

    protected virtual void OnGameContextActivated(string name, long arg)
    {
        if (name == nameof(HomeRoomGameContext)) ClearItemView();
    }

    public void ClearItemView() => Show(null);

    /// <summary>Shows the room item with this id; empties the panels if there is none. An item of another window changes nothing.</summary>
    public void UpdateItemView(long itemId)
    {
        var item = Service<HomeAccountDataProvider>().FindRoomItem(itemId);
        if (item is null || ItemRealm(item)) Show(item);
    }

    void OnUpdateItemView(long itemId)
    {
        Log.Info($"[{GetType().Name}.{nameof(OnUpdateItemView)}] Updating item {itemId} view");
        if (window.IsVisible && itemId == currentItemId) UpdateItemView(itemId);
    }

    void Show(Item? item)
    {
        foreach (var panel in panels) panel.Setup(item);
    }
}
