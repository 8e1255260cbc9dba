namespace Game;

/// <summary>Animates an entity relative to its position, with a clip chosen by its record.</summary>
public sealed class CurveAnimator<T>(Func<T, AnimationClip?> clip) : EntityComponent
{
    readonly ClipPlayer player = new() { IsRelative = true };

    public override void Present() => player.Clip = Entity.GetPresenterElement<T>() is { } record ? clip(record) : null;

    /// <summary>Starts or stops the clip. Playback is aligned to the scene clock, so recreating the entity causes no jump.</summary>
    public override void SetAnimation(bool on)
    {
        if (on) player.Play(from: Scene.Clock.Time);
        else player.Stop();
    }

    public override void Decease() => player.Stop();

    protected override void Created() => _ = Owner[player];
}

/// <summary>Adds a child object built from the record, such as a shadow or a label, to the entity.</summary>
public class EntityAddition<T>(Func<T, SceneObject?> build) : EntityComponent
{
    /// <summary>The sorting order relative to the entity's picture; negative is behind it.</summary>
    public int Layer { get; init; }

    protected SceneObject? Added { get; private set; }

    public override void Present()
    {
        if (Entity.GetPresenterElement<T>() is not { } record || build(record) is not { } addition) return;
        Added = addition;
        foreach (var graphic in addition.All<Graphic>()) graphic.SortingOrder = Entity.Layout.Layer + Layer;
        addition.SetParent(Owner, keepPlace: false);
    }

    public override void Decease()
    {
        Added?.Destroy();
        Added = null;
    }
}

/// <summary>Adds an effect, such as particles, that is active only while the entity's animation is on.</summary>
public sealed class ExternalAnimatorComponent<T>(Func<T, SceneObject?> build) : EntityAddition<T>(build)
{
    public override void Present()
    {
        base.Present();
        foreach (var system in Added?.All<ParticleSystem>() ?? [])
            if (!system.IsPlaying) system.Play();
        SetAnimation(false);
    }

    public override void SetAnimation(bool on) => Added?.Active = on;
}
