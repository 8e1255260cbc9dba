namespace Game;

public enum ElementalBattleStage { None, OpponentChoice, BetChoice, Battle, Summarizing, OpponentLeft }

/// <summary>A player in a duel.</summary>
public sealed class ElementalBattlePlayerInfo
{
    public long Id { get; init; }
    public string Name { get; init; } = "";
    public uint Level { get; init; }

    /// <summary>The lives that are left.</summary>
    public uint HeartsNumber { get; set; }
}

public sealed class ElementalBattleEvents : IEventProvider
{
    public EVEvent<ElementalBattle>? SetupStageController;
    public EVEvent<ElementalBattlePlayerInfo>? InviteToElementalBattle;
    public EVEvent<bool>? ConsentToElementalBattle;
    public EVEvent<ElementalBattleStage>? SetElementalBattleStage;

    // Unused.
    public EVEvent? ShowInvitationWindow;
}

public sealed class ElementalBattleSettings : SettingsTemplate
{
    public uint initialHeartsNumber { get; init; } = 3;
}
