namespace Game;

// From the server's news about the monster on screen to the hit, the victory or the escape that the player sees.
public sealed partial class MonsterHuntController
{
    void OnMonsterChanged(Monster? previous, Monster current)
    {
        if (current.Id != currentMonsterId || previous is null || !TakesPartIn(previous) && !TakesPartIn(current)) return;
        switch (current.Status)
        {
            case MonsterStatus.ActivePersonal or MonsterStatus.ActiveTeam:
                if (previous.Status is MonsterStatus.InactivePersonal or MonsterStatus.InactiveTeam) CheckInterface(current);
                else if (previous.IsFighting && previous.CurrentHP != current.CurrentHP) StartRoutine(ShowHit(previous, current));
                break;
            case MonsterStatus.Defeated:
                if (previous.IsFighting) OnDefeated(previous, current);
                break;
            case MonsterStatus.Escaped:
                if (previous.IsFighting) OnEscaped(previous, current);
                break;
            case MonsterStatus.InactivePersonal or MonsterStatus.LockedPersonal or MonsterStatus.InactiveTeam:
                Hunt.UpdateMonster?.Invoke(current);
                CheckInterface(current);
                break;
        }
    }

    static bool TakesPartIn(Monster monster) => monster.Joined || monster.IsMine;

    /// <summary>Shows a hit when what was thrown arrives. The server has counted it before that.</summary>
    IEnumerator<Wait> ShowHit(Monster previous, Monster current)
    {
        var (change, attacker) = (current.CurrentHP - previous.CurrentHP, AttackerOf(previous, current));
        var isLast = current.Status == MonsterStatus.Defeated;
        if (previous.Status == MonsterStatus.ActiveTeam && current.AttackerId != Account?.Id) ThrowForNeighbour(current);
        if (impactTime > Scene.Clock.Time) yield return Wait.Seconds((float)(impactTime - Scene.Clock.Time));
        if (current.Id != currentMonsterId) yield break;

        Hunt.DamageMonster?.Invoke(current.Id, attacker, change);
        if (battleInterface.uiElement.IsVisible) battleInterface.Setup(current, Attacks); // it may have closed meanwhile
        if (isLast) Hunt.BattleWon?.Invoke(current.Id, previous.Status);
    }

    /// <summary>Only team battles name the attacker.</summary>
    static string AttackerOf(Monster previous, Monster current) => previous.Status == MonsterStatus.ActiveTeam ? current.AttackerName : "";

    void OnDefeated(Monster previous, Monster current)
    {
        Debug.Log(this, $"Won battle with monster {current.Id} (status:{previous.Status}=>{current.Status}, " +
            $"attacker:{previous.AttackerName}=>{current.AttackerName}) at level {current.GameLevel} (attacker={AttackerOf(previous, current)})");
        battleEnd.SetDefeated(previous);
        battlePotionsPanel.Setup(false, false);
        Hunt.CelebratingVictory?.Invoke(true);
        StartRoutine(ShowHit(previous, current));
    }

    void OnEscaped(Monster previous, Monster current)
    {
        Debug.Log(this, $"Monster {current.Id} (owner {current.OwnerId}, status {previous.Status}) escaped");
        Hunt.BattleStopped?.Invoke(current.GameLevel);
        battleEnd.SetEscaped(previous);
        battleEnd.CheckOpenEscapeWindow();
        if (battleEnd.IsEscapePending) CheckInterface(current); // the battle panel would stay if the statistics were lost
    }
}
