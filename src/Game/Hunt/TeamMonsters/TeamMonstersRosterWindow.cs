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

    /// <summary>After a lost connection the monsters come one by one. Until all are there, the list would look as if the others had left.</summary>
    bool isCatchingUp;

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
        Events<SystemEvents>().AccountDataAvailable += _ => isCatchingUp = Monsters.Count > 0; // those from before
        Service<HomeAccountDataProvider>().CaughtUp += () =>
        {
            isCatchingUp = false;
            OnNews();
        };
        SubscribeToFilters();
        SubscribeToButtons();
    }

    protected override void Open()
    {
        if (element.IsVisible) return;
        base.Open();
        HideFilterPanels();
        teamMonstersScrollView.Deselect();
        RefreshRoster();
        ShowFilters();
        UpdatePrices().Forget("Fetching the price of team battles");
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

    /// <summary>Lists the monsters anew, in their order.</summary>
    void RefreshRoster()
    {
        teamMonstersScrollView.Setup(Monsters, currentLocation, currentOwner, currentHealthId);
        KeepChoice();
    }

    void OnNews()
    {
        StopRoutines();
        if (element.IsVisible) StartRoutine(ShowNews());
    }

    /// <summary>Shows the news, but not under a pressed pointer, which would lose its click.</summary>
    IEnumerator<Wait> ShowNews()
    {
        while (isCatchingUp || Scene.Display.Pointer.IsDown()) yield return Wait.Frame;
        if (!element.IsVisible) yield break;
        teamMonstersScrollView.SetupInPlace(Monsters);
        KeepChoice();
        UpdatePrices().Forget("Fetching the price of team battles"); // if that has failed before
    }

    /// <summary>The chosen monster stays chosen as long as it is there. Its buttons follow what has become of it.</summary>
    void KeepChoice() => Choose(teamMonstersScrollView.SelectedRecord?.monster);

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
