namespace Game;

// From the last hit or the escape to the result window. The status, the server's result and the end of the figure's motion come in any order.
public sealed partial class MonsterHuntController
{
    /// <summary>When the last thing thrown reaches the monster, on the scene's clock.</summary>
    double impactTime;

    /// <summary>The monster as it was before its defeat, until the victory window is closed.</summary>
    Monster? defeatedMonster;
    MonsterBattleRewardTotal? battleReward;
    bool rewardReceived;
    bool animationFinished;

    /// <summary>The monster as it was before its escape, until the defeat window is closed.</summary>
    Monster? escapedMonster;
    MonsterBattleEscapeStat? escapeStat;
    bool statReceived;

    /// <summary>The monster has escaped, and the window that says so has not opened yet.</summary>
    bool monsterEscaped;

    void SubscribeToResults()
    {
        Hub.EvtOnMonsterVictoryRewarded += OnMonsterVictoryRewarded;
        Hub.EvtOnPersonalMonsterVictoryRewarded += (level, reward) => Hunt.PersonalMonsterVictoryRewarded?.Invoke(level, reward);
        Hub.EvtOnExtraMonsterVictoryRewarded += (monsterId, reward) => Hunt.ExtraMonsterVictoryRewarded?.Invoke(monsterId, reward);
        Hub.EvtOnMonsterEscaped += OnMonsterEscaped;
        Hunt.DeathAnimationFinished += OnDeathAnimationFinished;
        Hunt.ClosePersonalVictoryWindow += OnCloseVictoryWindow;
        Hunt.CloseTeamVictoryWindow += OnCloseVictoryWindow;
        Hunt.CloseDefeatWindow += OnCloseDefeatWindow;
        Hunt.CloseTeamDefeatWindow += OnCloseDefeatWindow;
        Hunt.PersonalExtraBattleRewardButtonPressed += OnExtraBattleRewardButtonPressed;
        Hunt.TeamExtraBattleRewardButtonPressed += OnExtraBattleRewardButtonPressed;
        Events<AdEvents>().ExtraBattleReward +=
            monsterId => Service<ISManager>().ShowRewardedVideo(AdActionType.ExtraBattleReward, ("monsterid", monsterId));
        Team.InvalidMonsterEncountered += OnInvalidMonsterEncountered;
    }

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

    /// <summary>Lets any kitchen tool fly: the server does not tell what a neighbour has thrown.</summary>
    void ThrowForNeighbour(Monster monster)
    {
        var tools = Attacks.FindAll(attack => attack.MonsterId == monster.Id && !attack.RequiresPotion);
        if (tools.Count > 0) Throw(tools[Random.Shared.Next(tools.Count)], potionId: 0);
    }

    void OnDefeated(Monster previous, Monster current)
    {
        Debug.Log(this, $"Won battle with monster {current.Id} (status:{previous.Status}=>{current.Status}, " +
            $"attacker:{previous.AttackerName}=>{current.AttackerName}) at level {current.GameLevel} (attacker={AttackerOf(previous, current)})");
        (defeatedMonster, animationFinished) = (previous, false);
        battlePotionsPanel.Setup(false, false);
        Hunt.CelebratingVictory?.Invoke(true);
        StartRoutine(ShowHit(previous, current));
    }

    void OnMonsterVictoryRewarded(long monsterId, MonsterBattleRewardTotal reward)
    {
        Debug.Log(this, $"Current monster={currentMonsterId}, defeated monster={monsterId}");
        if (monsterId == 0 || monsterId != currentMonsterId) return;
        (battleReward, rewardReceived) = (reward, true);
        CheckOpenVictoryWindow();
    }

    void OnDeathAnimationFinished(long monsterId, MonsterStatus status)
    {
        Debug.Log(this, $"Current monster={currentMonsterId}, defeated monster={monsterId}");
        if (monsterId == 0 || monsterId != currentMonsterId) return;
        animationFinished = true;
        CheckOpenVictoryWindow();
    }

