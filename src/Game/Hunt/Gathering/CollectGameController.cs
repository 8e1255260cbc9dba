namespace Game;

/// <summary>
/// Base of the controllers of the three gathering games. A round lasts from the start button until its result is known. The server may push
/// attempts at any time, so the buttons follow them only between rounds.
/// </summary>
public abstract class CollectGameController : GameComponent
{
    (ushort attempts, ushort addedAttemptsLeft) available;
    bool isRoundOpen, hasPushWaited;

    /// <summary>Counts how often the game was entered or left, to ignore answers that come too late.</summary>
    int visit;

    protected abstract string GameContextName { get; }

    /// <summary>The open game level, or 0.</summary>
    protected byte gameLevel { get; private set; }

    /// <summary>From the start button until the player stops.</summary>
    protected bool gameStarted { get; set; }

    protected bool HasAttempts => available.attempts > 0;

    byte gameType => CollectGamePanel.GameTypeOf(GameContextName);

    protected override void Created()
    {
        Events<GameContextEvents>().ActivateGameContext += OnContextRequested;
        Events<CollectGameEvents>().AttemptsAvailable += OnAttemptsAvailable;
    }

    /// <summary>Another screen was requested. The game level is still set.</summary>
    protected abstract void Close();

    /// <summary>The game was requested, and its level is set. The screen becomes visible a moment later.</summary>
    protected abstract void Open();

    /// <summary>The server has told what each zone of the open game gives.</summary>
    protected abstract void ShowRewards(UserMaterialReward[] rewards);

    /// <summary>Shows the buttons that these numbers allow.</summary>
    protected abstract void ShowButtons(ushort attempts, ushort addedAttemptsLeft);

    protected void BeginRound() => (gameStarted, isRoundOpen, hasPushWaited) = (true, true, false);

    /// <summary>Ends a round that needs no answer from the server.</summary>
    protected void EndRound()
    {
        gameStarted = isRoundOpen = false;
        ShowButtons(available.attempts, available.addedAttemptsLeft);
    }

    /// <summary>Claims the reward and ends the round. The buttons come back with the attempts push, or at once if the claim has failed.</summary>
    protected async Task ClaimReward(byte zoneId)
    {
        var (level, claimedIn) = (gameLevel, visit);
        var claimed = await BusyServerCall.GetAsync(LocalHub.ClaimMaterialReward(gameType, level, zoneId));
        Debug.Log(this, $"Claimed reward (game {gameType}, level {level}, zone {zoneId}): {claimed}");
        if (claimedIn != visit) return;
        if (!claimed || hasPushWaited) EndRound();
        else gameStarted = isRoundOpen = false;
    }

    protected void TryAgain()
    {
        if (gameLevel != 0) Events<CollectGameEvents>().PurchaseAttempt?.Invoke(gameType, gameLevel);
    }

    void OnContextRequested(string name, long level)
    {
        Close();
        visit++;
        gameStarted = isRoundOpen = false;
        gameLevel = name == GameContextName ? (byte)level : (byte)0;
        if (gameLevel == 0) return;
        Open();
        LoadRewards().Forget("Loading the rewards of a gathering game");
    }

    async Task LoadRewards()
    {
        var openedIn = visit;
        var rewards = await BusyServerCall.GetAsync(LocalHub.GetMaterialRewards(gameType, gameLevel));
        if (openedIn == visit) ShowRewards(rewards ?? []);
    }

    void OnAttemptsAvailable(byte type, byte level, ushort attempts, ushort addedAttemptsLeft)
    {
        if (type != gameType || level != gameLevel) return;
        available = (attempts, addedAttemptsLeft);
        hasPushWaited = isRoundOpen;
        if (!isRoundOpen) ShowButtons(attempts, addedAttemptsLeft);
    }
}
