namespace Game;

/// <summary>The buttons of the metal game, of which at most one is shown.</summary>
public sealed class CollectMetalButtonSet : Component
{
    public enum CollectMetalButtonState { Choose, Start, Stop, TryAgain, Unavailable }

    public required SceneObject chooseButton { get; init; }
    public required SceneObject startButton { get; init; }
    public required SceneObject stopButton { get; init; }
    public required SceneObject tryAgainButton { get; init; }

    public CollectMetalButtonState CurrentState { get; private set; } = CollectMetalButtonState.Unavailable;

    public void SetButtonState(CollectMetalButtonState state)
    {
        CurrentState = state;
        chooseButton.Active = state is CollectMetalButtonState.Choose;
        startButton.Active = state is CollectMetalButtonState.Start;
        stopButton.Active = state is CollectMetalButtonState.Stop;
        tryAgainButton.Active = state is CollectMetalButtonState.TryAgain;
    }
}
