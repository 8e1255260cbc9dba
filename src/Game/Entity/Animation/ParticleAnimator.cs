namespace Game;

/// <summary>Adds particles, which are invisible until the animation is started.</summary>
public abstract class ParticleAnimator : ExternalAnimatorComponent
{
    /// <summary>The object under which the effect is created.</summary>
    public virtual SceneObject ParentTransform => Owner;

    public virtual Func<SceneObject>? LoadAnimationAsset() => EntityEffects.Find(AnimationPath) ?? EntityEffects.Find(DefaultAnimationPath);

    public override void Present()
    {
        if (LoadAnimationAsset() is not { } template) return;
        CreateEffect(template, ParentTransform);
        foreach (var system in Effect!.All<ParticleSystem>())
            if (!system.IsPlaying) system.Play();
        SetAnimation(false);
    }
}

public sealed class ParticleAnimator_AccountData : ParticleAnimator
{
    public override string AnimationPath => DefaultAnimationPath;
    public override string DefaultAnimationPath => $"Animations/Entities/Rooms/particles.{Entity.GetPresenterElement<AccountData>()?.Level}";
    public override string DefaultAnimationLayoutPath => "";
    public override EntityLayout? AnimationLayout => null;
}

public sealed class ParticleAnimator_DragonReward : ParticleAnimator
{
    public override string AnimationPath => "Animations/Entities/Dragon/particles.0";
    public override string DefaultAnimationLayoutPath => "";
    public override EntityLayout? AnimationLayout => null;
}

/// <summary>Uses the effect and layout of the item's exact look or, failing that, those of its class.</summary>
public sealed class ParticleAnimator_Item : ParticleAnimator
{
    public override string AnimationPath => $"Animations/Entities/Items/{Item.Class}/particles.{Look}";
    public override string DefaultAnimationPath => $"Animations/Entities/Items/{Item.Class}/particles.0";
    public override string AnimationLayoutPath => $"Animations/Layouts/Items/Particles/{Item.Class}/layout.{Look}";
    public override string DefaultAnimationLayoutPath => $"Animations/Layouts/Items/Particles/{Item.Class}/layout.{Item.ViewLevel}";

    Item Item => Entity.GetPresenterElement<Item>()!;
    string Look => $"{Item.Type:D}.{Item.Kind}.{Item.ViewLevel}";
}

/// <summary>Marks a sector that has the indicated status. A sector carries one of these for each status.</summary>
public sealed class ParticleAnimator_WorldmapSector : ParticleAnimator
{
    public WorldmapSectorStatus indicatedStatus { get; init; }

    public override string AnimationPath => DefaultAnimationPath;
    public override string DefaultAnimationPath => $"Animations/Entities/World/Pointers/particle.{indicatedStatus:D}";
    public override string DefaultAnimationLayoutPath => "Animations/Layouts/World/Pointers/layout.0";

    /// <summary>Null for any other status: a sector is presented again when its status changes, so that effect would never show.</summary>
    public override Func<SceneObject>? LoadAnimationAsset() =>
        Entity.GetPresenterElement<WorldmapSector>()?.status == indicatedStatus ? base.LoadAnimationAsset() : null;
}

/// <summary>Snowfall that moves with the camera, shown only during one seasoned event.</summary>
public sealed class SnowAnimationComponent : ParticleAnimator
{
    public string eventCode { get; init; } = "WINTER";

    public override string AnimationPath => DefaultAnimationPath;
    public override string DefaultAnimationPath => "Animations/Entities/XMAS/Snow/particles.0";
    public override string DefaultAnimationLayoutPath => "Animations/Layouts/XMAS/Snow/layout.0";
    public override SceneObject ParentTransform => Scene.Display.World.Camera?.Owner ?? Owner;

    public override void SetAnimation(bool on) => base.SetAnimation(on && Service<SeasonedManager>()?.CurrentSeasonedEventCode == eventCode);
}
