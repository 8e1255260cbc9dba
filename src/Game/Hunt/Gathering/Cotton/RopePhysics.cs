using System.Numerics;

namespace Game;

/// <summary>
/// A rope of point masses in the plane, moved by Verlet integration and held together by constraints. Unused: the claw hangs on a joint.
/// </summary>
/// <param name="relaxationIterationsCount">How often a step solves all constraints.</param>
/// <param name="dampeningFactor">The share of its velocity that a node keeps in a step.</param>
public sealed class RopePhysics(int relaxationIterationsCount, float dampeningFactor)
{
    /// <summary>In the order in which they are solved and moved.</summary>
    public List<RopeNode> Nodes { get; } = [];
    public RopeNode? LastNode => Nodes.LastOrDefault();

    /// <summary>The force that acts on every node in every step.</summary>
    public Vector2 Gravity { get; set; }
    public int RelaxationIterationsCount { get; set; } = relaxationIterationsCount;
    public float DampeningFactor { get; set; } = dampeningFactor;

    public void Step(float deltaTime)
    {
        foreach (var node in Nodes) node.ApplyForce(Gravity);
        for (var i = 0; i < RelaxationIterationsCount; i++)
            foreach (var node in Nodes) node.SolveConstraints();
        VerletSimulation(deltaTime);
    }

    public void VerletSimulation(float deltaTime)
    {
        foreach (var node in Nodes)
        {
            var moved = (node.Position - node.PreviousPosition) * DampeningFactor + node.Force / node.Mass * deltaTime * deltaTime;
            (node.PreviousPosition, node.Position, node.Force) = (node.Position, node.Position + moved, Vector2.Zero);
        }
    }

    /// <summary>A node that shall rest at first needs a <see cref="PreviousPosition"/> equal to its position.</summary>
    public sealed class RopeNode(float mass, Vector2 position)
    {
        public Vector2 Position { get; set; } = position;
        public Vector2 PreviousPosition { get; set; }
        public float Mass { get; set; } = mass;

        /// <summary>Adds up until the next step.</summary>
        public Vector2 Force { get; set; }
        public List<IConstraint> Constraints { get; } = [];

        public void ApplyForce(Vector2 force) => Force += force;

        public void SolveConstraints()
        {
            foreach (var constraint in Constraints) constraint.Solve();
        }
    }

    public interface IConstraint
    {
        void Solve();
    }

    /// <summary>Pins a node to a point.</summary>
    public sealed record FixedConstraint(Vector2 Position, RopeNode Node) : IConstraint
    {
        public Vector2 Position { get; set; } = Position;

        public void Solve() => Node.Position = Position;
    }

    /// <summary>Keeps two nodes at a distance.</summary>
    /// <param name="Stiffness">The share of the error that is corrected each time.</param>
    public sealed record DistanceConstraint(float Distance, float Stiffness, RopeNode Node0, RopeNode Node1) : IConstraint
    {
        /// <summary>The lighter node moves more. Nodes at the same point are left alone, as there is no direction to part them.</summary>
        public void Solve()
        {
            var apart = Node0.Position - Node1.Position;
            var distance = apart.Length();
            if (distance == 0) return;
            var correction = apart * (Stiffness * (Distance - distance) / distance);
            var share = Node1.Mass / (Node0.Mass + Node1.Mass);
            Node0.Position += correction * share;
            Node1.Position -= correction * (1 - share);
        }
    }
}
