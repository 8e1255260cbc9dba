namespace Game;

/// <summary>The frame of a duel: it knows both players, and tells the stages when their time has come. The context's argument is the stage.</summary>
public sealed class ElementalBattle : GameComponent
{
    public required ElementalBattlePlayerPad ownPad { get; init; }
    public required ElementalBattlePlayerPad opponentPad { get; init; }

    public ElementalBattlePlayerInfo? OwnInfo { get; private set; }
    public ElementalBattlePlayerInfo? OpponentInfo { get; private set; }

    static ElementalBattleEvents DuelEvents => Events<ElementalBattleEvents>();

    public void SetElementalBattleStage(ElementalBattleStage stage) => DuelEvents.SetElementalBattleStage?.Invoke(stage);

    /// <summary>Choosing an opponent begins without one; the later stages keep the one who was invited.</summary>
    public void SetPlayersInfo(ElementalBattleStage stage)
    {
        OwnInfo = new()
        {
            Id = Account?.Id ?? 0,
            Name = Account?.Name ?? "",
            Level = Account?.Level ?? 0,
            HeartsNumber = Service<UniversalSOProvider>().Get<ElementalBattleSettings>().initialHeartsNumber,
        };
        if (stage == ElementalBattleStage.OpponentChoice) OpponentInfo = null;
        ownPad.Setup(OwnInfo);
        opponentPad.Setup(OpponentInfo);
    }

    protected override void Created()
    {
        Events<GameContextEvents>().ActivateGameContext += OnActivateGameContext;
        Events<SchoolEvents>().ElementalBattleButtonPressed += OnElementalBattleButtonPressed;
        DuelEvents.InviteToElementalBattle += opponent => OpponentInfo = opponent;
        DuelEvents.ConsentToElementalBattle += isWilling =>
        {
            if (isWilling) Open(ElementalBattleStage.BetChoice);
        };
    }

    void OnActivateGameContext(string name, long arg)
    {
        if (name != nameof(ElementalBattleGameContext)) return;
        var stage = (ElementalBattleStage)arg;
        SetPlayersInfo(stage);
        DuelEvents.SetupStageController?.Invoke(this);
        SetElementalBattleStage(stage);
    }

    static void OnElementalBattleButtonPressed()
    {
        if (Service<ConfigurationManager>().Get<ReleaseFeatures>().ElementalBattleFeature) Open(ElementalBattleStage.OpponentChoice);
    }

    static void Open(ElementalBattleStage stage) =>
        Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(ElementalBattleGameContext), (long)stage);
}

public sealed class CloseElementalBattleButton() : ContextButton<SchoolGameContext>;

/// <summary>Every stage of a duel is shown at the first game level's place.</summary>
public sealed class ElementalBattleGameLevelBackground : GameLevelBackground
{
    protected override string GameContextName => nameof(ElementalBattleGameContext);

    protected override GameLevel GameContextLevel(long arg) => new(1);
}
