namespace Game;

/// <summary>For those who lead the player to another screen unasked: they wait while a switch is under way.</summary>
public sealed class GameContextActivationCheck
{
    public bool ActivationInProgress => EVGlobal.Instance.Get<GameContextSelector>().ActivationInProgress;
}
