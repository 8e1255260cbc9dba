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

    /// <summary>Fades the entry during a drag, if its view has one.</summary>
    protected UIEntityTransparencyDragEffector? TransparentDragger => Owner.Find<UIEntityTransparencyDragEffector>();

    void IDragSource.DragBegan(PointerEvent pointer) => OnBeginDrag(pointer);
    void IDragSource.DragMoved(PointerEvent pointer) => OnDrag(pointer);
    void IDragSource.DragEnded(PointerEvent pointer) => OnEndDrag(pointer);

    public void OnBeginDrag(PointerEvent pointer)
    {
        dragged = trackableItem;
        if (dragged is null) return;
        TransparentDragger?.OnDragAction(DragPhase.Begin, new(pointer.Position, 0));
        Notify(DragPhase.Begin, pointer);
    }

    public void OnDrag(PointerEvent pointer) => Notify(DragPhase.Drag, pointer);

    public void OnEndDrag(PointerEvent pointer)
    {
        if (dragged is null) return;
        Notify(DragPhase.End, pointer);
        TransparentDragger?.OnDragAction(DragPhase.End, new(pointer.Position, 0));
        dragged = default;
    }

    void Notify(DragPhase phase, PointerEvent pointer)
    {
        if (dragged is not null) DraggingNotification(dragged, phase, new(pointer.Position, 0));
    }
}
