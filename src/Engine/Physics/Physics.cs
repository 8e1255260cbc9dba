using System.Numerics;

namespace Engine;

/// <summary>
/// Simulates bodies, joints and triggers in fixed time steps, and finds the object at a world point. Does no work while there are no bodies
/// or triggers.
/// </summary>
public sealed class Physics : Component, IPhysicsStep
{
    public const float StepTime = 0.02f;

    /// <summary>Substeps per step. Substeps keep joints stiff more cheaply than solver iterations would.</summary>
    const int Substeps = 8;

    readonly List<Body> bodies = [];
    readonly List<Joint> joints = [];
    readonly List<Collider> colliders = [];
    readonly Touches touches = new();
    float time;

    /// <summary>Acceleration in world units per second squared.</summary>
    public Vector2 Gravity { get; set; } = new(0, -9.81f);

    /// <summary>Returns the front-most object whose collider contains a world point, or null.</summary>
    public SceneObject? ObjectAt(Vector2 point)
    {
        SceneObject? found = null;
        var world = Scene.Root.Find<Display>()?.World;
        foreach (var collider in colliders)
        {
            if (!collider.IsAt(point)) continue;
            if (found is null || world is null || world.DrawOrderOf(collider.Owner) >= world.DrawOrderOf(found)) found = collider.Owner;
        }
        return found;
    }

    internal void Add(Body body) => bodies.Add(body);
    internal void Add(Joint joint) => joints.Add(joint);

    internal void Add(Collider collider)
    {
        colliders.Add(collider);
        if (collider.IsTrigger) touches.Triggers.Add(collider);
    }

    internal void Remove(Body body) => bodies.Remove(body);
    internal void Remove(Joint joint) => joints.Remove(joint);

    internal void Remove(Collider collider)
    {
        colliders.Remove(collider);
        touches.Triggers.Remove(collider);
    }

    void IPhysicsStep.PhysicsStep()
    {
        if (bodies.Count == 0 && touches.IsIdle) return;
        foreach (var body in bodies) body.ReadTransform();
        time += Scene.Clock.Delta;
        var hasMoved = time >= StepTime;
        for (; time >= StepTime; time -= StepTime) Step();
        foreach (var body in bodies) body.Interpolate(time / StepTime);
        if (hasMoved) touches.Update(colliders);
    }

    void Step()
    {
        foreach (var body in bodies) body.BeginStep();
        for (var i = 0; i < Substeps; i++)
        {
            foreach (var body in bodies) body.Integrate(Gravity, StepTime / Substeps);
            foreach (var joint in joints) joint.Solve(StepTime / Substeps);
        }
        foreach (var body in bodies) body.EndStep();
    }
}

public static class ScenePhysics
{
    extension(Scene scene)
    {
        public Physics Physics => scene.Root.GetOrAdd<Physics>();
    }
}
