namespace Game;

/// <summary>Shows the stored and received items, and applies the server's pushes to those two lists.</summary>
public sealed class StoreroomWindow() : EventWindow<StoreroomWindowEvents>(
    (storeroom, open) => storeroom.OpenStoreroomWindow += open, (storeroom, close) => storeroom.CloseStoreroomWindow += close)
{
    public required StoreroomItemsPanelScrollView storeroomItemsPanelScrollView { get; init; }
    public required ReceivedItemsPanelScrollView receivedItemsPanelScrollView { get; init; }
    public required SceneObject noStoredItemMessage { get; init; }
    public required SceneObject noNewVirtualItemMessage { get; init; }

    protected override void Created()
    {
        base.Created();
        LocalHub.EvtOnItemAddedToStoreroom += item => ChangeAndRefresh(account => account.StoreroomItems.Add(item));
        LocalHub.EvtOnItemRemovedFromStoreroom += itemId => ChangeAndRefresh(account => Remove(account.StoreroomItems, itemId));
        LocalHub.EvtOnItemAddedToVirtual += item => ChangeAndRefresh(account => account.VirtualItems.Add(item));
        LocalHub.EvtOnItemRemovedFromVirtual += itemId => ChangeAndRefresh(account => Remove(account.VirtualItems, itemId));
        LocalHub.EvtOnStoreroomStorageChanged += _ => Refresh();
        Events<SystemEvents>().AccountDataAvailable += _ => Refresh(); // a new login replaces all item objects
    }

    protected override void Open()
    {
        if (element.IsVisible) return;
        base.Open();
        Refresh();
        Events<RoomEvents>().SwitchPanel(Terms.Screens.StoreroomWindow_StoredItemsTab);
    }

    void ChangeAndRefresh(Action<AccountData> change)
    {
        if (Service<HomeAccountDataProvider>().Change(change)) Refresh();
    }

    /// <summary>Does nothing while the window is closed; opening it refreshes it.</summary>
    void Refresh()
    {
        if (!element.IsVisible || Account is not { } account) return;
        storeroomItemsPanelScrollView.Setup(account.StoreroomItems, account.MaxStoreroomStorage);
        receivedItemsPanelScrollView.Setup(account.VirtualItems);
        noStoredItemMessage.Active = account.StoreroomItems.Count == 0;
        noNewVirtualItemMessage.Active = account.VirtualItems.Count == 0;
        Events<StoreroomWindowEvents>().SetReceivedItemsTabActive?.Invoke(account.VirtualItems.Count > 0);
    }

    static void Remove(List<Item> items, long itemId)
    {
        if (items.Find(item => item.Id == itemId) is { } gone) items.Remove(gone);
    }
}

public sealed class StoreroomWindowButton() : EventButton<StoreroomWindowEvents>(storeroom => storeroom.OpenStoreroomWindow?.Invoke());

public sealed class StoreroomWindowCloseButton() : EventButton<StoreroomWindowEvents>(storeroom => storeroom.CloseStoreroomWindow?.Invoke());

public sealed class StoreroomWindowContextCheck() : WindowContextCheck<StoreroomWindowEvents>(
    (storeroom, open) => storeroom.OpenStoreroomWindow += open, (storeroom, close) => storeroom.CloseStoreroomWindow += close);

/// <summary>Hides the sell, withdraw and add cell buttons during the tutorial.</summary>
public sealed class StoreroomInterfaceActivator()
    : EventHider<StoreroomWindowEvents>((storeroom, show) => storeroom.SetButtonInterfaceActive += show);

public sealed class StoreroomButtonInterfaceActivator() : EventHider<RoomEvents>((room, show) => room.SetStoreroomButtonInterfaceActive += show);

public sealed class ReceivedItemsTabSelectionHider()
    : EventHider<StoreroomWindowEvents>((storeroom, show) => storeroom.SetReceivedItemsTabActive += show);

/// <summary>The badge for a new item in the storeroom. Opening the window clears it.</summary>
public sealed class StoreroomNotifier() : EventNotifier<StoreroomWindowEvents>((storeroom, show) => storeroom.SetStoreroomNotifierActive += show)
{
    protected override void EventsSubscription()
    {
        base.EventsSubscription();
        Events<StoreroomWindowEvents>().OpenStoreroomWindow += DeactivateNotifier;
    }
}
