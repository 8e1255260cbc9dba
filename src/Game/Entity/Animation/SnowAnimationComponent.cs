namespace Game;

/// <summary>
/// Snowfall that moves with the camera, shown only during one seasoned event. When the server starts or ends one, the
/// <see cref="SeasonedManager"/> has the room and the map shown anew, and their animation is started again.
/// </summary>
public sealed class SnowAnimationComponent : ParticleAnimator
{
    public string eventCode { get; init; } = "WINTER";

    public override string DefaultAnimationPath => "Animations/Entities/XMAS/Snow/particles.0";
    public override string DefaultAnimationLayoutPath => "Animations/Layouts/XMAS/Snow/layout.0";
    public override SceneObject ParentTransform => Scene.Display.World.Camera?.Owner ?? Owner;

    /// <summary>Covers the whole map in windows from 5:4 to 21:9.</summary>
    public override SceneObject LoadAnimationAsset() => Snow(3400, 2080).InWorld();

    public override void SetAnimation(bool on) => base.SetAnimation(on && Service<SeasonedManager>()?.CurrentSeasonedEventCode == eventCode);
}
