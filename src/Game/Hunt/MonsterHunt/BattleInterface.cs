namespace Game;

/// <summary>Shown during a battle: the monster's health, the time left, and the attacks and spells.</summary>
public sealed class BattleInterface : GameComponent, IFrameStep
{
    /// <summary>The monster whose attacks are listed, or 0. Stays while the panel is hidden.</summary>
    long currentMonsterId;

    /// <summary>The attacks to list in the next frame in which the panel can be seen; null if the lists show them already.</summary>
    List<UserAttack>? changedAttacks;

    public required WindowElement uiElement { get; init; }
    public required BattleSpellScrollView battleSpellScrollView { get; init; }
    public required BattleAttackScrollView battleAttackScrollView { get; init; }
    public required Text monsterName { get; init; }
    public required Text monsterLevel { get; init; }
    public required ProgressBar healthFiller { get; init; }
    public required Text health { get; init; }
    public required Countdown timer { get; init; }
    public required SceneObject damageBubbleAnchor { get; init; }
    public required ButtonActivationController stopBattleButton { get; init; }
    public required Remark remark { get; init; }

    protected override void Created()
    {
        Events<MonsterHuntEvents>().UpdateAttacks += UpdateAttacks;
        Events<MonsterHuntEvents>().DamageMonster += OnDamageMonster;
    }

    /// <summary>A null monster hides the panel.</summary>
    public void Setup(Monster? monster, List<UserAttack> attacks)
    {
        if (monster is null) Hide();
        else Show(monster, attacks);
        ShowMonsterHealth(monster);
        ShowMonsterLevel(monster);
        ShowBattleTimer(monster);
    }

    /// <summary>Lists the player's attacks. Many changes in one frame fill the lists once.</summary>
    public void UpdateAttacks(List<UserAttack>? attacks) => changedAttacks = attacks ?? changedAttacks;

    void IFrameStep.FrameStep()
    {
        if (changedAttacks is null || currentMonsterId == 0 || !uiElement.IsVisible) return;
        battleSpellScrollView.Setup(changedAttacks);
        battleAttackScrollView.Setup(currentMonsterId, changedAttacks);
        changedAttacks = null;
    }

    void Show(Monster monster, List<UserAttack> attacks)
    {
        Debug.Log(this, $"Setting up monster {monster.Id}");
        if (!uiElement.IsVisible)
        {
            uiElement.Show();
            Events<MonsterHuntEvents>().StartBattle?.Invoke(monster.GameLevel);
        }
        if (monster.Id != currentMonsterId)
        {
            currentMonsterId = monster.Id;
            UpdateAttacks(attacks);
        }
        var canStop = monster.Status == MonsterStatus.ActivePersonal;
        stopBattleButton.SetDefaultInteractivity(canStop);
        stopBattleButton.Owner.Active = canStop;
    }

    void Hide()
    {
        if (!uiElement.IsVisible) return;
        uiElement.Hide();
        Events<MonsterHuntEvents>().StopBattle?.Invoke(0);
    }

    public void ShowMonsterHealth(Monster? monster)
    {
        healthFiller.GrowTo((ulong)Math.Max(0, monster?.CurrentHP ?? 0), (ulong)Math.Max(0, monster?.StartHP ?? 0));
        health.Content = monster is null ? "" : monster.CurrentHP.Grouped();
    }

    public void ShowMonsterLevel(Monster? monster)
    {
        monsterLevel.Content = monster is null ? "" : $"{monster.MonsterLevel}";
        monsterName.Content = monster is null ? "" : MonsterLook.Name(monster.Look);
    }

    public void ShowBattleTimer(Monster? monster)
    {
        if (monster is { IsFighting: true }) timer.Set(monster.SecondsLeft(Scene.Clock.Now));
        else timer.Clear();
    }

    void OnDamageMonster(long monsterId, string attackerName, long damage)
    {
        if (!uiElement.IsVisible) return;
        var bubble = Service<UniversalObjectPool>().GetObject<DamageBubble>();
        bubble.Owner.SetParent(damageBubbleAnchor, keepPlace: false);
        bubble.Run(attackerName, damage);
    }
}
