using System.Numerics;

namespace Engine;

/// <summary>Keeps the object's body at a distance from another body, as a rod or as a rope that can go slack. Length 0 makes a hinge.</summary>
public sealed class Joint(Body other, float length = 0) : Component
{
    Body body = null!;

    public float Length { get; set; } = length;
    public bool IsRope { get; init; }

    /// <summary>The attachment point relative to this object's body, in world units.</summary>
    public Vector2 Point { get; init; }
    public Vector2 OtherPoint { get; init; }

    protected override void Created()
    {
        body = Owner.Get<Body>();
        Scene.Physics.Add(this);
    }

    protected override void Destroyed() => Scene.Physics.Remove(this);

    internal void Solve(float seconds)
    {
        if (!Owner.ActiveInHierarchy || !other.IsAlive() || !other.Owner.ActiveInHierarchy) return;
        var direction = other.PointAt(OtherPoint) - body.PointAt(Point);
        var distance = direction.Length();
        var tooFar = distance - Length;
        if (tooFar == 0 || distance < 1e-6f || IsRope && tooFar < 0) return;
        direction /= distance;
        var inverseMass = body.InverseMassAt(Point, direction) + other.InverseMassAt(OtherPoint, direction);
        if (inverseMass == 0) return;
        body.Pull(Point, direction * tooFar / inverseMass, seconds);
        other.Pull(OtherPoint, direction * -tooFar / inverseMass, seconds);
    }
}
