using System.Numerics;

namespace Game;

/// <summary>
/// A list entry that can be dragged out of its list, for example into the room. The list then scrolls only by wheel and scroll bar.
/// </summary>
public abstract class GenericDraggableButton<T, TButton> : GeneralEntityButton<T, TButton>, IDragSource
    where TButton : GenericDraggableButton<T, TButton>
{
    /// <summary>The record being dragged. Kept separately because a refill of the list can change the entry's record during the drag.</summary>
    T? dragged;

    /// <summary>Called when a drag begins, moves and ends. The pointer position is in screen pixels.</summary>
    protected abstract void DraggingNotification(T item, DragPhase phase, Vector3 pointerPosition);

    void IDragSource.DragBegan(PointerEvent pointer)
    {
        dragged = trackableItem;
        if (dragged is null) return;
        Owner.FadeWhileDragged(DragPhase.Begin);
        Notify(DragPhase.Begin, pointer);
    }

    void IDragSource.DragMoved(PointerEvent pointer) => Notify(DragPhase.Drag, pointer);

    void IDragSource.DragEnded(PointerEvent pointer)
    {
        Notify(DragPhase.End, pointer);
        Owner.FadeWhileDragged(DragPhase.End);
        dragged = default;
    }

    void Notify(DragPhase phase, PointerEvent pointer)
    {
        if (dragged is not null) DraggingNotification(dragged, phase, new(pointer.Position, 0));
    }
}
