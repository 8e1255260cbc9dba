/*
 * Ties the wood game's events to the shared round logic of the base class. A start sets the
 * pointer moving and a stop halts it; the zone struck then arrives as TargetZoneHit, which either
 * ends the round or claims a reward. The trunk shows the rewards, and the button set also serves
 * as a lock between rounds.
 */
using static Game.CollectButtonsSet;

namespace Game;

/// <summary>The wood game: an axe swings up and down beside a trunk, and what it strikes is what the player gets.</summary>
public sealed class CollectWoodController : CollectGameController
{
    public required Image treeImage { get; init; }
    public required CollectWoodTrunk collectWoodTrunk { get; init; }
    public required CollectButtonsSet collectButtonsSet { get; init; }

    protected override string GameContextName => nameof(CollectWoodGameContext);

    static CollectWoodEvents Wood => Events<CollectWoodEvents>();

    protected override void Created()
    {
        base.Created();
        Events<GameContextEvents>().GameContextActivated += (name, level) =>
        {
            if (name == GameContextName) Wood.OpenGame?.Invoke((int)level);
        };
        Wood.StartGame += OnStartGame;
        Wood.StopGame += OnStopGame;
        Wood.TryAgain += TryAgain;
        Wood.TargetZoneHit += OnTargetZoneHit;
    }

    protected override void Open()
    {
        // A level without an entry keeps the picture that is already there.
        var tree = Array.Find(Service<UniversalSOProvider>().Get<CollectWoodSettings>().woodLevels, wood => wood.level == gameLevel);
        if (tree is not null) treeImage.Picture = tree.sprite;
    }

    protected override void Close() => Wood.CloseGame?.Invoke();

    protected override void ShowRewards(UserMaterialReward[] rewards) => collectWoodTrunk.ShowRewards(rewards);

    protected override void ShowButtons(ushort attempts, ushort addedAttemptsLeft) => collectButtonsSet.Show(attempts, addedAttemptsLeft);

    void OnStartGame()
    {
        // OnStopGame clears gameStarted before the strike is settled, so the unavailable buttons
        // are what blocks a new start in the meantime.
        if (collectButtonsSet.CurrentState is ButtonState.Unavailable || gameStarted) return;
        BeginRound();
        collectButtonsSet.SetButtonState(ButtonState.Stop);
        Wood.MovePointer?.Invoke(true);
    }

    void OnStopGame()
    {
        // A second press finds gameStarted cleared and can't stop the pointer twice.
        if (!gameStarted) return;
        gameStarted = false;
        collectButtonsSet.SetButtonState(ButtonState.Unavailable);
        Wood.MovePointer?.Invoke(false);
    }

    void OnTargetZoneHit(byte zoneId)
    {
        Debug.Log(this, $"Hit zone {zoneId}, claiming reward");
        // Zone 0 is a miss and has nothing to claim, so the round ends at once.
        if (zoneId == 0) EndRound();
        else ClaimReward(zoneId).Forget("Claiming wood");
    }
}
