namespace Game;

/// <summary>The drop target on the storeroom button: an item dropped on it moves to the storeroom.</summary>
public sealed class StoreroomDropSite : DropSite
{
    protected override void OnDrop(PointerEvent pointer)
    {
        Debug.Log(this, $"Dropped object is {pointer.Dragged?.Name}");
        Events<RoomEvents>().DropOnStoreroom?.Invoke();
    }
}
