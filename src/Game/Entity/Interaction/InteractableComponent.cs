using System.Numerics;

namespace Game;

/// <summary>Handles one kind of gesture on its entity. An entity may carry several. Pointer positions are in screen pixels.</summary>
public class InteractableComponent : EntityComponent
{
    /// <summary>Set by the entity's <see cref="InteractableControlComponent"/>; gestures are ignored while it is false.</summary>
    public bool Interactable { get; set; }
}

public abstract class ClickableComponent : InteractableComponent
{
    public void Click(Vector3 pointerPosition)
    {
        if (Interactable) OnClickAction(pointerPosition);
    }

    protected abstract void OnClickAction(Vector3 pointerPosition);
}

/// <summary>A drag that has begun always gets its end, even if the entity stops being interactable or returns to the pool.</summary>
public abstract class DraggableComponent : InteractableComponent
{
    bool isDragging;
    Vector3 lastPointerPosition;

    public void Drag(DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is DragPhase.Begin) isDragging = Interactable;
        if (!isDragging) return;
        (isDragging, lastPointerPosition) = (phase is not DragPhase.End, pointerPosition);
        OnDragAction(phase, pointerPosition);
    }

    public override void Decease()
    {
        Drag(DragPhase.End, lastPointerPosition);
        base.Decease();
    }

    protected abstract void OnDragAction(DragPhase phase, Vector3 pointerPosition);
}

/// <summary>Handles something being dropped on its entity.</summary>
public abstract class DroppableComponent : InteractableComponent
{
    public void Drop()
    {
        if (Interactable) OnDropAction();
    }

    protected abstract void OnDropAction();
}
