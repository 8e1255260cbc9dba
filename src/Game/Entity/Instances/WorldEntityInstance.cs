namespace Game;

/// <summary>An entity drawn as a sprite in the world.</summary>
public abstract class WorldEntityInstance<TPresenter, TProvider> : EntityInstance
    where TPresenter : EntityComponent, new() where TProvider : SpriteProviderBase, new()
{
    protected sealed override IPart[] Template() =>
        [new Sprite(), new TPresenter(), new TProvider(), new WorldEntitySpritePresenter(), .. Behaviour()];

    /// <summary>Additional components, which run after the sprite presenter.</summary>
    protected virtual EntityComponent[] Behaviour() => [];
}
