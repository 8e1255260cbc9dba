namespace Game;

/// <summary>
/// All guests that concern the player, the own ones and those of neighbours who have rung the bell. They come from the
/// server one by one. A record stays the same object for as long as the player is logged in, so others may keep it.
/// </summary>
public sealed class HomeMonstersProvider : ServiceProvider<HomeMonstersProvider>
{
    /// <summary>In the order in which they were first heard of. Others only read it.</summary>
    public List<Monster> Monsters { get; } = [];

    static TeamMonsterEvents News => Events<TeamMonsterEvents>();
    static bool IsLoggedIn => Service<HomeAccountDataProvider>().Data is not null;

    /// <returns>The record as it was, if it is no new one, and as it is kept now.</returns>
    public (Monster? previous, Monster current) AddOrUpdate(Monster monster)
    {
        if (Find(monster.Id) is not { } stored)
        {
            Monsters.Add(monster);
            return (null, monster);
        }
        var previous = stored.Clone();
        return (previous, monster.CopyTo(stored)!);
    }

    public void ClearMonsters() => Monsters.Clear();

    protected override void Created()
    {
        var hub = Service<ILocalHub>();
        hub.EvtOnMonsterStatusChanged += OnMonsterStatusChanged;
        hub.EvtOnTeamMonsterPublished += OnTeamMonsterPublished;
        hub.EvtOnTeamMonsterTurnedPersonal += OnTeamMonsterTurnedPersonal;
        hub.EvtOnUserJoinedTeamMonsterBattleTotal += OnUserJoinedTeamMonsterBattleTotal;
        Events<SystemEvents>().AccountDataAvailable += _ => OnAccountDataAvailable();
        Events<SystemEvents>().AccountDataUnavailable += ClearMonsters;
        News.GetActiveMonsterStatus += id => OnGetActiveMonsterStatus(id).Forget($"Getting the status of monster {id}");
    }

    void OnMonsterStatusChanged(Monster monster)
    {
        if (!IsLoggedIn) return;
        var (previous, current) = AddOrUpdate(monster);
        current.Received = Scene.Clock.Now;
        if (current.Status <= MonsterStatus.LockedPersonal) (current.Joined, current.Published) = (false, false);
        News.UpdateMonster?.Invoke(previous, current);
    }

    void OnTeamMonsterPublished(Monster monster)
    {
        if (!IsLoggedIn) return;
        var (previous, current) = AddOrUpdate(monster);
        (current.Published, current.Joined, current.Received) = (true, false, Scene.Clock.Now);
        News.MonsterPublished?.Invoke(current);
        News.UpdateMonster?.Invoke(previous, current);
    }

    /// <summary>Its status comes by itself. This tells nothing about time, so the countdown goes on as it was.</summary>
    void OnTeamMonsterTurnedPersonal(long monsterId)
    {
        if (!IsLoggedIn || Find(monsterId) is not { } monster) return;
        var previous = monster.Clone();
        (monster.Joined, monster.Published) = (false, false);
        News.MonsterTurnedPersonal?.Invoke(monster);
        News.UpdateMonster?.Invoke(previous, monster);
    }

    /// <summary>A battle is not longer because one more takes part.</summary>
    void OnUserJoinedTeamMonsterBattleTotal(long userId, string userName, long monsterId, int fightersCount)
    {
        if (Service<HomeAccountDataProvider>().Data is not { } account || Find(monsterId) is not { } monster) return;
        var previous = monster.Clone();
        monster.FightersCount = fightersCount;
        if (userId == account.Id)
        {
            monster.Joined = true;
            News.UserJoinedBattle?.Invoke(userId, monster);
        }
        News.UpdateMonster?.Invoke(previous, monster);
    }

    void OnAccountDataAvailable()
    {
        foreach (var monster in Monsters) monster.Published = false;
        News.CheckActiveMonsters?.Invoke();
    }

    /// <summary>The answer knows what pushes do not tell: whether the player takes part.</summary>
    async Task OnGetActiveMonsterStatus(long monsterId)
    {
        var previous = Find(monsterId)?.Clone();
        if (await BusyServerCall.GetAsync(Service<ILocalHub>().GetMonsterStatus(monsterId)) is not { } answer || !IsLoggedIn) return;
        var (_, current) = AddOrUpdate(answer);
        (current.Received, current.Published, current.Joined) = (Scene.Clock.Now, answer.Published, answer.Joined);
        News.UpdateMonster?.Invoke(previous, current);
    }

    Monster? Find(long monsterId) => Monsters.Find(monster => monster.Id == monsterId);
}
