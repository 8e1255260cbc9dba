namespace Game;

/// <summary>Moves an entity round its place, as its clip tells.</summary>
public sealed class CurveAnimator<T>(Func<T, AnimationClip?> clip) : EntityComponent
{
    readonly ClipPlayer player = new() { IsRelative = true };

    public override void Present() => player.Clip = Entity.GetPresenterElement<T>() is { } record ? clip(record) : null;

    /// <summary>In step with the clock, so that nothing jumps when the same record is shown anew.</summary>
    public override void SetAnimation(bool on)
    {
        if (on) player.Play(from: Scene.Clock.Time);
        else player.Stop();
    }

    public override void Decease() => player.Stop();

    protected override void Created() => _ = Owner[player];
}

/// <summary>What an entity has besides its picture. It is built for the record and stands on it.</summary>
public class EntityAddition<T>(Func<T, SceneObject?> build) : EntityComponent
{
    /// <summary>How far in front of the picture.</summary>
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

/// <summary>Particles, flames and the like: there only while the entity is animated.</summary>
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
