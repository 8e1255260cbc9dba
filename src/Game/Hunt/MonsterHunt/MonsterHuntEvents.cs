namespace Game;

/// <summary>Events of the hunt screen, its windows and the player's attacks. A long is a monster's id unless its comment says otherwise.</summary>
public sealed class MonsterHuntEvents : IEventProvider
{
    /// <summary>The battle panel appeared. The argument is the game level.</summary>
    [AudioBinding] public EVEvent<byte>? StartBattle;

    /// <summary>The battle panel went away. The argument is 0.</summary>
    [AudioBinding] public EVEvent<byte>? StopBattle;

    /// <summary>Shows a monster; the second argument selects its figure (<see cref="MonsterHuntSettings.MonsterDescriptor"/>).</summary>
    public EVEvent<long, byte>? ShowMonster;
    public EVEvent? HideMonster;

    // A throw, from the card to the number that floats up, and what the last one leads to.
    /// <summary>The player pressed the card of an attack or spell that was selected already.</summary>
    public EVEvent<UserAttack>? AttackStarted;

    /// <summary>The player chose the potion that the attack throws.</summary>
    public EVEvent<Potion>? BattlePotionStarted;

    /// <summary>An attack flies. The arguments are its kind and the id of the potion used with it, or 0.</summary>
    public EVEvent<byte, long>? AttackKindUsed;

    /// <summary>
    /// The server told something new about a monster of the player or of a team, such as a hit or the end of a battle. The arguments are its
    /// state before (null for a new monster) and now.
    /// </summary>
    public EVEvent<Monster?, Monster>? MonsterChanged;

    /// <summary>What was thrown has hit. The arguments are the monster's id, the attacker's name and the change of its hit points.</summary>
    public EVEvent<long, string, long>? DamageMonster;

    /// <summary>The monster has no hit points left. The second argument is its status before that.</summary>
    public EVEvent<long, MonsterStatus>? BattleWon;

    /// <summary>The defeated monster has left the screen. The second argument is as for <see cref="BattleWon"/>.</summary>
    public EVEvent<long, MonsterStatus>? DeathAnimationFinished;

    /// <summary>True from the last hit until the victory window is closed or the player leaves. Other congratulations wait meanwhile.</summary>
    public EVEvent<bool>? CelebratingVictory;

    /// <summary>The monster has escaped. The argument is the game level.</summary>
    public EVEvent<long>? BattleStopped;

    public EVEvent? StartBattleButtonPressed;
    public EVEvent? StopBattleButtonPressed;
    public EVEvent? PublishTeamMonsterButtonPressed;
    public EVEvent? MakeMonsterPersonalButtonPressed;

    // Controls that the tutorial hides.
    public EVEvent<bool>? SetGeneralMonsterHuntInterfaceActive;
    public EVEvent<bool>? SetMonsterHuntCloseButtonInterfaceActive;

    // The window after a victory alone.
    /// <summary>The server's reward for a victory alone. The first argument is the game level.</summary>
    public EVEvent<byte, MonsterBattleRewardTotal>? PersonalMonsterVictoryRewarded;
    public EVEvent<long, MonsterBattleRewardTotal?>? OpenPersonalVictoryWindow;
    public EVEvent? ClosePersonalVictoryWindow;
    public EVEvent? PersonalVictoryWindowOkButtonPressed;
    public EVEvent? PersonalExtraBattleRewardButtonPressed;
    public EVEvent? PersonalVictoryWindowPreviousPanelButtonPressed;
    public EVEvent? PersonalVictoryWindowNextPanelButtonPressed;

    // The window after a team's victory.
    public EVEvent<long, MonsterBattleRewardTotal>? OpenTeamVictoryWindow;
    public EVEvent? CloseTeamVictoryWindow;
    public EVEvent? TeamVictoryWindowOkButtonPressed;
    public EVEvent? TeamExtraBattleRewardButtonPressed;

    /// <summary>Shows one page of the rewards. The arguments are the page's category and name.</summary>
    public EVEvent<string, string>? ShowRewardPanel;
    public EVEvent? ShowPreviousRewardPanel;
    public EVEvent? ShowNextRewardPanel;

    // The windows after an escape.
    public EVEvent<Monster, MonsterBattleEscapeStat?>? OpenDefeatWindow;
    public EVEvent? CloseDefeatWindow;
    public EVEvent? DefeatWindowOkButtonPressed;
    public EVEvent<long, MonsterBattleEscapeStat>? OpenTeamDefeatWindow;
    public EVEvent? CloseTeamDefeatWindow;
    public EVEvent? TeamDefeatWindowOkButtonPressed;

    // Changes of the player's attacks.
    public EVEvent<UserAttack>? AttackChanged;
    public EVEvent<long>? AttackRemoved;
    public EVEvent<List<UserAttack>>? UpdateAttacks;

    /// <summary>An extra victory reward was granted for watching a video.</summary>
    public EVEvent<long, MonsterBattleRewardTotal>? ExtraMonsterVictoryRewarded;

    /// <summary>The monster on screen waits for a battle again.</summary>
    public EVEvent<Monster>? UpdateMonster;

    /// <summary>A notice about this monster was followed.</summary>
    public EVEvent<long>? CheckNotifiedMonster;

    // The window that offers more of a spell. The flags tell whether the spell can be crafted, and whether a video gives one.
    public EVEvent<UserAttack, bool, bool>? OpenPurchaseOrCraftSpellWindow;

    [CloseWindowOnDeactivateContext(nameof(MonsterHuntGameContext))]
    public EVEvent? ClosePurchaseOrCraftSpellWindow;
    public EVEvent? PurchaseButtonPressed;
    public EVEvent? CraftButtonPressed;
    public EVEvent? CloseButtonPressed;
    public EVEvent<UserAttack>? PurchaseAttack;

    /// <summary>Selects the spell whose receipt the craft panel shows when it opens.</summary>
    public EVEvent<UserAttack?>? SelectSpellToCraft;

    // Declared only for bindings by name; no code raises these events.
    public EVEvent<byte>? OpenLevel;
    public EVEvent<long>? BattleStarted;
    public EVEvent<double>? BattleEnergyChanged;
    public EVEvent<UserAttack>? AttackItemSelected;
    public EVEvent<UserAttack>? SpellItemSelected;
    public EVEvent<Potion>? BattlePotionSelected;
    public EVEvent? TeamVictoryWindowPreviousButtonPressed;
    public EVEvent? TeamVictoryWindowNextButtonPressed;
}
