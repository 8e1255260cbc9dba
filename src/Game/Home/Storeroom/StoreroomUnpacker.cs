using System.Numerics;

namespace Game;

/// <summary>
/// Lets a thing be carried out of the storeroom: the window makes way for the room, and comes back when the thing was not
/// dropped there.
/// </summary>
public sealed class StoreroomUnpacker : GameComponent
{
    const float FadeTime = 0.15f;

    Item? carried;

    protected override void Created()
    {
        Events<RoomEvents>().ItemDragged += OnItemDragged;
        Events<NavigationEvents>().Drop += _ => PutIntoRoom();
    }

    void OnItemDragged(Item item, DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is DragPhase.Begin && Service<HomeAccountDataProvider>().Data?.StoreroomItems.Contains(item) == true)
        {
            carried = item;
            MakeWay(true);
        }
        if (phase is DragPhase.End && carried is not null)
        {
            carried = null;
            if (Owner.Get<WindowElement>().IsVisible) MakeWay(false);
        }
    }

    void PutIntoRoom()
    {
        if (carried is null) return;
        Events<StoreroomWindowEvents>().MoveItemToLounge?.Invoke(carried);
        Events<StoreroomWindowEvents>().CloseStoreroomWindow?.Invoke();
    }

    void MakeWay(bool on)
    {
        Owner.Untouchable = on;
        Owner.StopTweens();
        Owner.FadeTo(on ? 0 : 1, FadeTime);
    }
}
