using System.Numerics;
using static Game.RopePhysics;

namespace Tests;

public sealed class RopePhysicsTests
{
    [Theory]
    [InlineData(1, 1, 0.3, 0.075, 0.225)]
    [InlineData(1, 10, 0.26, 0.1, 0.25)]
    [InlineData(1, 1, 0, 0, 0)]
    public void Nodes_come_to_their_distance_and_the_lighter_one_moves_more(float mass0, float mass1, float apart, float end0, float end1)
    {
        var (first, second) = (new RopePhysics.RopeNode(mass0, Vector2.Zero), new RopePhysics.RopeNode(mass1, new(apart, 0)));
        new DistanceConstraint(0.15f, 1, first, second).Solve();
        Assert.Equal(end0, first.Position.X, 5);
        Assert.Equal(end1, second.Position.X, 5);
    }

    [Fact]
    public void A_rope_hangs_down_from_where_it_is_pinned()
    {
        var rope = new RopePhysics(relaxationIterationsCount: 20, dampeningFactor: 0.9f) { Gravity = new(0, -9.81f) };
        for (var i = 0; i < 5; i++)
        {
            var node = new RopePhysics.RopeNode(1, new(0.15f * i, 0)) { PreviousPosition = new(0.15f * i, 0) };
            node.Constraints.Add(rope.LastNode is { } last ? new DistanceConstraint(0.15f, 1, last, node) : new FixedConstraint(Vector2.Zero, node));
            rope.Nodes.Add(node);
        }
        for (var i = 0; i < 500; i++) rope.Step(0.02f);
        Assert.Equal(0, rope.LastNode!.Position.X, 2);
        Assert.InRange(rope.LastNode.Position.Y, -0.65f, -0.58f);
    }
}
