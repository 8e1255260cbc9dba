using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// The shape of an object of the world, in its own space: where the pointer and <see cref="Physics.ObjectAt"/> find it, and
/// what triggers feel. Moving or scaling the object moves and scales it.
/// </summary>
public abstract class Collider : Component
{
    Shape? shape;
    Picture? picture;
    SKRect area;

    /// <summary>Off: whatever lies behind it is found instead.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>Tells the <see cref="ITriggerTarget"/>s of both objects when another shape comes in touch and when it leaves.</summary>
    public bool IsTrigger { get; init; }

    /// <summary>Made from the picture that the sprite showed when the collider was created.</summary>
    public Shape Shape => shape ??= MakeShape(picture, area);

    protected override void Created()
    {
        if (Owner.Find<Sprite>() is { } sprite) (picture, area) = (sprite.Picture, sprite.Area);
        Scene.Physics.Add(this);
    }

    protected override void Destroyed() => Scene.Physics.Remove(this);

    /// <param name="area">Where the whole picture lies, y down.</param>
    internal abstract Shape MakeShape(Picture? picture, SKRect area);

    /// <summary>Whether a point of the object's own space is on it.</summary>
    internal bool Holds(Vector2 inside) => Enabled && Shape.Holds(inside);

    /// <summary>Only what could be seen is there.</summary>
    internal bool Answers => Enabled && !IsDestroyed && Owner.IsShown;

    internal bool IsAt(Vector2 point) =>
        Answers && Matrix3x2.Invert(Transform.WorldMatrix, out var inward) && Shape.Holds(Vector2.Transform(point, inward)) && Owner.IsOpenAt(point);

    internal bool Touches(Collider other) =>
        Matrix3x2.Invert(Transform.WorldMatrix, out var inward) && Shape.Touches(other.Shape, other.Transform.WorldMatrix * inward);
}

/// <summary>A rectangle: as large as the sprite, or of its own size around the object's place.</summary>
public sealed class BoxCollider(Vector2? size = null) : Collider
{
    internal override Shape MakeShape(Picture? picture, SKRect area) =>
        size is { } own ? Shape.Box(-own / 2, own / 2) : Shape.Box(area);
}

/// <summary>The outline of what is opaque in the sprite's picture.</summary>
/// <param name="smallestArea">What covers less of its parent than this is hard to hit: its whole box counts.</param>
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

/// <summary>Hears of touches, on the object of a trigger or of what it touches. They are told after the bodies have moved.</summary>
public interface ITriggerTarget
{
    void Entered(Collider other);

    /// <summary>Comes also when the other one has been destroyed, switched off or hidden.</summary>
    void Left(Collider other);
}
