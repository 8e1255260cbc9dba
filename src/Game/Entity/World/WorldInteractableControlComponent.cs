using System.Numerics;

namespace Game;

/// <summary>
/// Lets the pointer reach an entity of the world, exactly where its picture is. Somebody has to allow it first, after each
/// <see cref="EntityPresentation{TItem,TEntityInstance}.Create"/>. What is allowed nothing lets everything through.
/// </summary>
public abstract class WorldInteractableControlComponent : EntityComponent, IGestureTarget
{
    /// <summary>What covers less of the world is hard to hit: its whole box counts.</summary>
    const float AreaThreshold = 0.2f;

    Collider? touchable;

    protected bool IsClickable { get; private set; }
    protected bool IsDraggable { get; private set; }
    protected bool IsDroppable { get; private set; }

    public void SetInteractivityComponents(bool clickable, bool draggable, bool droppable)
    {
        (IsClickable, IsDraggable, IsDroppable) = (clickable, draggable, droppable);
        if (touchable is not null) touchable.Enabled = clickable || draggable || droppable;
    }

    /// <summary>The picture is there now.</summary>
    public override void Present()
    {
        touchable?.Destroy();
        _ = Owner[touchable = new PolygonCollider(AreaThreshold)];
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

/// <summary>Tells what the pointer does with a record. Positions are pixels of the screen.</summary>
public sealed class WorldInteractableControlComponent<T> : WorldInteractableControlComponent
{
    public Action<T, Vector3>? Clicked { get; init; }
    public Action<T, DragPhase, Vector3>? Dragged { get; init; }

    /// <summary>Something else was dropped on it.</summary>
    public Action<T>? DroppedOn { get; init; }

    (T Record, Vector3 PointerPosition)? dragged;

    /// <summary>What it stands on is dragged in its place.</summary>
    IGestureTarget? draggedBelow;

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
            draggedBelow = IsDraggable ? null : Owner.Parent?.FindUpwards<IGestureTarget>();
        }
        draggedBelow?.Drag(phase, pointerPosition);
        if (phase is DragPhase.End) draggedBelow = null;
        if (dragged is not { } drag) return;
        dragged = phase is DragPhase.End ? null : drag with { PointerPosition = pointerPosition };
        Dragged?.Invoke(drag.Record, phase, pointerPosition);
    }

    public override void Drop()
    {
        if (IsDroppable && Record is { } record) DroppedOn?.Invoke(record);
    }

    /// <summary>A drag under way ends with it, and does not go on with the next record.</summary>
    public override void Decease() => Drag(DragPhase.End, dragged?.PointerPosition ?? default);
}
