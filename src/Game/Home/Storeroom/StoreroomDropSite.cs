namespace Game;

/// <summary>Stands on the storeroom's button: things dropped there are put away.</summary>
public sealed class StoreroomDropSite : DropSite
{
    protected override void OnDrop(PointerEvent pointer)
    {
        Debug.Log(this, $"Dropped object is {pointer.Dragged?.Name}");
        Events<RoomEvents>().DropOnStoreroom?.Invoke();
    }
}
