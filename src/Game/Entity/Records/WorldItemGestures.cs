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

public sealed class ClickableComponent_WallTapper_World : ClickableComponent
{
    protected override void OnClickAction(Vector3 pointerPosition) =>
        Events<WallTapperEvents>().WallTapped?.Invoke(new(Scene.Display.World.Camera!.ScreenToWorld(pointerPosition.AsVector2()), 0));
}

public sealed class ClickableComponent_WorldmapSector_World : ClickableComponent
{
    protected override void OnClickAction(Vector3 pointerPosition)
    {
        if (Entity.GetPresenterElement<WorldmapSector>() is { enabled: true } sector)
            Events<WorldMapEvents>().WorldmapSectorClicked?.Invoke(sector.gameType, sector.level);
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

/// <summary>Scrolls the camera so that the entity's picture follows the pointer.</summary>
public sealed class DraggableComponent_CameraOverSpriteDragger : DraggableComponent
{
    protected override void OnDragAction(DragPhase phase, Vector3 pointerPosition) =>
        Events<GlobalUIEvents>().CameraScroll?.Invoke(Owner.Get<Sprite>().Bounds, phase, pointerPosition);
}

public sealed class DroppableComponent_Item_World : DroppableComponent
{
    protected override void OnDropAction()
    {
        if (Entity.GetPresenterElement<Item>() is { } item) Events<RoomEvents>().DropOnItem?.Invoke(item);
    }
}
