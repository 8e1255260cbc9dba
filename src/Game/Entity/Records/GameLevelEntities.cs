namespace Game;

public static partial class EntityPaths
{
    /// <summary>The background picture of a game level.</summary>
    public static string SpritePath(GameLevel level) => Sprite(PathsAsset.WorldGameBgPathRoot, $"{level.Level}");
}

public sealed class EntityInstancePresenter_GameLevel : EntityInstancePresenter<GameLevel>;
public sealed class SpriteProvider_GameLevel() : SpriteProviderGeneric<GameLevel>(EntityPaths.SpritePath);

public sealed class GameBackgroundEntityInstance : WorldEntityInstance<EntityInstancePresenter_GameLevel, SpriteProvider_GameLevel>
{
    protected override EntityComponent[] Behaviour() => [new InitialCameraSet { Surroundings = Surroundings.Enlarged }];
}

/// <summary>Shows the background of a game level.</summary>
public sealed class GameBackgroundEntityPresentation : EntityPresentation<GameLevel, GameBackgroundEntityInstance>;
