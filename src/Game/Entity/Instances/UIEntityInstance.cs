namespace Game;

/// <summary>An entity drawn as an image in a window.</summary>
public abstract class UIEntityInstance<TPresenter, TProvider> : EntityInstance
    where TPresenter : EntityComponent, new() where TProvider : SpriteProviderBase, new()
{
    protected sealed override IPart[] Template() => [Box("Image").Fill()[new Image()], new TPresenter(), new TProvider(), .. Behaviour()];

    /// <summary>The sprite presenter and any further components.</summary>
    protected virtual IPart[] Behaviour() => [new UIEntitySpritePresenter()];
}
