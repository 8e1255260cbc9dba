namespace Game;

/// <summary>Connects the parts of the wood game.</summary>
public sealed class CollectWoodEvents : IEventProvider
{
    [AudioBinding] public EVEvent? StartGame;

    /// <summary>Raised when the player strikes with the axe.</summary>
    public EVEvent? StopGame;

    /// <summary>The argument is the game level.</summary>
    public EVEvent<int>? OpenGame;
    public EVEvent? CloseGame;
    public EVEvent? TryAgain;

    /// <summary>Lets the axe swing, or strike.</summary>
    public EVEvent<bool>? MovePointer;

    /// <summary>The strike is over. The argument is the type of the wood that was hit; 0 is a miss.</summary>
    public EVEvent<byte>? TargetZoneHit;
}

public sealed class CollectWoodStartButton() : EventButton<CollectWoodEvents>(wood => wood.StartGame?.Invoke());

public sealed class CollectWoodStopButton() : StopButton<CollectWoodEvents>(wood => wood.StopGame?.Invoke());

public sealed class CollectWoodTryAgainButton() : EventButton<CollectWoodEvents>(wood => wood.TryAgain?.Invoke());
