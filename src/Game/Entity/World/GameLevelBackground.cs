namespace Game;

/// <summary>Shows a game level's background when the named context is activated. The context's argument is the game level.</summary>
public abstract class GameLevelBackground : GameComponent
{
    public required GameBackgroundEntityPresentation gameBackground { get; init; }

    protected abstract string GameContextName { get; }

    protected override void Created() => Events<GameContextEvents>().GameContextActivated += (name, arg) =>
    {
        if (name != GameContextName || arg == 0) return;
        gameBackground.Create(GameContextLevel(arg));
        gameBackground.PositionCamera();
    };

    protected virtual GameLevel GameContextLevel(long arg) => new(arg);
}
