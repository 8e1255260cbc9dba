namespace Game;

/// <summary>Reports whether a screen switch is in progress. Code that switches screens without player input waits until it is over.</summary>
public sealed class GameContextActivationCheck
{
    public bool ActivationInProgress => EVGlobal.Instance.Get<GameContextSelector>() is { ActivationInProgress: true };
}
