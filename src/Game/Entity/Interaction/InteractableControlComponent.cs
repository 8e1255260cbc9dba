using System.Numerics;

namespace Game;

/// <summary>
/// Switches an entity's click, drag and drop components on and off. All are off after each presentation; while they are, the pointer passes
/// through the entity.
/// </summary>
public abstract class InteractableControlComponent : EntityComponent
{
    public override void Present()
    {
        CreateInteractivity();
        SetInteractivityComponents(false, false, false);
    }

    /// <summary>Builds the surface on which the pointer finds the entity.</summary>
    public abstract void CreateInteractivity();

    public virtual void SetInteractivityComponents(bool clickable, bool draggable, bool droppable)
    {
        Entity.ForEachGenericDo<ClickableComponent>(component => component.Interactable = clickable);
        Entity.ForEachGenericDo<DraggableComponent>(component => component.Interactable = draggable);
        Entity.ForEachGenericDo<DroppableComponent>(component => component.Interactable = droppable);
    }
}

/// <summary>Makes an entity in a window block the pointer within its rectangle.</summary>
public sealed class UIInteractableControlComponent : InteractableControlComponent, IPointerTarget
{
    public override void CreateInteractivity() { }

    public override void SetInteractivityComponents(bool clickable, bool draggable, bool droppable)
    {
        Owner.Untouchable = !(clickable || draggable || droppable);
        base.SetInteractivityComponents(clickable, draggable, droppable);
    }
}

/// <summary>Receives gestures within the outline of a world entity's picture and forwards them to the entity's components.</summary>
public sealed class WorldInteractableControlComponent : InteractableControlComponent, IGestureTarget
{
    Collider? collider;

    /// <summary>The components that receive the current drag.</summary>
    DraggableComponent[] dragged = [];

    /// <summary>The ancestor that receives the current drag because this entity is not draggable.</summary>
    IGestureTarget? dragAncestor;

    public override void CreateInteractivity()
    {
        collider?.Destroy();
        _ = Owner[collider = new PolygonCollider(EntityPaths.PathsAsset.areaThreshold)];
    }

    public override void SetInteractivityComponents(bool clickable, bool draggable, bool droppable)
    {
        collider?.Enabled = clickable || draggable || droppable;
        base.SetInteractivityComponents(clickable, draggable, droppable);
    }

    public void Press()
    {
        if (Listening<ClickableComponent>().Length > 0) Owner.Wobble();
    }

    public void Click(Vector3 pointerPosition)
    {
        foreach (var component in Listening<ClickableComponent>()) component.Click(pointerPosition);
    }

    public void Drag(DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is DragPhase.Begin)
        {
            dragged = Listening<DraggableComponent>();
            dragAncestor = dragged.Length > 0 ? null : Owner.Parent?.FindUpwards<IGestureTarget>();
        }
        dragAncestor?.Drag(phase, pointerPosition);
        if (phase is DragPhase.End) dragAncestor = null;
        foreach (var component in dragged) component.Drag(phase, pointerPosition);
    }

    public void Drop()
    {
        foreach (var component in Listening<DroppableComponent>()) component.Drop();
    }

    /// <summary>Ends a drag in progress, so that it does not continue with the pooled entity's next record.</summary>
    public override void Decease()
    {
        dragAncestor?.Drag(DragPhase.End, default);
        dragAncestor = null;
        base.Decease();
    }

    T[] Listening<T>() where T : InteractableComponent => Initiated ? [.. Entity.GetGeneric<T>().Where(component => component.Interactable)] : [];
}
