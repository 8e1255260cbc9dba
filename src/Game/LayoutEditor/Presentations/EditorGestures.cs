using System.Numerics;

namespace Game;

// What the pointer does to the children of the edited entity. These components take the place of the game's own.

public sealed class ClickableComponent_Item_Editor : ClickableComponent
{
    protected override void OnClickAction(Vector3 pointerPosition)
    {
        if (Entity.GetPresenterElement<Item>() is not { } item) return;
        Debug.Log(this, $"Item {item.Id} clicked");
        Events<EditorEvents>().ItemClicked?.Invoke(Entity, item);
    }
}

public sealed class DraggableComponent_Item_Editor : DraggableComponent
{
    protected override void OnDragAction(DragPhase phase, Vector3 pointerPosition)
    {
        if (Entity.GetPresenterElement<Item>() is not { } item) return;
        Debug.Log(this, $"Item {item.Id} dragged: {phase} at {pointerPosition}");
        Events<EditorEvents>().ItemDragged?.Invoke(Entity, item, phase, pointerPosition);
    }
}

public sealed class DraggableComponent_ItemExtension_Editor : DraggableComponent
{
    protected override void OnDragAction(DragPhase phase, Vector3 pointerPosition)
    {
        if (Entity.GetPresenterElement<ItemExtension>() is { } extension)
            Events<EditorEvents>().ItemExtensionDragged?.Invoke(Entity, extension, phase, pointerPosition);
    }
}

public sealed class ClickableComponent_WorldmapSector_Editor : ClickableComponent
{
    protected override void OnClickAction(Vector3 pointerPosition)
    {
        if (Entity.GetPresenterElement<WorldmapSector>() is not { } sector) return;
        Debug.Log(this, $"Item {sector.gameType}/{sector.level} clicked");
        Events<EditorEvents>().WorldmapSectorClicked?.Invoke(Entity, sector);
    }
}

public sealed class DraggableComponent_WorldmapSector_Editor : DraggableComponent
{
    protected override void OnDragAction(DragPhase phase, Vector3 pointerPosition)
    {
        if (Entity.GetPresenterElement<WorldmapSector>() is not { } sector) return;
        Debug.Log(this, $"Item {sector.gameType}/{sector.level} dragged: {phase} at {pointerPosition}");
        Events<EditorEvents>().WorldmapSectorDragged?.Invoke(Entity, sector, phase, pointerPosition);
    }
}

/// <summary>Opens the dialog of an item that was clicked.</summary>
public sealed class ItemClicker : GameComponent
{
    protected override void Created() => Events<EditorEvents>().ItemClicked += OnItemClicked;

    public void OnItemClicked(EntityInstance entity, Item item) => Events<ItemDialogEvents>().Edit?.Invoke(entity);
}

/// <summary>Opens the dialog of a world map sector that was clicked.</summary>
public sealed class WorldmapSectorClicker : GameComponent
{
    protected override void Created() => Events<EditorEvents>().WorldmapSectorClicked += OnWorldmapSectorClicked;

    public void OnWorldmapSectorClicked(EntityInstance entity, WorldmapSector item) => Events<WorldmapSectorDialogEvents>().Open?.Invoke(entity);
}
