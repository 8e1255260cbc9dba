using System.Numerics;

namespace Game;

/// <summary>Also forwards drops on the storeroom button, which is UI and has no collider, to the dragged item.</summary>
public sealed class HomeRoomGameContextNavigator : GameContextNavigator
{
    protected override void SubscribeNavigationEvents()
    {
        base.SubscribeNavigationEvents();
        Events<RoomEvents>().DropOnStoreroom += OnDropOnStoreroom;
    }

    protected override void UnsubscribeNavigationEvents()
    {
        Events<RoomEvents>().DropOnStoreroom -= OnDropOnStoreroom;
        base.UnsubscribeNavigationEvents();
    }

    void OnDropOnStoreroom() => DragEntity(DragPhase.Drop, Vector3.Zero);
}
