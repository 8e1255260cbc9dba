using System.Numerics;

namespace Game;

/// <summary>A link of a rope, from the pool. Unused: the claw hangs on a joint.</summary>
public sealed class RopeNode : PoolObjectTemplate
{
    public Body? RopeBody => field ??= Owner.Find<Body>();

    public void Setup(SceneObject parent, Vector3 position)
    {
        Owner.SetParent(parent);
        Transform.WorldPosition = new(position.X, position.Y);
    }

    /// <summary>Leaves the link as it was in the pool.</summary>
    public override void Revive() { }
}
