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

    string Owners => string.Join(",", EntityList.Select(entry => entry.monster!.OwnerName));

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
        Setup(null); // no card keeps its place
        Setup(monsters);
    }

    /// <summary>The filters choose among newcomers only: a hit must not take away a card that the player may be about to press.</summary>
    public override IEnumerable<MonsterHealth> GetEntityList(List<Monster>? monsters)
    {
        var shown = EntityList.Select(entry => entry.monster).ToHashSet();
        return OnRoster(monsters).Where(entry => shown.Contains(entry.monster) || IsWanted(entry)).OrderBy(entry => Rank(entry.monster!));
    }

    public override void SetupInner(IEnumerable<MonsterHealth>? list, int selectIndex = -1, Action? postSetup = null)
    {
        Debug.Log(this, $"Monsters before: {Owners}", nameof(Setup));
        base.SetupInner(list, selectIndex, postSetup);
        Events<TeamMonsterEvents>().ShowMonstersMissingMessage?.Invoke(EntityList.Count == 0);
        Debug.Log(this, $"Monsters after: {Owners}", nameof(Setup));
    }

    protected override bool LeavesChoiceToPlayer => true;

    protected override object? IdOf(MonsterHealth entry) => entry.monster!.Id;

    protected override MonsterHealth LeftBy(MonsterHealth gone) => new(gone.monster) { hasLeft = true };

    bool IsWanted(MonsterHealth entry) =>
        (currentLocation == 0 || entry.monster!.GameLevel == currentLocation)
        && entry.monster!.OwnerName.Contains(currentOwner, StringComparison.CurrentCultureIgnoreCase)
        && (currentHealthId < 0 || entry.healthId == currentHealthId);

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
