namespace Game;

/// <summary>Connects the parts of the cotton game.</summary>
public sealed class CollectCottonEvents : IEventProvider
{
    [AudioBinding] public EVEvent? StartGame;

    /// <summary>Raised when the player closes the claw.</summary>
    [AudioBinding] public EVEvent? StopGame;

    /// <summary>The claw closed on nothing, or came to the bottom and was never closed.</summary>
    [AudioBinding] public EVEvent? CaughtNothing;
    public EVEvent? OpenGame;
    public EVEvent? CloseGame;
    public EVEvent? TryAgain;

    /// <summary>The claw is back at the top. The argument is the zone of the sprout that it holds; 0 is none.</summary>
    public EVEvent<byte>? TargetZoneHit;
    public EVEvent<int>? RemoveSproutId;

    // Unused.
    public EVEvent<bool>? MovePointer;
}

public sealed class CollectCottonStartButton() : EventButton<CollectCottonEvents>(cotton => cotton.StartGame?.Invoke());

public sealed class CollectCottonStopButton() : StopButton<CollectCottonEvents>(cotton => cotton.StopGame?.Invoke());

public sealed class CollectCottonTryAgainButton() : EventButton<CollectCottonEvents>(cotton => cotton.TryAgain?.Invoke());
