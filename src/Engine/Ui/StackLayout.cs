using System.Numerics;

namespace Engine;

/// <summary>How a group's width or height is determined.</summary>
public enum Extent
{
    /// <summary>The group fits its children.</summary>
    OfChildren,

    /// <summary>The group keeps its own size; the children keep theirs and are aligned within it.</summary>
    Own,

    /// <summary>The group keeps its own size and stretches the children: fully across the stack, in equal shares along it.</summary>
    Shared
}

/// <summary>Arranges the children in a row or a column.</summary>
public sealed class StackLayout(bool isRow, float gap) : LayoutGroup
{
    public float Gap { get; set => Change(ref field, value); } = gap;

    /// <summary>Alignment of the children across the stack, from 0 (left or top) to 1 (right or bottom).</summary>
    public float Across { get; set => Change(ref field, value); } = 0.5f;

    /// <summary>Alignment of the children along the stack when there is spare room, from 0 (start) to 1 (end).</summary>
    public float Along { get; set => Change(ref field, value); }

    public Extent Width { get; set => Change(ref field, value); }
    public Extent Height { get; set => Change(ref field, value); }

    protected override bool HasOwnSize => Width != Extent.OfChildren || Height != Extent.OfChildren;

    /// <summary>The size inside the padding. In this class x runs along the stack and y across it.</summary>
    Vector2 Room => Oriented(Transform.Size) - new Vector2(2 * Padding);

    protected override void LayOut()
    {
        ShareOut();
        var needed = Needed();
        var size = Oriented(needed) + new Vector2(2 * Padding);
        var own = Transform.SizeDelta;
        Transform.SizeDelta = new(Width == Extent.OfChildren ? size.X : own.X, Height == Extent.OfChildren ? size.Y : own.Y);
        PutInLine(needed.X);
    }

    void ShareOut()
    {
        if (Width != Extent.Shared && Height != Extent.Shared) return;
        var room = Room;
        var count = Owner.ChildList.Count(TakesRoom);
        var share = Oriented(new((room.X - (count - 1) * Gap) / count, room.Y));
        foreach (var child in Owner.ChildList)
        {
            if (!TakesRoom(child)) continue;
            var own = child.Transform.SizeDelta;
            child.Transform.SizeDelta = new(Width == Extent.Shared ? share.X : own.X, Height == Extent.Shared ? share.Y : own.Y);
        }
    }

    Vector2 Needed()
    {
        float along = 0, across = 0;
        foreach (var child in Owner.ChildList)
        {
            if (!TakesRoom(child)) continue;
            var size = Oriented(child.Transform.Size);
            along += (along > 0 ? Gap : 0) + size.X;
            across = Math.Max(across, size.Y);
        }
        return new(along, across);
    }

    void PutInLine(float length)
    {
        var room = Room;
        var along = Padding + (room.X - length) * Along;
        foreach (var child in Owner.ChildList)
        {
            if (!TakesRoom(child)) continue;
            var size = Oriented(child.Transform.Size);
            var place = Oriented(new(along, Padding + (room.Y - size.Y) * Across));
            Put(child, place.X, place.Y);
            along += size.X + Gap;
        }
    }

    Vector2 Oriented(Vector2 size) => isRow ? size : new(size.Y, size.X);
}
