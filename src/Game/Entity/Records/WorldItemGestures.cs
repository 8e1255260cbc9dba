using System.Numerics;

namespace Game;

/// <summary>Opens the item's window.</summary>
public sealed class ClickableComponent_Item_World : ClickableComponent
{
    protected override void OnClickAction(Vector3 pointerPosition)
    {
        if (Entity.GetPresenterElement<Item>() is not { } item) return;
        if (item.Special) Events<SpecialItemManipulationEvents>().OpenItemManipulationWindow?.Invoke(item);
        else Events<ItemManipulationEvents>().OpenItemManipulationWindow?.Invoke(item);
    }
}

public sealed class DraggableComponent_Item_World : DraggableComponent
{
    /// <summary>Kept from the start of the drag, because the presenter has lost the record when the pool ends the drag.</summary>
    Item? dragged;

    protected override void OnDragAction(DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is DragPhase.Begin) dragged = Entity.GetPresenterElement<Item>();
        if (dragged is not null) Events<RoomEvents>().ItemDragged?.Invoke(dragged, phase, pointerPosition);
    }
}

public sealed class DroppableComponent_Item_World : DroppableComponent
{
    protected override void OnDropAction()
    {
        if (Entity.GetPresenterElement<Item>() is { } item) Events<RoomEvents>().DropOnItem?.Invoke(item);
    }
}

/// <summary>Fades an item while it is dragged.</summary>
public sealed class DraggableComponent_Item_TransparencyEffector : DraggableComponent
{
    List<SpriteProviderTransparencyEffector> transparencyEffectors = [];

    public override void Present() => transparencyEffectors = Owner.All<SpriteProviderTransparencyEffector>();

    protected override void OnDragAction(DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is not (DragPhase.Begin or DragPhase.End)) return;
        foreach (var effector in transparencyEffectors)
            effector.SetTransparency(phase is DragPhase.Begin ? Settings<WorldEffectsSettings>().minDraggingAlpha : 1);
    }
}
