namespace Game;

/// <summary>Stands on the storeroom's button: things dropped there are put away.</summary>
public sealed class StoreroomDropSite : DropSite
{
    protected override void OnDrop(PointerEvent pointer)
    {
        Log.Info($"[{nameof(StoreroomDropSite)}.{nameof(OnDrop)}] Dropped object is {pointer.Dragged?.Name}");
        Events<RoomEvents>().DropOnStoreroom?.Invoke();
    }
}
