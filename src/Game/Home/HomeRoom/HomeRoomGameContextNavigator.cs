using System.Numerics;

namespace Game;

/// <summary>Tells a thing of the room that it has been dropped on the storeroom, which is a piece of the interface.</summary>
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
