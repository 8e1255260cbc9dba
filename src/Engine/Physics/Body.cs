using System.Numerics;

namespace Engine;

/// <summary>Lets its object fall, swing and fly. What is in the way does not stop it: bodies pull each other by joints only.</summary>
public sealed class Body : Component, IEnableStep
{
    Vector2 place, formerPlace, shownPlace;
    float turn, formerTurn, shownTurn;
    Vector2 force;
    bool hasLived;

    /// <summary>Code or clips move it; whatever is joined to it follows.</summary>
    public bool IsMovedByCode { get; init; }

    public float Mass { get; set; } = 1;

    /// <summary>0 hangs still.</summary>
    public float GravityScale { get; set; } = 1;

    /// <summary>The share of its speed that it loses in a second, roughly.</summary>
    public float LinearDrag { get; set; }
    public float AngularDrag { get; set; } = 0.05f;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float Spin { get; set; }

    /// <summary>Pushes it for the length of one physics step.</summary>
    public void AddForce(Vector2 added) => force += added;

    protected override void Created() => Scene.Physics.Add(this);
    protected override void Destroyed() => Scene.Physics.Remove(this);

    /// <summary>One that comes back from its pool has forgotten where it was thrown.</summary>
    void IEnableStep.EnableStep()
    {
        if (hasLived) (Velocity, Spin, force) = (Vector2.Zero, 0, Vector2.Zero);
        hasLived = true;
        Rest();
    }

    /// <summary>Below a parent of scale zero there is no place to move to.</summary>
    bool IsFree { get; set; }

    /// <summary>0 for what no joint can move.</summary>
    float Lightness => IsFree ? 1 / Mass : 0;
    float TurningLightness => IsFree ? Lightness / Roundness : 0;

    /// <summary>How far from its middle the mass lies, squared.</summary>
    float Roundness
    {
        get
        {
            if (field > 0) return field;
            var area = Owner.Find<Graphic>()?.Area ?? default;
            return field = Math.Max(0.05f, (area.Width * area.Width + area.Height * area.Height) / 12);
        }
    }

    /// <summary>Takes over what code has done to the object since the last frame.</summary>
    internal void Follow()
    {
        var world = Transform.WorldMatrix;
        IsFree = !IsMovedByCode && Owner.ActiveInHierarchy && world.GetDeterminant() != 0;
        if (!IsFree)
        {
            Rest();
            return;
        }
        var (moved, turned) = (world.Translation - shownPlace, TurnOf(world) - shownTurn);
        (place, formerPlace, turn, formerTurn) = (place + moved, formerPlace + moved, turn + turned, formerTurn + turned);
    }

    void Rest()
    {
        Remember();
        (place, turn) = (formerPlace, formerTurn) = (shownPlace, shownTurn);
    }

    void Remember()
    {
        var world = Transform.WorldMatrix;
        (shownPlace, shownTurn) = (world.Translation, TurnOf(world));
    }

    static float TurnOf(Matrix3x2 world) => MathF.Atan2(world.M12, world.M11);

    internal void BeginStep() => (formerPlace, formerTurn) = (place, turn);

    internal void Fly(Vector2 gravity, float seconds)
    {
        if (!IsFree) return;
        Velocity = (Velocity + (gravity * GravityScale + force / Mass) * seconds) / (1 + LinearDrag * seconds);
        Spin /= 1 + AngularDrag * seconds;
        place += Velocity * seconds;
        turn += float.DegreesToRadians(Spin) * seconds;
    }

    internal void EndStep() => force = Vector2.Zero;

    /// <summary>Shows it between its last two steps, so that it moves smoothly at any frame rate.</summary>
    internal void Show(float share)
    {
        if (!IsFree) return;
        var (at, angle) = (Vector2.Lerp(formerPlace, place, share), float.Lerp(formerTurn, turn, share));
        if (at != shownPlace) Transform.WorldPosition = at;
        if (angle != shownTurn) Transform.Angle += float.RadiansToDegrees(angle - shownTurn);
        Remember();
    }

    /// <summary>A point that is fixed to the body, in the world.</summary>
    internal Vector2 PointAt(Vector2 offset) => place + Arm(offset);

    /// <summary>How easily a pull at this point moves it.</summary>
    internal float GivesWay(Vector2 offset, Vector2 direction)
    {
        var lever = Cross(Arm(offset), direction);
        return Lightness + lever * lever * TurningLightness;
    }

    internal void Pull(Vector2 offset, Vector2 pull, float seconds)
    {
        if (!IsFree) return;
        var turned = Cross(Arm(offset), pull) * TurningLightness;
        place += pull * Lightness;
        turn += turned;
        Velocity += pull * Lightness / seconds;
        Spin += float.RadiansToDegrees(turned) / seconds;
    }

    Vector2 Arm(Vector2 offset)
    {
        var (sin, cos) = MathF.SinCos(turn);
        return new(offset.X * cos - offset.Y * sin, offset.X * sin + offset.Y * cos);
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
