namespace Game;

/// <summary>An entity drawn as a sprite in the world.</summary>
public abstract class WorldEntityInstance<T>(Func<T, Picture> picture) : EntityInstance
{
    protected WorldEntityInstance(Func<T, string> path) : this(record => Art.Find(path(record))) { }

    protected sealed override IPart[] Template() =>
        [new EntityInstancePresenter<T>(), new Sprite(), new WorldEntitySpritePresenter<T>(picture), .. Behaviour()];

    /// <summary>Additional components, which run after the sprite presenter.</summary>
    protected virtual EntityComponent[] Behaviour() => [];
}
