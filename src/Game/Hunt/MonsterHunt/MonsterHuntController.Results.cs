namespace Game;

// The result of a battle, from the server's pushes until its window is closed.
public sealed partial class MonsterHuntController
{
    BattleEnd battleEnd = new();

    void SubscribeToResults()
    {
        LocalHub.EvtOnMonsterVictoryRewarded += OnMonsterVictoryRewarded;
        LocalHub.EvtOnPersonalMonsterVictoryRewarded += (level, reward) => Hunt.PersonalMonsterVictoryRewarded?.Invoke(level, reward);
        LocalHub.EvtOnExtraMonsterVictoryRewarded += (monsterId, reward) => Hunt.ExtraMonsterVictoryRewarded?.Invoke(monsterId, reward);
        LocalHub.EvtOnMonsterEscaped += OnMonsterEscaped;
        Hunt.DeathAnimationFinished += OnDeathAnimationFinished;
        Hunt.ClosePersonalVictoryWindow += OnCloseResultWindow;
        Hunt.CloseTeamVictoryWindow += OnCloseResultWindow;
        Hunt.CloseDefeatWindow += OnCloseResultWindow;
        Hunt.CloseTeamDefeatWindow += OnCloseResultWindow;
        Hunt.PersonalExtraBattleRewardButtonPressed += OnExtraBattleRewardButtonPressed;
        Hunt.TeamExtraBattleRewardButtonPressed += OnExtraBattleRewardButtonPressed;
        Events<AdEvents>().ExtraBattleReward +=
            monsterId => Service<ISManager>().ShowRewardedVideo(AdActionType.ExtraBattleReward, ("monsterid", monsterId));
        Team.InvalidMonsterEncountered += () =>
        {
            if (currentMonsterId != 0) battleEnd.StopWaiting();
        };
    }

    void OnMonsterVictoryRewarded(long monsterId, MonsterBattleRewardTotal reward)
    {
        Debug.Log(this, $"Current monster={currentMonsterId}, defeated monster={monsterId}");
        if (IsOnScreen(monsterId)) battleEnd.Reward = reward;
    }

    void OnDeathAnimationFinished(long monsterId, MonsterStatus status)
    {
        Debug.Log(this, $"Current monster={currentMonsterId}, defeated monster={monsterId}");
        if (IsOnScreen(monsterId)) battleEnd.OpenVictoryWindow();
    }

    void OnMonsterEscaped(long monsterId, MonsterBattleEscapeStat stat)
    {
        Debug.Log(this, $"Current monster={currentMonsterId}, escaped monster={monsterId}, stat={stat}");
        if (!IsOnScreen(monsterId)) return;
        battleEnd.Stat = stat;
        battleEnd.CheckOpenEscapeWindow();
    }

    bool IsOnScreen(long monsterId) => monsterId != 0 && monsterId == currentMonsterId;

    void OnExtraBattleRewardButtonPressed()
    {
        if (battleEnd.Monster is { } monster) Events<AdEvents>().ExtraBattleReward?.Invoke(monster.Id);
    }

    void OnCloseResultWindow()
    {
        CloseAlienMonsterHunt(battleEnd.Monster);
        ForgetBattleEnd();
    }

    /// <summary>
    /// Shows that the monster has gone, and leaves the screen if it was another player's. By a notice the player may be on another screen already.
    /// </summary>
    void CloseAlienMonsterHunt(Monster? monster)
    {
        if (monster is null || monster.Id != currentMonsterId) return;
        Hunt.HideMonster?.Invoke();
        CheckInterface(CurrentMonster);
        if (!monster.IsMine) Events<GameContextEvents>().RestoreGameContext?.Invoke();
    }

    void ForgetBattleEnd()
    {
        battleEnd = new();
        Hunt.CelebratingVictory?.Invoke(false);
    }
}