    void CheckOpenVictoryWindow()
    {
        if (!animationFinished || defeatedMonster is null) return;
        var isRewarded = rewardReceived;
        (animationFinished, rewardReceived) = (false, false);
        if (defeatedMonster.Status == MonsterStatus.ActivePersonal) Hunt.OpenPersonalVictoryWindow?.Invoke(currentMonsterId, battleReward);
        else if (isRewarded && battleReward is not null) Hunt.OpenTeamVictoryWindow?.Invoke(currentMonsterId, battleReward);
        else Hunt.OpenPersonalVictoryWindow?.Invoke(currentMonsterId, null);
    }

    void OnEscaped(Monster previous, Monster current)
    {
        Debug.Log(this, $"Monster {current.Id} (owner {current.OwnerId}, status {previous.Status}) escaped");
        Hunt.BattleStopped?.Invoke(current.GameLevel);
        (escapedMonster, monsterEscaped) = (previous, true);
        CheckOpenEscapeWindow();
        if (monsterEscaped) CheckInterface(current); // the battle panel would stay if the statistics were lost
    }

    void OnMonsterEscaped(long monsterId, MonsterBattleEscapeStat stat)
    {
        Debug.Log(this, $"Current monster={currentMonsterId}, escaped monster={monsterId}, stat={stat}");
        if (monsterId == 0 || monsterId != currentMonsterId) return;
        (escapeStat, statReceived) = (stat, true);
        CheckOpenEscapeWindow();
    }

    /// <summary>Opens the window at the escape; after a team battle, which it is all about, as soon as there are statistics.</summary>
    void CheckOpenEscapeWindow()
    {
        Debug.Log(this, $"statReceived={statReceived}, monsterEscaped={monsterEscaped}, stat={escapeStat}");
        if (!monsterEscaped || escapedMonster is null) return;
        var isTeam = escapedMonster.Status == MonsterStatus.ActiveTeam;
        if (isTeam && escapeStat is null) return;
        (monsterEscaped, statReceived) = (false, false);
        Debug.Log(this, $"Open {(isTeam ? "team" : "personal")} escape window");
        if (isTeam) Hunt.OpenTeamDefeatWindow?.Invoke(currentMonsterId, escapeStat!);
        else Hunt.OpenDefeatWindow?.Invoke(escapedMonster, escapeStat);
    }

    void OnCloseVictoryWindow()
    {
        CloseAlienMonsterHunt(defeatedMonster);
        ForgetVictory();
    }

    void OnCloseDefeatWindow()
    {
        CloseAlienMonsterHunt(escapedMonster);
        (escapedMonster, escapeStat) = (null, null);
    }

    /// <summary>Shows that the monster has gone, and leaves the screen if it was another player's.</summary>
    void CloseAlienMonsterHunt(Monster? monster)
    {
        if (currentMonsterId == 0) return;
        Hunt.HideMonster?.Invoke();
        CheckInterface(CurrentMonster);
        if (monster?.IsMine != true) Events<GameContextEvents>().RestoreGameContext?.Invoke();
    }

    void OnExtraBattleRewardButtonPressed()
    {
        if (defeatedMonster is not null) Events<AdEvents>().ExtraBattleReward?.Invoke(defeatedMonster.Id);
    }

    /// <summary>The server no longer knows the battle. Opens the result window if the push that it waits for was lost.</summary>
    void OnInvalidMonsterEncountered()
    {
        if (currentMonsterId == 0) return;
        if (defeatedMonster is not null)
        {
            if (battleReward is not null) return;
            animationFinished = false;
            Hunt.OpenPersonalVictoryWindow?.Invoke(0, null);
        }
        else if (monsterEscaped && escapedMonster is not null && !statReceived)
        {
            monsterEscaped = false;
            Hunt.OpenDefeatWindow?.Invoke(escapedMonster, null);
        }
    }

    void ForgetVictory()
    {
        (defeatedMonster, battleReward, rewardReceived, animationFinished) = (null, null, false, false);
        Hunt.CelebratingVictory?.Invoke(false);
    }

    void ForgetResults()
    {
        ForgetVictory();
        (escapedMonster, escapeStat, statReceived, monsterEscaped) = (null, null, false, false);
    }
}
