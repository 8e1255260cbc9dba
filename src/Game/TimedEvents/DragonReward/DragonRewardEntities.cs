namespace Game;

public static partial class EntityPaths
{
    public static string DragonRewardSpritePath() => Sprite(PathsAsset.DragonRewardPathRoot, "bg");
}

public sealed class EntityInstancePresenter_DragonReward : EntityInstancePresenter<byte>;
public sealed class SpriteProvider_DragonReward() : SpriteProviderGeneric<byte>(_ => EntityPaths.DragonRewardSpritePath());

public sealed class DragonRewardEntityInstance : WorldEntityInstance<EntityInstancePresenter_DragonReward, SpriteProvider_DragonReward>
{
    protected override EntityComponent[] Behaviour() =>
        [new InitialCameraSet { Surroundings = Surroundings.Enlarged }, new ParticleAnimator_DragonReward()];
}

/// <summary>Shows the background of the dragon reward screen.</summary>
public sealed class DragonRewardEntityPresentation : EntityPresentation<byte, DragonRewardEntityInstance>;

public sealed class ParticleAnimator_DragonReward : ParticleAnimator
{
    public override string DefaultAnimationLayoutPath => "";
    public override EntityLayout? AnimationLayout => null;
    public override SceneObject LoadAnimationAsset() => RoomEffects.Glitter();
}
