using System.Numerics;

namespace Engine;

/// <summary>
/// Holds the body of its object at a distance from another one: a rod, or a rope that may hang loose. Without a length both
/// turn about one point.
/// </summary>
public sealed class Joint(Body other, float length = 0) : Component
{
    Body body = null!;

    public float Length { get; set; } = length;
    public bool IsRope { get; init; }

    /// <summary>Where it is tied, from the middle of each body, in units of the world.</summary>
    public Vector2 Point { get; init; }
    public Vector2 OtherPoint { get; init; }

    protected override void Created()
    {
        body = Owner.Get<Body>();
        Scene.Physics.Add(this);
    }

    protected override void Destroyed() => Scene.Physics.Remove(this);

    internal void Hold(float seconds)
    {
        if (!Owner.ActiveInHierarchy || !other.IsAlive() || !other.Owner.ActiveInHierarchy) return;
        var way = other.PointAt(OtherPoint) - body.PointAt(Point);
        var distance = way.Length();
        var tooFar = distance - Length;
        if (tooFar == 0 || distance < 1e-6f || IsRope && tooFar < 0) return;
        way /= distance;
        var givesWay = body.GivesWay(Point, way) + other.GivesWay(OtherPoint, way);
        if (givesWay == 0) return;
        body.Pull(Point, way * tooFar / givesWay, seconds);
        other.Pull(OtherPoint, way * -tooFar / givesWay, seconds);
    }
}
