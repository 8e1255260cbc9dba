using System.Numerics;

namespace Engine;

/// <summary>Where a group's width or height comes from.</summary>
public enum Extent
{
    /// <summary>As large as its children need.</summary>
    OfChildren,

    /// <summary>Its own; children keep theirs and stand where the group says.</summary>
    Own,

    /// <summary>Its own, and given to the children: whole across their line, in equal shares along it.</summary>
    Shared
}

/// <summary>One child after the other, in a row or a column.</summary>
public sealed class StackLayout(bool isRow, float gap) : LayoutGroup
{
    public float Gap { get; set => Change(ref field, value); } = gap;

    /// <summary>Where narrow children stand: 0 at the left or top edge, 1 at the right or bottom one.</summary>
    public float Across { get; set => Change(ref field, value); } = 0.5f;

    /// <summary>Where all of them together stand in a group that is longer than they are, from 0 to 1 as well.</summary>
    public float Along { get; set => Change(ref field, value); }

    public Extent Width { get; set => Change(ref field, value); }
    public Extent Height { get; set => Change(ref field, value); }

    protected override bool HasOwnSize => Width != Extent.OfChildren || Height != Extent.OfChildren;

    /// <summary>What the children may fill. In this class x runs along their line and y across it.</summary>
    Vector2 Room => Turned(Transform.Size) - new Vector2(2 * Padding);

    protected override void LayOut()
    {
        ShareOut();
        var needed = Needed();
        var size = Turned(needed) + new Vector2(2 * Padding);
        var own = Transform.SizeDelta;
        Transform.SizeDelta = new(Width == Extent.OfChildren ? size.X : own.X, Height == Extent.OfChildren ? size.Y : own.Y);
        PutInLine(needed.X);
    }

    void ShareOut()
    {
        if (Width != Extent.Shared && Height != Extent.Shared) return;
        var room = Room;
        var count = Owner.ChildList.Count(static child => child.Active);
        var share = Turned(new((room.X - (count - 1) * Gap) / count, room.Y));
        foreach (var child in Owner.ChildList)
        {
            var own = child.Transform.SizeDelta;
            if (child.Active) child.Transform.SizeDelta = new(Width == Extent.Shared ? share.X : own.X, Height == Extent.Shared ? share.Y : own.Y);
        }
    }

    Vector2 Needed()
    {
        float along = 0, across = 0;
        foreach (var child in Owner.ChildList)
        {
            if (!child.Active) continue;
            var size = Turned(child.Transform.Size);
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
            if (!child.Active) continue;
            var size = Turned(child.Transform.Size);
            var place = Turned(new(along, Padding + (room.Y - size.Y) * Across));
            Put(child, place.X, place.Y);
            along += size.X + Gap;
        }
    }

    Vector2 Turned(Vector2 size) => isRow ? size : new(size.Y, size.X);
}
