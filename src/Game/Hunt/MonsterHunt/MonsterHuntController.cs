namespace Game;

/// <summary>
/// Runs the hunt screen: shows the panel that fits the monster's status, and turns every change of the monster into hits, a victory or an
/// escape. The screen serves two contexts, the player's own monster of a game level and one team monster.
/// </summary>
public sealed partial class MonsterHuntController : GameComponent
{
    bool isOpen;
    Routine? refresh;

    /// <summary>The monster on screen, or 0.</summary>
    long currentMonsterId;

    /// <summary>The game level of the monster on screen, or 0.</summary>
    byte currentGameLevel;

    public required StartBattleInterface startBattleInterface { get; init; }
    public required BattleInterface battleInterface { get; init; }
    public required BattlePotionsPanel battlePotionsPanel { get; init; }
    public required EscapedMonsterPanel escapedMonsterPanel { get; init; }

    /// <summary>Frames between a login and the request for the status of the monster on screen.</summary>
    public int waitFrames { get; init; } = 3;

    static MonsterHuntEvents Hunt => Events<MonsterHuntEvents>();
    static TeamMonsterEvents Team => Events<TeamMonsterEvents>();
    static List<Monster> Monsters => Service<HomeMonstersProvider>().Monsters;

    Monster? CurrentMonster => currentMonsterId == 0 ? null : Monsters.Find(monster => monster.Id == currentMonsterId);

    protected override void Created()
    {
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            (currentMonsterId, currentGameLevel) = (0, 0);
            ForgetBattleEnd(); // the window with the result closes as well
        };
        Hunt.MonsterChanged += OnMonsterChanged;
        Team.CheckActiveMonsters += OnCheckActiveMonsters;
        Hunt.CheckNotifiedMonster += monsterId => Service<PushServiceProvider>().LeadTo(() => HuntOf(monsterId));
        SubscribeToButtons();
        SubscribeToResults();
        SubscribeToAttacks();
    }

    void OnGameContextActivated(string name, long arg)
    {
        Leave();
        switch (name)
        {
            case nameof(MonsterHuntGameContext):
                currentGameLevel = (byte)arg;
                Enter(Monsters.Find(monster => monster.IsMine && monster.GameLevel == currentGameLevel),
                    $"No monster at game level {currentGameLevel} at user={Account?.Id}");
                break;
            case nameof(TeamMonsterHuntGameContext):
                Enter(Monsters.Find(monster => monster.Id == arg), $"No monster {arg}");
                // While another screen was open, the line may have been lost, or the next guest may have come.
                var hasEnded = CurrentMonster is { Status: MonsterStatus.Defeated or MonsterStatus.Escaped };
                if (!hasEnded && !IsKnown(CurrentMonster)) OnCheckActiveMonsters();
                break;
        }
    }

    /// <param name="fault">Logged if there is no monster.</param>
    void Enter(Monster? monster, string fault)
    {
        isOpen = true;
        if (monster is null) Debug.Log(this, fault);
        else (currentMonsterId, currentGameLevel) = (monster.Id, monster.GameLevel);
        CheckInterface(monster);
    }

    /// <summary>Forgets everything about the monster, so that the next visit begins with what the server says then.</summary>
    void Leave()
    {
        if (!isOpen) return;
        isOpen = false;
        (currentMonsterId, currentGameLevel, lastAttackSelected) = (0, 0, null);
        if (!battleEnd.IsShown) ForgetBattleEnd();
        Hunt.HideMonster?.Invoke();
        SetInterfaces(null, null);
    }

    /// <summary>Shows the panel for the monster's status, and its figure unless it has left.</summary>
    void CheckInterface(Monster? monster)
    {
        if (currentMonsterId == 0 || monster is null) return;
        switch (monster.Status)
        {
            case MonsterStatus.InactivePersonal or MonsterStatus.LockedPersonal or MonsterStatus.InactiveTeam:
                SetInterfaces(monster, startBattleInterface);
                Hunt.ShowMonster?.Invoke(monster.Id, monster.Look);
                break;
            case MonsterStatus.ActivePersonal or MonsterStatus.ActiveTeam:
                SetInterfaces(monster, battleInterface);
                Hunt.ShowMonster?.Invoke(monster.Id, monster.Look);
                break;
            case MonsterStatus.Defeated or MonsterStatus.Escaped:
                SetInterfaces(monster, escapedMonsterPanel);
                Hunt.HideMonster?.Invoke();
                break;
        }
    }

    /// <summary>Gives the monster to one panel and hides the others.</summary>
    void SetInterfaces(Monster? monster, GameComponent? active)
    {
        Debug.Log(this, $"Monster is {monster?.Id}, interface is {active?.GetType().Name}");
        startBattleInterface.Setup(MonsterFor(startBattleInterface)).Forget("Showing a monster before the battle");
        Locked<StartBattleButtonActivator>.Set(true);
        battleInterface.Setup(MonsterFor(battleInterface), Attacks);
        battlePotionsPanel.Setup(false, false);
        escapedMonsterPanel.Setup(MonsterFor(escapedMonsterPanel));

        Monster? MonsterFor(GameComponent panel) => panel == active ? monster : null;
    }

    /// <summary>
    /// After a login, asks the server for the monster on screen once the login's own pushes have been handled. Another player's battle may have ended
    /// meanwhile: then the screen is left, after a victory with the window that tells of it.
    /// </summary>
    void OnCheckActiveMonsters()
    {
        if (currentMonsterId != 0 && refresh is not { IsRunning: true }) refresh = StartRoutine(CheckActiveMonsters());
    }

    IEnumerator<Wait> CheckActiveMonsters()
    {
        for (var i = 0; i < waitFrames; i++) yield return Wait.Frame;
        var monsterId = currentMonsterId;
        if (monsterId == 0) yield break;
        Team.GetActiveMonsterStatus?.Invoke(monsterId);
        var answer = Service<HomeAccountDataProvider>().WaitForPushesAsync(); // comes after that of the call before it
        yield return Wait.Until(answer);
        if (!answer.Result || currentMonsterId != monsterId || Service<GameContextSelector>().ActivationInProgress) yield break;
        var hasResult = battleEnd is { Monster: not null, IsEscapePending: false };
        if (!hasResult && !IsKnown(CurrentMonster)) Events<GameContextEvents>().RestoreGameContext?.Invoke();
    }

    /// <summary>Each login tells of the player's own monsters and of the battle that the player is in.</summary>
    static bool IsKnown(Monster? monster) =>
        monster is not null && (monster.IsMine || monster.Joined && Service<HomeMonstersProvider>().IsUpToDate(monster));

    /// <summary>The screen of the player's own monster; null if it is open.</summary>
    (string, long)? HuntOf(long monsterId) =>
        monsterId != currentMonsterId && Service<HomeMonstersProvider>().Find(monsterId) is { } monster
            ? (nameof(MonsterHuntGameContext), monster.GameLevel)
            : null;
}
