using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>The shape of a world object, in local space, used by the pointer, <see cref="Physics.ObjectAt"/> and triggers.</summary>
public abstract class Collider : Component
{
    Shape? shape;
    Picture? picture;
    SKRect area;

    /// <summary>False excludes the collider from hit tests and triggers.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>Notifies the <see cref="ITriggerTarget"/>s of both objects when another collider starts or stops overlapping this one.</summary>
    public bool IsTrigger { get; init; }

    /// <summary>The shape, built from the picture that the sprite had when the collider was created.</summary>
    public Shape Shape => shape ??= MakeShape(picture, area);

    protected override void Created()
    {
        if (Owner.Find<Sprite>() is { } sprite) (picture, area) = (sprite.Picture, sprite.Area);
        Scene.Physics.Add(this);
    }

    protected override void Destroyed() => Scene.Physics.Remove(this);

    /// <param name="area">The local rectangle of the whole picture, y down.</param>
    internal abstract Shape MakeShape(Picture? picture, SKRect area);

    /// <summary>Whether the collider is enabled and contains a local point.</summary>
    internal bool Contains(Vector2 inside) => Enabled && Shape.Contains(inside);

    /// <summary>Whether the collider is enabled and its object is shown.</summary>
    internal bool IsLive => Enabled && !IsDestroyed && Owner.IsShown;

    internal bool IsAt(Vector2 point) =>
        IsLive && Matrix3x2.Invert(Transform.WorldMatrix, out var inverse) && Shape.Contains(Vector2.Transform(point, inverse))
        && Owner.IsPointerReachableAt(point);

    internal bool Touches(Collider other) =>
        Matrix3x2.Invert(Transform.WorldMatrix, out var inverse) && Shape.Touches(other.Shape, other.Transform.WorldMatrix * inverse);
}

/// <summary>A rectangle of the given size, centred on the object; by default the sprite's rectangle.</summary>
public sealed class BoxCollider(Vector2? size = null) : Collider
{
    internal override Shape MakeShape(Picture? picture, SKRect area) =>
        size is { } own ? Shape.Box(-own / 2, own / 2) : Shape.Box(area);
}

/// <summary>A collider that follows the outline of the sprite's opaque pixels.</summary>
/// <param name="smallestArea">An outline with less area, in the parent's square units, is hard to hit; the sprite's box is used instead.</param>
public sealed class PolygonCollider(float smallestArea = 0) : Collider
{
    internal override Shape MakeShape(Picture? picture, SKRect area)
    {
        if (picture is null) return Shape.None;
        var outline = new Shape([.. Outline.Of(picture).Select(path => Array.ConvertAll(path, Place))]);
        var coveredArea = outline.Area * Math.Abs(Transform.LocalScale.X * Transform.LocalScale.Y);
        return coveredArea < smallestArea ? Shape.Box(area) : outline;
        Vector2 Place(Vector2 share) => new(area.Left + share.X * area.Width, -area.Top - share.Y * area.Height);
    }
}

/// <summary>Receives overlap events on a trigger's object and on the object it overlaps, after the bodies have moved.</summary>
public interface ITriggerTarget
{
    void Entered(Collider other);

    /// <summary>The overlap has ended. Also called when the other collider was destroyed, disabled or hidden.</summary>
    void Left(Collider other);
}
