namespace Game;

/// <summary>
/// Lists the monsters that are published for team battles. The player can start, join, continue and withdraw a battle here, as far as the chosen
/// monster allows.
/// </summary>
public sealed partial class TeamMonstersRosterWindow() : EventWindow<TeamMonsterEvents>(
    (team, open) => team.OpenMonsterRoster += open, (team, close) => team.CloseMonsterRoster += close)
{
    /// <summary>The chosen monster, or 0.</summary>
    long currentMonsterId;

    /// <summary>Something has happened that may change what can be done with the chosen monster.</summary>
    bool isChoiceOutdated;

    public required TeamMonstersScrollView teamMonstersScrollView { get; init; }
    public required SceneObject monstersMissingMessage { get; init; }
    public required Text battleEnergy { get; init; }

    /// <summary>Explains team battles in general, or what the chosen monster brings.</summary>
    public required Text hint { get; init; }

    static TeamMonsterEvents Team => Events<TeamMonsterEvents>();
    static List<Monster> Monsters => Service<HomeMonstersProvider>().Monsters;

    protected override void Created()
    {
        base.Created();
        Team.UpdateMonster += OnUpdateMonster;
        Team.UserJoinedBattle += OnUserJoinedBattle;
        Team.TeamBattleEntrySelected += OnTeamBattleEntrySelected;
        Team.ShowMonstersMissingMessage += isMissing => monstersMissingMessage.Active = isMissing;
        LocalHub.EvtOnBattleEnergyChanged += (balance, _) => battleEnergy.Content = Numbers.Write(balance, "0");
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
        SubscribeToFilters();
        SubscribeToButtons();
    }

    protected override void Open()
    {
        if (element.IsVisible) return;
        base.Open();
        HideFilterPanels();
        Setup();
    }

    protected override void Close()
    {
        if (!element.IsVisible) return;
        teamMonstersScrollView.SaveLayout();
        HideFilterPanels();
        base.Close();
    }

    void OnAccountDataUnavailable()
    {
        (currentMonsterId, thisUserStartedMonsterId, thisUserJoinedMonsterId) = (0, 0, 0);
        (currentLocation, currentOwner, currentHealthId) = (0, "", -1);
        Close();
    }

    void Setup()
    {
        RefreshRoster();
        ShowFilters();
        UpdatePrices().Forget("Fetching the price of team battles");
    }

    /// <summary>Also clears the choice.</summary>
    void RefreshRoster()
    {
        teamMonstersScrollView.Setup(Monsters, currentLocation, currentOwner, currentHealthId);
        Choose(null);
    }

    /// <summary>
    /// Shows the news, but not under a pressed pointer, which would lose its click. Hits leave the choice as it is: they come so often that
    /// nobody could press a button otherwise.
    /// </summary>
    IEnumerator<Wait> ShowNews()
    {
        while (Scene.Display.Pointer.IsDown()) yield return Wait.Frame;
        if (!element.IsVisible) yield break;
        var chosen = isChoiceOutdated ? 0 : currentMonsterId;
        isChoiceOutdated = false;
        Setup();
        Choose(teamMonstersScrollView.Highlight(chosen));
    }

    /// <summary>Whether a monster has lost hit points or won fighters, but is otherwise as before.</summary>
    static bool IsHit(Monster? previous, Monster current) =>
        previous is not null && (previous.Status, previous.Joined, previous.Published) == (current.Status, current.Joined, current.Published);

    void OnTeamBattleEntrySelected(MonsterHealth? selected)
    {
        if (selected?.monster is not { } monster) return;
        Debug.Log(this, $"Selected monster {monster.Id} of {monster.OwnerName}, status {monster.Status}, joined: {monster.Joined}");
        HideFilterPanels();
        Choose(monster);
    }

    void Choose(Monster? monster)
    {
        currentMonsterId = monster?.Id ?? 0;
        SetButtons(monster);
    }
}
