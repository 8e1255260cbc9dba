namespace Game;

/// <summary>Adds an effect to an entity. The effect is active only while the animation is on.</summary>
public abstract class ExternalAnimatorComponent : AnimatorComponent
{
    EntityLayout? animationLayout;

    public virtual string DefaultAnimationPath => "";

    /// <summary>Names the effect in the scene and in the log. Nothing is found by it: <see cref="LoadAnimationAsset"/> is the effect.</summary>
    public virtual string AnimationPath => DefaultAnimationPath;

    /// <summary>The path of an optional file that places the effect, in assets.</summary>
    public virtual string AnimationLayoutPath => DefaultAnimationLayoutPath;
    public abstract string DefaultAnimationLayoutPath { get; }

    /// <summary>The effect's position in local units, scale and relative layer. Null leaves the effect as it was built.</summary>
    public virtual EntityLayout? AnimationLayout => animationLayout ??= ReadLayout() ?? ReadDefaultLayout() ?? new();

    /// <summary>The effect's object, from the presentation until the entity returns to the pool.</summary>
    protected SceneObject? Effect { get; private set; }

    /// <summary>Builds the effect for the entity's record; null if there is none.</summary>
    public abstract SceneObject? LoadAnimationAsset();

    public override void SetAnimation(bool on) => Effect?.Active = on;

    public override void Decease()
    {
        Effect?.Destroy();
        (Effect, animationLayout) = (null, null);
        base.Decease();
    }

    protected void CreateEffect(SceneObject parent)
    {
        if (LoadAnimationAsset() is not { } built) return;
        var layout = AnimationLayout;
        Effect = Box(AnimationPath)[built];
        foreach (var graphic in Effect.All<Graphic>()) graphic.SortingOrder = Entity.Layout.Layer + (layout?.Layer ?? graphic.SortingOrder);
        Effect.SetParent(parent, keepPlace: false);
        if (layout is not null) (Effect.Transform.LocalPosition, Effect.Transform.LocalScale) = (layout.LocalPosition, layout.LocalScale);
    }

    // Most effects need no layout file, so only an unreadable one is logged.
    EntityLayout? ReadLayout()
    {
        try { return EntityLayoutContainer.FindSlot(AnimationLayoutPath); }
        catch (Exception fault) when (EntityLayoutContainer.IsUnreadable(fault))
        {
            Debug.LogWarning(this, $"Could not load layout at {AnimationLayoutPath}: {fault.Message}", nameof(AnimationLayout));
            Debug.Log(this, $"Falling back to default layout path at {DefaultAnimationLayoutPath}", nameof(AnimationLayout));
            return null;
        }
    }

    EntityLayout? ReadDefaultLayout()
    {
        try { return EntityLayoutContainer.FindSlot(DefaultAnimationLayoutPath); }
        catch (Exception fault) when (EntityLayoutContainer.IsUnreadable(fault))
        {
            Debug.LogError(this, $"Could not load default layout at {DefaultAnimationLayoutPath}: {fault.Message}", nameof(AnimationLayout));
            return null;
        }
    }
}

/// <summary>Adds animated pictures, which play from the presentation on.</summary>
public abstract class AddonSpriteAnimator : ExternalAnimatorComponent
{
    public override void Present() => CreateEffect(Owner);
}

/// <summary>Adds a light, which is off until the animation is started.</summary>
public abstract class LightAnimator : ExternalAnimatorComponent
{
    public override void Present()
    {
        CreateEffect(Owner);
        if (Effect is null) Debug.Log(this, $"No light animation found in {AnimationPath}");
        else if (AnimationLayout is null) Debug.Log(this, $"Could not set layout from {AnimationLayoutPath}");
        SetAnimation(false);
    }
}

/// <summary>Adds particles, which run from the presentation on but are invisible until the animation is started.</summary>
public abstract class ParticleAnimator : ExternalAnimatorComponent
{
    /// <summary>The object under which the effect is created.</summary>
    public virtual SceneObject ParentTransform => Owner;

    public override void Present()
    {
        CreateEffect(ParentTransform);
        foreach (var system in Effect?.All<ParticleSystem>() ?? [])
            if (!system.IsPlaying) system.Play();
        SetAnimation(false);
    }
}
