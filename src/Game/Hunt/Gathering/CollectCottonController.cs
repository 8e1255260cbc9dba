using static Game.CollectButtonsSet;

namespace Game;

/// <summary>The cotton game: a claw swings over a bush, and what it touches when it closes is what the player gets.</summary>
public sealed class CollectCottonController : CollectGameController
{
    public required BushPopulator Bush { get; init; }
    public required CollectButtonsSet collectButtonsSet { get; init; }

    protected override string GameContextName => nameof(CollectCottonGameContext);

    static CollectCottonEvents Cotton => Events<CollectCottonEvents>();

    protected override void Created()
    {
        base.Created();
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            if (name == GameContextName) Cotton.OpenGame?.Invoke();
        };
        Cotton.StartGame += OnStartGame;
        Cotton.StopGame += OnStopGame;
        Cotton.TryAgain += TryAgain;
        Cotton.TargetZoneHit += OnTargetZoneHit;
    }

    protected override void Open() { }

    protected override void Close() => Cotton.CloseGame?.Invoke();

    protected override void ShowRewards(UserMaterialReward[] rewards) => Bush.ShowRewards(rewards);

    protected override void ShowButtons(ushort attempts, ushort addedAttemptsLeft) => collectButtonsSet.Show(attempts, addedAttemptsLeft);

    void OnStartGame()
    {
        if (collectButtonsSet.CurrentState is ButtonState.Unavailable || gameStarted) return;
        BeginRound();
        collectButtonsSet.SetButtonState(ButtonState.Stop);
    }

    void OnStopGame()
    {
        if (!gameStarted) return;
        gameStarted = false;
        collectButtonsSet.SetButtonState(ButtonState.Unavailable);
    }

    void OnTargetZoneHit(byte zoneId)
    {
        Debug.Log(this, $"Hit zone {zoneId}");
        if (zoneId == 0) EndRound();
        else ClaimReward(zoneId).Forget("Claiming cotton");
    }
}
