namespace Game;

/// <summary>Adds an effect from <see cref="EntityEffects"/> to an entity. The effect is active only while the animation is on.</summary>
public abstract class ExternalAnimatorComponent : AnimatorComponent
{
    EntityLayout? animationLayout;

    public virtual string DefaultAnimationPath => "";
    public virtual string AnimationPath => "";
    public virtual string AnimationLayoutPath => DefaultAnimationLayoutPath;
    public abstract string DefaultAnimationLayoutPath { get; }

    /// <summary>The effect's position in local units, scale and relative layer. Null leaves the effect as it was built.</summary>
    public virtual EntityLayout? AnimationLayout => animationLayout ??= ReadLayout() ?? ReadDefaultLayout() ?? new();

    /// <summary>The effect's object, from the presentation until the entity returns to the pool.</summary>
    protected SceneObject? Effect { get; private set; }

    public override void SetAnimation(bool on) => Effect?.Active = on;

    public override void Decease()
    {
        Effect?.Destroy();
        (Effect, animationLayout) = (null, null);
        base.Decease();
    }

    protected void CreateEffect(Func<SceneObject> template, SceneObject parent)
    {
        var layout = AnimationLayout;
        Effect = Box("Effect")[template()];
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
    public override void Present()
    {
        if (EntityEffects.Find(AnimationPath) is { } template) CreateEffect(template, Owner);
    }
}

public sealed class AddonSpriteAnimator_AccountData : AddonSpriteAnimator
{
    public override string AnimationPath => DefaultAnimationPath;
    public override string DefaultAnimationPath => $"Animations/Entities/Rooms/addon.{Entity.GetPresenterElement<AccountData>()?.Level}";
    public override string DefaultAnimationLayoutPath => "";
    public override EntityLayout? AnimationLayout => null;
}

/// <summary>Adds a light, which is off until the animation is started.</summary>
public abstract class LightAnimator : ExternalAnimatorComponent
{
    public override void Present()
    {
        if (EntityEffects.Find(AnimationPath) is not { } template)
        {
            Debug.Log(this, $"No light animation found in {AnimationPath}");
            return;
        }
        CreateEffect(template, Owner);
        if (AnimationLayout is null) Debug.Log(this, $"Could not set layout from {AnimationLayoutPath}");
        SetAnimation(false);
    }
}
