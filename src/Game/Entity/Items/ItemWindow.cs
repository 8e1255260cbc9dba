namespace Game;

/// <summary>A piece of an item window. It is told again whenever something about the thing has changed.</summary>
public interface IItemPanel
{
    /// <param name="item">Null: it shows nothing.</param>
    void Setup(Item? item);
}

/// <summary>
/// Shows a thing of the room on all panels that stand in the window, and follows it: each of them asks the server for what
/// it needs, and whatever the player changes comes back as a push.
/// </summary>
public abstract class ItemWindow<TEvents>(Action<TEvents, EVEvent<Item>> openOn, Action<TEvents, EVEvent> closeOn)
    : EventWindow<TEvents, Item>(openOn, closeOn) where TEvents : class, IEventProvider, new()
{
    const long None = -1;

    IItemPanel[] panels = [];
    long currentItemId = None;

    /// <summary>The tab of the page on which it opens, if it has pages.</summary>
    public Term initialPanel { get; init; }

    /// <summary>Whether the window is for things like this one.</summary>
    protected abstract bool ItemRealm(Item item);

    protected override void Created()
    {
        base.Created();
        panels = [.. Owner.All<IItemPanel>()];
        Events<RoomEvents>().UpdateItemView += OnUpdateItemView;
        Events<SystemEvents>().AccountDataAvailable += _ => UpdateItemView();
        Events<SystemEvents>().AccountDataUnavailable += () => currentItemId = None;
    }

    /// <summary>While it is open, it stays with its thing.</summary>
    protected override void Open(Item item)
    {
        if (Element.IsVisible || !ItemRealm(item)) return;
        base.Open(item);
        currentItemId = item.Id;
        Show(null);
        UpdateItemView();
        if (initialPanel != default) Events<RoomEvents>().SwitchPanel(initialPanel);
    }

    void OnUpdateItemView(long itemId)
    {
        Log.Info($"[{GetType().Name}.{nameof(OnUpdateItemView)}] Updating item {itemId} view");
        if (itemId == currentItemId) UpdateItemView();
    }

    void UpdateItemView()
    {
        if (!Element.IsVisible || currentItemId == None || Service<HomeAccountDataProvider>().Data is not { } account) return;
        Show(account.LoungeItems.Concat(account.DecorationItems).FirstOrDefault(item => item.Id == currentItemId));
    }

    void Show(Item? item)
    {
        foreach (var panel in panels) panel.Setup(item);
    }
}
