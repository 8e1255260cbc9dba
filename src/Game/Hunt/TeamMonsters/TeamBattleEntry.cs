namespace Game;

using Utility.Linq;

/// <summary>
/// Running battles of neighbours come first, then the player's own monsters, then those that wait for their owners. While the list is open, no
/// card changes its place: newcomers take the places of those who have left, or come last.
/// </summary>
public sealed class TeamMonstersScrollView : GeneralEntityScrollView<List<Monster>, MonsterHealth, TeamBattleEntry>
{
    byte currentLocation;
    int currentHealthId = -1;
    string currentOwner = "";

    /// <summary>Whose card has which place, also of those who have left.</summary>
    readonly List<Monster> places = [];

    /// <summary>The monsters that are published for team battles.</summary>
    public static IEnumerable<MonsterHealth> OnRoster(List<Monster>? monsters) =>
        monsters.Where(monster => monster is { Published: true, Status: MonsterStatus.InactiveTeam or MonsterStatus.ActiveTeam })
            .Select(monster => new MonsterHealth(monster));

    /// <summary>Orders the cards anew.</summary>
    /// <param name="location">A game level, or 0 for all.</param>
    /// <param name="owner">A part of the owner's name, in any case.</param>
    /// <param name="healthId">A health range, or -1 for all.</param>
    public void Setup(List<Monster> monsters, byte location, string owner, int healthId)
    {
        (currentLocation, currentOwner, currentHealthId) = (location, owner, healthId);
        places.Clear();
        Refresh(monsters);
    }

    /// <summary>Shows what has changed. Every card stays in its place.</summary>
    public void Refresh(List<Monster> monsters)
    {
        Debug.Log(this, $"Monsters before: {OwnersOf(monsters)}");
        Setup(monsters);
        Deselect();
        Events<TeamMonsterEvents>().ShowMonstersMissingMessage?.Invoke(EntityList.Count == 0);
        Debug.Log(this, $"Monsters after: {OwnersOf(monsters)}");
        Debug.Log(this, $"Entity list: {OwnersOf(EntityList.Select(entry => entry.monster!))}");
    }

    /// <summary>Highlights a monster without the other consequences of a tap, and returns it; null if it is not there.</summary>
    public Monster? Highlight(long monsterId)
    {
        var found = EntityList.FirstOrDefault(entry => entry.monster!.Id == monsterId && !entry.hasLeft);
        Events<GeneralEntityButtonEvents<MonsterHealth, TeamBattleEntry>>().TrackableItemSelected?.Invoke(found);
        return found?.monster;
    }

    public override IEnumerable<MonsterHealth> GetEntityList(List<Monster>? monsters) => OnRoster(monsters);

    /// <summary>The filters choose among newcomers only: a hit must not take away a card that the player may be about to press.</summary>
    protected override List<MonsterHealth> BuildEntityList(IEnumerable<MonsterHealth>? roster)
    {
        var present = (roster ?? []).ToDictionary(entry => entry.monster!);
        var newcomers = new Queue<Monster>(present.Values.Where(entry => !places.Contains(entry.monster!) && IsWanted(entry))
            .Select(entry => entry.monster!).OrderBy(Rank));
        for (var place = 0; place < places.Count; place++)
            if (!present.ContainsKey(places[place]) && newcomers.TryDequeue(out var newcomer)) places[place] = newcomer;
        places.AddRange(newcomers);
        if (!places.Exists(present.ContainsKey)) places.Clear();
        return [.. places.Select(monster => present.GetValueOrDefault(monster) ?? new(monster) { hasLeft = true })];
    }

    bool IsWanted(MonsterHealth entry) =>
        (currentLocation == 0 || entry.monster!.GameLevel == currentLocation)
        && entry.monster!.OwnerName.Contains(currentOwner, StringComparison.CurrentCultureIgnoreCase)
        && (currentHealthId < 0 || entry.healthId == currentHealthId);

    static string OwnersOf(IEnumerable<Monster> monsters) => string.Join(",", monsters.Select(monster => monster.OwnerName));

    static long Rank(Monster monster) =>
        monster.IsMine ? 0 : monster.Status == MonsterStatus.ActiveTeam ? monster.ReadyAfter - long.MaxValue : monster.ReadyAfter;
}

public sealed class TeamBattleEntry : GeneralEntityButton<MonsterHealth, TeamBattleEntry>
{
    public required SceneObject myBackground { get; init; }
    public required SceneObject activeBackground { get; init; }
    public required EntityPresentationMonsterAvatarUI entityPresentationMonsterAvatarUI { get; init; }
    public required EntityPresentationMonsterLocationUI entityPresentationMonsterLocationUI { get; init; }
    public required EntityPresentationMonsterHealthUI entityPresentationMonsterHealthUI { get; init; }
    public required Text ownerName { get; init; }
    public required Text monsterLevel { get; init; }
    public required SceneObject timerPanel { get; init; }
    public required Countdown timer { get; init; }
    public required Text fightersCount { get; init; }

    public override void Setup(MonsterHealth entry)
    {
        initiallyInteractable = !entry.hasLeft;
        base.Setup(entry);
        Owner.Opacity = entry.hasLeft ? 0.3f : 1;
        var monster = entry.monster!;
        var isActive = monster.Status == MonsterStatus.ActiveTeam && !entry.hasLeft;
        myBackground.Active = monster.IsMine;
        activeBackground.Active = isActive && !monster.IsMine;
        timerPanel.Active = isActive;
        entityPresentationMonsterAvatarUI.Create(new(monster));
        entityPresentationMonsterLocationUI.Create(monster.GameLevel);
        entityPresentationMonsterHealthUI.Create(entry.healthId);
        ownerName.Content = Term.Plain(monster.OwnerName);
        monsterLevel.Content = $"{monster.MonsterLevel}";
        fightersCount.Content = $"{monster.FightersCount}";
        if (isActive) timer.Set(monster.SecondsLeft(Scene.Clock.Now));
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        if (TrackableMode) Events<TeamMonsterEvents>().TeamBattleEntrySelected?.Invoke(trackableItem);
    }
}
