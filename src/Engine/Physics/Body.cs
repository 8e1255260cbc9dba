using System.Numerics;

namespace Engine;

/// <summary>Moves its object by gravity, forces and joints. Bodies do not collide.</summary>
public sealed class Body : Component, IEnableStep
{
    Vector2 place, formerPlace, shownPlace;
    float turn, formerTurn, shownTurn;
    Vector2 force;
    bool wasEnabled;

    /// <summary>Makes the body kinematic: code or clips move it, and bodies joined to it follow.</summary>
    public bool IsMovedByCode { get; init; }

    public float Mass { get; set; } = 1;

    /// <summary>Multiplier for gravity; 0 is weightless.</summary>
    public float GravityScale { get; set; } = 1;

    /// <summary>Roughly the fraction of its velocity that the body loses per second.</summary>
    public float LinearDrag { get; set; }
    public float AngularDrag { get; set; } = 0.05f;

    /// <summary>The point around which the body turns, in local units.</summary>
    public Vector2 Middle { get; set; }

    /// <summary>Velocity in world units per second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Angular velocity in degrees per second, counter-clockwise.</summary>
    public float Spin { get; set; }

    /// <summary>Applies a force during the next physics step.</summary>
    public void AddForce(Vector2 added) => force += added;

    protected override void Created() => Scene.Physics.Add(this);
    protected override void Destroyed() => Scene.Physics.Remove(this);

    /// <summary>Resets velocity and force when the object is reactivated, for example from a pool.</summary>
    void IEnableStep.EnableStep()
    {
        if (wasEnabled) (Velocity, Spin, force) = (Vector2.Zero, 0, Vector2.Zero);
        wasEnabled = true;
        ResetToTransform();
    }

    /// <summary>Whether physics moves the body: false if it is kinematic, inactive or scaled to zero.</summary>
    bool IsFree { get; set; }

    /// <summary>1 / mass; 0 if physics does not move the body.</summary>
    float InverseMass => IsFree ? 1 / Mass : 0;
    float InverseInertia => IsFree ? InverseMass / InertiaPerMass : 0;

    /// <summary>The moment of inertia per unit of mass, estimated from the graphic's rectangle.</summary>
    float InertiaPerMass
    {
        get
        {
            if (field > 0) return field;
            var area = Owner.Find<Graphic>()?.Area ?? default;
            return field = Math.Max(0.05f, (area.Width * area.Width + area.Height * area.Height) / 12);
        }
    }

    /// <summary>Adopts the changes that code has made to the transform since the last frame.</summary>
    internal void ReadTransform()
    {
        var world = Transform.WorldMatrix;
        IsFree = !IsMovedByCode && Owner.ActiveInHierarchy && world.GetDeterminant() != 0;
        if (!IsFree)
        {
            ResetToTransform();
            return;
        }
        var (moved, turned) = (MiddleIn(world) - shownPlace, TurnOf(world) - shownTurn);
        (place, formerPlace, turn, formerTurn) = (place + moved, formerPlace + moved, turn + turned, formerTurn + turned);
    }

    void ResetToTransform()
    {
        Remember();
        (place, turn) = (formerPlace, formerTurn) = (shownPlace, shownTurn);
    }

    void Remember()
    {
        var world = Transform.WorldMatrix;
        (shownPlace, shownTurn) = (MiddleIn(world), TurnOf(world));
    }

    Vector2 MiddleIn(Matrix3x2 world) => Vector2.Transform(Middle, world);

    static float TurnOf(Matrix3x2 world) => MathF.Atan2(world.M12, world.M11);

    internal void BeginStep() => (formerPlace, formerTurn) = (place, turn);

    internal void Integrate(Vector2 gravity, float seconds)
    {
        if (!IsFree) return;
        Velocity = (Velocity + (gravity * GravityScale + force / Mass) * seconds) / (1 + LinearDrag * seconds);
        Spin /= 1 + AngularDrag * seconds;
        place += Velocity * seconds;
        turn += float.DegreesToRadians(Spin) * seconds;
    }

    internal void EndStep() => force = Vector2.Zero;

    /// <summary>Sets the transform between the last two physics steps, so that movement is smooth at any frame rate.</summary>
    internal void Interpolate(float share)
    {
        if (!IsFree) return;
        var (at, angle) = (Vector2.Lerp(formerPlace, place, share), float.Lerp(formerTurn, turn, share));
        if (at == shownPlace && angle == shownTurn) return;
        if (angle != shownTurn) Transform.Angle += float.RadiansToDegrees(angle - shownTurn);
        var world = Transform.WorldMatrix;
        Transform.WorldPosition = at - (MiddleIn(world) - world.Translation);
        Remember();
    }

    /// <summary>Returns the world position of a point given relative to the body's middle.</summary>
    internal Vector2 PointAt(Vector2 offset) => place + Arm(offset);

    /// <summary>Returns the effective inverse mass for a pull at this point in this direction.</summary>
    internal float InverseMassAt(Vector2 offset, Vector2 direction)
    {
        var lever = Cross(Arm(offset), direction);
        return InverseMass + lever * lever * InverseInertia;
    }

    internal void Pull(Vector2 offset, Vector2 pull, float seconds)
    {
        if (!IsFree) return;
        var turned = Cross(Arm(offset), pull) * InverseInertia;
        place += pull * InverseMass;
        turn += turned;
        Velocity += pull * InverseMass / seconds;
        Spin += float.RadiansToDegrees(turned) / seconds;
    }

    Vector2 Arm(Vector2 offset)
    {
        var (sin, cos) = MathF.SinCos(turn);
        return new(offset.X * cos - offset.Y * sin, offset.X * sin + offset.Y * cos);
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
