using System.Numerics;

namespace Game;

/// <summary>Fades an entity. An entity taken from the pool is opaque.</summary>
public abstract class SpriteProviderTransparencyEffector : EntityComponent
{
    /// <param name="a">The opacity: 0 is invisible, 1 is opaque.</param>
    public abstract void SetTransparency(float a);

    public override void Revive() => SetTransparency(1);
}

public sealed class UISpriteProviderTransparencyEffector : SpriteProviderTransparencyEffector
{
    public Image UIImage => Owner.Get<UIEntitySpritePresenter>().UIImage;

    public override void SetTransparency(float a) => UIImage.Alpha = a;
}

/// <summary>Fades a world entity together with its shadow, effects and child entities.</summary>
public sealed class WorldSpriteProviderTransparencyEffector : SpriteProviderTransparencyEffector
{
    public override void SetTransparency(float a) => Owner.Opacity = a;
}
