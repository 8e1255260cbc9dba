using System.Numerics;

namespace Game;

/// <summary>
/// Makes a world entity receive clicks, drags and drops within the outline of its picture. All three are disabled after each
/// <see cref="EntityPresentation{TItem,TEntityInstance}.Create"/>; while they are, the pointer passes through the entity.
/// </summary>
public abstract class WorldInteractableControlComponent : EntityComponent, IGestureTarget
{
    /// <summary>A picture that covers less than this, in square units of its parent, is hard to hit and collides by its bounding box.</summary>
    const float AreaThreshold = 0.2f;

    Collider? collider;

    protected bool IsClickable { get; private set; }
    protected bool IsDraggable { get; private set; }
    protected bool IsDroppable { get; private set; }

    public void SetInteractivityComponents(bool clickable, bool draggable, bool droppable)
    {
        (IsClickable, IsDraggable, IsDroppable) = (clickable, draggable, droppable);
        if (collider is not null) collider.Enabled = clickable || draggable || droppable;
    }

    /// <summary>Rebuilds the collider for the current picture and disables all interaction.</summary>
    public override void Present()
    {
        collider?.Destroy();
        _ = Owner[collider = new PolygonCollider(AreaThreshold)];
        SetInteractivityComponents(false, false, false);
    }

    public void Press()
    {
        if (IsClickable) Owner.Wobble();
    }

    public abstract void Click(Vector3 pointerPosition);
    public abstract void Drag(DragPhase phase, Vector3 pointerPosition);
    public abstract void Drop();
}

/// <summary>Forwards clicks, drags and drops to callbacks, with the entity's record. Positions are in screen pixels.</summary>
public sealed class WorldInteractableControlComponent<T> : WorldInteractableControlComponent
{
    public Action<T, Vector3>? Clicked { get; init; }
    public Action<T, DragPhase, Vector3>? Dragged { get; init; }

    /// <summary>Called when something is dropped on this entity.</summary>
    public Action<T>? DroppedOn { get; init; }

    (T Record, Vector3 PointerPosition)? dragged;

    /// <summary>The ancestor that receives the current drag because this entity is not draggable.</summary>
    IGestureTarget? dragAncestor;

    T? Record => Entity.GetPresenterElement<T>();

    public override void Click(Vector3 pointerPosition)
    {
        if (IsClickable && Record is { } record) Clicked?.Invoke(record, pointerPosition);
    }

    public override void Drag(DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is DragPhase.Begin)
        {
            dragged = IsDraggable && Record is { } record ? (record, pointerPosition) : null;
            dragAncestor = IsDraggable ? null : Owner.Parent?.FindUpwards<IGestureTarget>();
        }
        dragAncestor?.Drag(phase, pointerPosition);
        if (phase is DragPhase.End) dragAncestor = null;
        if (dragged is not { } drag) return;
        dragged = phase is DragPhase.End ? null : drag with { PointerPosition = pointerPosition };
        Dragged?.Invoke(drag.Record, phase, pointerPosition);
    }

    public override void Drop()
    {
        if (IsDroppable && Record is { } record) DroppedOn?.Invoke(record);
    }

    /// <summary>Ends a drag in progress, so that it does not continue with the pooled entity's next record.</summary>
    public override void Decease() => Drag(DragPhase.End, dragged?.PointerPosition ?? default);
}
