using System.Numerics;

namespace Game;

/// <summary>An entry that is dragged out of its list, into the room for instance. Its list moves by wheel and bar.</summary>
public abstract class GenericDraggableButton<T, TButton> : GeneralEntityButton<T, TButton>, IDragSource
    where TButton : GenericDraggableButton<T, TButton>
{
    /// <summary>Stays the same until the end, even if the list is filled anew meanwhile.</summary>
    T? dragged;

    /// <summary>Tells the feature what is dragged, and where the pointer is on the screen.</summary>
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
