namespace Game;

/// <summary>
/// Caches the player's own monsters and the published team monsters, which the server pushes one by one. Records are updated in place, so a
/// reference stays valid until logout. <see cref="MonsterHuntEvents.MonsterChanged"/> tells of every change.
/// </summary>
public sealed class HomeMonstersProvider : ServiceProvider<HomeMonstersProvider>
{
    /// <summary>What the present login has not told of yet. Times cannot tell that, as the device's clock may be set back.</summary>
    HashSet<Monster> untold = [];

    /// <summary>The monsters in order of arrival. Callers must not modify the list.</summary>
    public List<Monster> Monsters { get; } = [];

    static TeamMonsterEvents Team => Events<TeamMonsterEvents>();
    static bool IsLoggedIn => Account is not null;

    /// <returns>A copy of the record before the update (null for a new monster), and the stored record.</returns>
    public (Monster? previous, Monster current) AddOrUpdate(Monster monster)
    {
        if (Find(monster.Id) is not { } stored)
        {
            Monsters.Add(monster);
            return (null, monster);
        }
        untold.Remove(stored);
        var previous = stored.Clone();
        return (previous, monster.CopyTo(stored)!);
    }

    public Monster? Find(long monsterId) => Monsters.Find(monster => monster.Id == monsterId);

    public void ClearMonsters() => Monsters.Clear();

    /// <summary>Whether the present login has told of the monster.</summary>
    public bool IsUpToDate(Monster monster) => !untold.Contains(monster);

    protected override void Created()
    {
        LocalHub.EvtOnMonsterStatusChanged += OnMonsterStatusChanged;
        LocalHub.EvtOnTeamMonsterPublished += OnTeamMonsterPublished;
        LocalHub.EvtOnTeamMonsterTurnedPersonal += OnTeamMonsterTurnedPersonal;
        LocalHub.EvtOnUserJoinedTeamMonsterBattleTotal += OnUserJoinedTeamMonsterBattleTotal;
        Events<SystemEvents>().AccountDataAvailable += _ => OnAccountDataAvailable();
        Events<SystemEvents>().AccountDataUnavailable += ClearMonsters;
        Service<HomeAccountDataProvider>().CaughtUp += ForgetUntold;
        Team.GetActiveMonsterStatus += id => OnGetActiveMonsterStatus(id).Forget($"Error getting monster {id} status");
    }

    void OnMonsterStatusChanged(Monster monster)
    {
        if (!IsLoggedIn) return;
        var (previous, current) = AddOrUpdate(monster);
        current.Received = Scene.Clock.Now;
        if (current.Status <= MonsterStatus.LockedPersonal) (current.Joined, current.Published) = (false, false);
        Announce(previous, current);
    }

    void OnTeamMonsterPublished(Monster monster)
    {
        if (!IsLoggedIn) return;
        var (previous, current) = AddOrUpdate(monster);
        (current.Published, current.Joined, current.Received) = (true, false, Scene.Clock.Now);
        Team.MonsterPublished?.Invoke(current);
        Announce(previous, current);
    }

    /// <summary>Clears the team flags. The status comes in a separate push; Received is left unchanged so that the countdown keeps running.</summary>
    void OnTeamMonsterTurnedPersonal(long monsterId)
    {
        if (!IsLoggedIn || Find(monsterId) is not { } monster) return;
        var previous = monster.Clone();
        (monster.Joined, monster.Published) = (false, false);
        Team.MonsterTurnedPersonal?.Invoke(monster);
        Announce(previous, monster);
    }

    /// <summary>Updates the fighter count. Received is left unchanged because a new fighter does not extend the battle.</summary>
    void OnUserJoinedTeamMonsterBattleTotal(long userId, string userName, long monsterId, int fightersCount)
    {
        if (Account is not { } account || Find(monsterId) is not { } monster) return;
        var previous = monster.Clone();
        monster.FightersCount = fightersCount;
        if (userId == account.Id)
        {
            monster.Joined = true;
            Team.UserJoinedBattle?.Invoke(userId, monster);
        }
        Announce(previous, monster);
    }

    /// <summary>Each login tells of all the player's own monsters. A server that has forgotten its last seconds no longer knows some.</summary>
    void ForgetUntold() => Monsters.RemoveAll(monster => monster.OwnerId == Account?.Id && !IsUpToDate(monster));

    void OnAccountDataAvailable()
    {
        untold = [.. Monsters];
        foreach (var monster in Monsters) monster.Published = false;
        Team.CheckActiveMonsters?.Invoke();
    }

    /// <summary>Fetches a monster's status. Unlike a status push, the response has valid Published and Joined flags.</summary>
    async Task OnGetActiveMonsterStatus(long monsterId)
    {
        if (await BusyServerCall.GetAsync(LocalHub.GetMonsterStatus(monsterId)) is not { } answer || !IsLoggedIn) return;
        var (previous, current) = AddOrUpdate(answer);
        (current.Received, current.Published, current.Joined) = (Scene.Clock.Now, answer.Published, answer.Joined);
        Announce(previous, current);
    }

    static void Announce(Monster? previous, Monster current)
    {
        Events<MonsterHuntEvents>().MonsterChanged?.Invoke(previous, current);
        Team.UpdateMonster?.Invoke(previous, current);
    }
}
