using System.Numerics;

namespace Game;

/// <summary>
/// Handles dragging an item out of the storeroom: the window fades out to reveal the room, and fades in again unless the item is dropped there.
/// </summary>
public sealed class StoreroomUnpacker : GameComponent
{
    const float FadeTime = 0.15f;

    Item? draggedItem;

    protected override void Created()
    {
        Events<RoomEvents>().ItemDragged += OnItemDragged;
        Events<NavigationEvents>().Drop += _ => PutIntoRoom();
    }

    void OnItemDragged(Item item, DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is DragPhase.Begin && Account?.StoreroomItems.Contains(item) == true)
        {
            draggedItem = item;
            SetFadedOut(true);
        }
        if (phase is DragPhase.End && draggedItem is not null)
        {
            draggedItem = null;
            if (Owner.Get<WindowElement>().IsVisible) SetFadedOut(false);
        }
    }

    void PutIntoRoom()
    {
        if (draggedItem is null) return;
        Events<StoreroomWindowEvents>().MoveItemToLounge?.Invoke(draggedItem);
        Events<StoreroomWindowEvents>().CloseStoreroomWindow?.Invoke();
    }

    void SetFadedOut(bool on)
    {
        Owner.Untouchable = on;
        Owner.StopTweens();
        Owner.FadeTo(on ? 0 : 1, FadeTime);
    }
}
