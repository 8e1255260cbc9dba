namespace Game;

/// <summary>
/// How the battle on screen has ended, until its result window is closed. The server's result may come before the monster's new status or after
/// it, or be lost.
/// </summary>
sealed class BattleEnd
{
    bool isVictory;

    /// <summary>The monster as it was in the battle; null until the battle has ended.</summary>
    public Monster? Monster { get; private set; }

    /// <summary>The monster has escaped, and the window that says so has not opened yet.</summary>
    public bool IsEscapePending { get; private set; }

    /// <summary>The window with the result has opened. It stays open when a notice leads to another screen.</summary>
    public bool IsShown { get; private set; }

    public MonsterBattleRewardTotal? Reward { private get; set; }
    public MonsterBattleEscapeStat? Stat { private get; set; }

    static MonsterHuntEvents Hunt => EVGlobal.Events<MonsterHuntEvents>();

    bool IsTeam => Monster?.Status == MonsterStatus.ActiveTeam;

    public void SetDefeated(Monster previous) => (Monster, isVictory, IsEscapePending) = (previous, true, false);

    public void SetEscaped(Monster previous) => (Monster, isVictory, IsEscapePending) = (previous, false, true);

    /// <summary>Called when the defeated monster's figure has left. Without a reward the window tells the victory alone.</summary>
    public void OpenVictoryWindow()
    {
        if (Monster is null || !isVictory) return;
        IsShown = true;
        if (IsTeam && Reward is not null) Hunt.OpenTeamVictoryWindow?.Invoke(Monster.Id, Reward);
        else Hunt.OpenPersonalVictoryWindow?.Invoke(Monster.Id, Reward);
    }

    /// <summary>Opens the window at the escape; after a team battle, which it is all about, as soon as there are statistics.</summary>
    public void CheckOpenEscapeWindow()
    {
        Debug.Log(typeof(MonsterHuntController), $"statReceived={Stat is not null}, monsterEscaped={IsEscapePending}, stat={Stat}");
        if (Monster is null || !IsEscapePending || IsTeam && Stat is null) return;
        (IsEscapePending, IsShown) = (false, true);
        Debug.Log(typeof(MonsterHuntController), $"Open {(IsTeam ? "team" : "personal")} escape window");
        if (IsTeam) Hunt.OpenTeamDefeatWindow?.Invoke(Monster.Id, Stat!);
        else Hunt.OpenDefeatWindow?.Invoke(Monster, Stat);
    }

    /// <summary>The server no longer knows the battle: opens the window that still waits for a result.</summary>
    public void StopWaiting()
    {
        if (Monster is null) return;
        if (isVictory && Reward is null) Hunt.OpenPersonalVictoryWindow?.Invoke(0, null);
        if (!IsEscapePending) return;
        IsEscapePending = false;
        Hunt.OpenDefeatWindow?.Invoke(Monster, null);
    }
}
