namespace Game;

/// <summary>Shows a game level's background when the named context is activated. The context's argument is the game level.</summary>
public abstract class GameLevelBackground : GameComponent
{
    public required GameBackgroundEntityPresentation gameBackground { get; init; }

    protected abstract string GameContextName { get; }

    protected override void Created()
    {
        Events<GameContextEvents>().ActivateGameContext += (name, arg) =>
        {
            if (!Owner.IsShown) Show(name, arg); // already now, so that the selector loads its picture ahead
        };
        Events<GameContextEvents>().GameContextActivated += (name, arg) =>
        {
            if (Show(name, arg)) gameBackground.PositionCamera();
        };
    }

    bool Show(string name, long arg)
    {
        if (name != GameContextName || arg == 0) return false;
        gameBackground.Create(GameContextLevel(arg));
        return true;
    }

    protected virtual GameLevel GameContextLevel(long arg) => new(arg);
}
