using static Game.CollectButtonsSet;

namespace Game;

/// <summary>Base of the controllers of the wood and the cotton game, in which something swings until the player stops it.</summary>
public abstract class SwingGameController : CollectGameController
{
    public required CollectButtonsSet collectButtonsSet { get; init; }

    protected override void ShowButtons(ushort attempts, ushort addedAttemptsLeft) => collectButtonsSet.Show(attempts, addedAttemptsLeft);

    /// <summary>Begins a round, unless one is running or none is allowed.</summary>
    protected bool TryStart()
    {
        if (collectButtonsSet.CurrentState is ButtonState.Unavailable || gameStarted) return false;
        BeginRound();
        collectButtonsSet.SetButtonState(ButtonState.Stop);
        return true;
    }

    protected bool TryStop()
    {
        if (!gameStarted) return false;
        gameStarted = false;
        collectButtonsSet.SetButtonState(ButtonState.Unavailable);
        return true;
    }

    /// <summary>A zone of 0 is a miss, which costs nothing.</summary>
    protected void OnTargetZoneHit(byte zoneId)
    {
        Debug.Log(this, $"Hit zone {zoneId}");
        if (zoneId == 0) EndRound();
        else ClaimReward(zoneId).Forget("Claiming materials");
    }
}
