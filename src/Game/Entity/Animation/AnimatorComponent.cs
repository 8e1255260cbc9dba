namespace Game;

/// <summary>Prepares an animation or effect when its entity is presented, and runs it on request.</summary>
public abstract class AnimatorComponent : EntityComponent
{
    public abstract void SetAnimation(bool on);
}

/// <summary>Animates an entity relative to its position, with the clip at <see cref="AnimationPath"/> if there is one.</summary>
public abstract class CurveAnimator : AnimatorComponent
{
    protected ClipPlayer animationCurve { get; } = new() { IsRelative = true };

    public virtual string AnimationPath => "";
    public virtual string DefaultClipName => "";

    public override void Present() => animationCurve.Clip = AnimationClip.Find(AnimationPath);

    /// <summary>Starts or stops the clip. Playback is aligned to the scene clock, so recreating the entity causes no jump.</summary>
    public override void SetAnimation(bool on)
    {
        if (on) animationCurve.Play(from: Scene.Clock.Time);
        else animationCurve.Stop();
    }

    public override void Decease()
    {
        animationCurve.Stop();
        base.Decease();
    }

    protected override void Created() => _ = Owner[animationCurve];
}
