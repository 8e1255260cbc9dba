using System.Numerics;

namespace Game;

/// <summary>An object that goes back to its pool instead of being destroyed.</summary>
public abstract class PoolObjectTemplate : GameComponent
{
    public virtual void Revive()
    {
        Owner.Active = true;
        Transform.LocalPosition = Vector3.Zero;
        Transform.Angle = 0;
        Transform.LocalScale = Vector3.One;
    }

    public virtual void Decease()
    {
        Owner.Active = false;
        Owner.SetParent(Scene.Root, keepPlace: false);
    }
}
