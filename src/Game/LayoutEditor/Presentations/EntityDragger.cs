using System.Numerics;

namespace Game;

/// <summary>Moves an entity with the left mouse button and scales it with the right one.</summary>
public abstract class EntityDragger<T> : GameComponent
{
    /// <summary>The least that one step leaves of an entity's size, so that a quick movement neither flips it nor makes it vanish.</summary>
    const float SmallestStep = 0.1f;

    /// <summary>On the screen.</summary>
    Vector3 previousPosition;

    /// <summary>How far the entity goes for each unit that the pointer moves in the world.</summary>
    public Vector3 moveFactor { get; init; } = Vector3.One;

    /// <summary>How much the entity grows for each pixel that the pointer moves to the right.</summary>
    public float scaleFactor { get; init; } = 1;

    public void OnEntityDragged(EntityInstance entity, T item, DragPhase phase, Vector3 position)
    {
        Debug.Log(this, $"Dragging {entity.Owner.Name} at position {position}");
        if (Scene.Display.Pointer.IsDown(PointerId.Left)) MoveEntity(entity, item, phase, position);
        else if (Scene.Display.Pointer.IsDown(PointerId.Right)) ScaleEntity(entity, item, phase, position);
    }

    public void MoveEntity(EntityInstance entity, T item, DragPhase phase, Vector3 position)
    {
        if (phase is DragPhase.Drag)
        {
            var camera = Scene.Display.World.Camera!;
            var moved = camera.ScreenToWorld(position.AsVector2()) - camera.ScreenToWorld(previousPosition.AsVector2());
            entity.Transform.LocalPosition += new Vector3(moved, 0) * moveFactor;
            Events<EditorEvents>().EntityMoved?.Invoke(entity);
        }
        previousPosition = position;
    }

    public void ScaleEntity(EntityInstance entity, T item, DragPhase phase, Vector3 position)
    {
        if (phase is DragPhase.Drag)
        {
            var factor = Math.Max(SmallestStep, (position.X - previousPosition.X) * scaleFactor + 1);
            entity.Transform.LocalScale *= new Vector3(factor, factor, 1);
            Events<EditorEvents>().EntityMoved?.Invoke(entity);
        }
        previousPosition = position;
    }
}

public sealed class ItemDragger : EntityDragger<Item>
{
    protected override void Created() => Events<EditorEvents>().ItemDragged += OnEntityDragged;
}

public sealed class ItemExtensionDragger : EntityDragger<ItemExtension>
{
    protected override void Created() => Events<EditorEvents>().ItemExtensionDragged += OnEntityDragged;
}

public sealed class WorldmapSectorDragger : EntityDragger<WorldmapSector>
{
    protected override void Created() => Events<EditorEvents>().WorldmapSectorDragged += OnEntityDragged;
}
