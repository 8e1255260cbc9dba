namespace Game;

// Let the context help check whether a gathering game is open.

public sealed class CollectWoodGameContextCheck : GameContextCheck<CollectWoodGameContext>;

public sealed class CollectMetalGameContextCheck : GameContextCheck<CollectMetalGameContext>;

public sealed class CollectCottonGameContextCheck : GameContextCheck<CollectCottonGameContext>;

// The land behind the games.

public sealed class CollectWoodGameLevelBackground : GameLevelBackground
{
    protected override string GameContextName => nameof(CollectWoodGameContext);
}

public sealed class CollectMetalGameLevelBackground : GameLevelBackground
{
    protected override string GameContextName => nameof(CollectMetalGameContext);
}

public sealed class CollectCottonGameLevelBackground : GameLevelBackground
{
    protected override string GameContextName => nameof(CollectCottonGameContext);
}
