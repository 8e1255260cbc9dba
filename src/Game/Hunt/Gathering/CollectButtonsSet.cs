namespace Game;

/// <summary>The buttons of the wood and the cotton game, of which at most one is shown.</summary>
public sealed class CollectButtonsSet : Component
{
    public enum ButtonState { Start, Stop, TryAgain, Unavailable }

    public required SceneObject startButton { get; init; }
    public required SceneObject stopButton { get; init; }
    public required SceneObject tryAgainButton { get; init; }

    public ButtonState CurrentState { get; private set; } = ButtonState.Unavailable;

    public void SetButtonState(ButtonState state)
    {
        CurrentState = state;
        startButton.Active = state is ButtonState.Start;
        stopButton.Active = state is ButtonState.Stop;
        tryAgainButton.Active = state is ButtonState.TryAgain;
    }

    /// <summary>Shows the button that fits the attempts that are left.</summary>
    public void Show(ushort attempts, ushort addedAttemptsLeft) =>
        SetButtonState(attempts > 0 ? ButtonState.Start : addedAttemptsLeft > 0 ? ButtonState.TryAgain : ButtonState.Unavailable);
}
