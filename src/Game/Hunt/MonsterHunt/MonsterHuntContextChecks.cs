namespace Game;

/// <summary>Tracks whether a monster is on the hunt screen.</summary>
public sealed class MonsterHuntGameContextCheck() : HuntContextCheck(hasMonster: true);

/// <summary>Tracks whether the hunt screen is open while its monster is away.</summary>
public sealed class NoMonsterHuntGameContextCheck() : HuntContextCheck(hasMonster: false);

public abstract class HuntContextCheck : TutorialContextCheck
{
    readonly bool hasMonster;
    bool isHuntOpen;

    /// <param name="hasMonster">Whether the check is active with a monster or without one.</param>
    protected HuntContextCheck(bool hasMonster)
    {
        this.hasMonster = hasMonster;
        EVGlobal.Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        EVGlobal.Events<MonsterHuntEvents>().ShowMonster += (_, _) => OnMonsterShown(true);
        EVGlobal.Events<MonsterHuntEvents>().HideMonster += () => OnMonsterShown(false);
    }

    void OnGameContextActivated(string name, long arg)
    {
        isHuntOpen = name is nameof(MonsterHuntGameContext) or nameof(TeamMonsterHuntGameContext);
        if (!isHuntOpen)
        {
            Deactivate();
            return;
        }
        var isTeam = name == nameof(TeamMonsterHuntGameContext);
        var monsters = EVGlobal.Instance.Get<HomeMonstersProvider>().Monsters;
        if (monsters.Find(monster => isTeam ? monster.Id == arg : monster.GameLevel == (byte)arg) is not { } monster) return;
        Debug.Log(this, $"Activating {name} for {(isTeam ? "monster" : "game level")} {arg} with status {monster.Status}");
        if (hasMonster == monster.Status is not (MonsterStatus.Defeated or MonsterStatus.Escaped)) Activate();
    }

    /// <summary>Leaving the screen hides the monster too, which does not count.</summary>
    void OnMonsterShown(bool isShown)
    {
        if (!isHuntOpen) return;
        if (isShown == hasMonster) Activate();
        else Deactivate();
    }
}
