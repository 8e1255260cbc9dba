namespace Game;

/// <summary>Plays the clip named <see cref="ClipName"/> of the <see cref="ClipPlayer"/> on its object.</summary>
public sealed class ScaleAnimationController : Component
{
    public const string ClipName = "ScaleAnimation";

    protected override void Created() => Owner.Get<ClipPlayer>().Play(ClipName);
}
