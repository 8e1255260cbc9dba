/*
 * Drives a team battle from the press of a button to the switch into the battle. Start, join and
 * withdraw check the chosen monster and send a call whose result is not read here; the window
 * moves on when OnUpdateMonster or OnUserJoinedBattle brings the news. The two remembered ids tell
 * a battle that this player asked for from other news, and SwitchToBattle clears them. SetButtons
 * shows what fits the monster, yet the handlers check again, because its state may have changed
 * since.
 */
namespace Game;

// The buttons for the chosen monster. Their outcome comes by push.
public sealed partial class TeamMonstersRosterWindow
{
    // The monster whose battle this player has asked to start or to join; 0 once the server has confirmed it.
    long thisUserStartedMonsterId;
    long thisUserJoinedMonsterId;

    /// <summary>The latest call. Until it is answered, another press does nothing.</summary>
    Task request = Task.CompletedTask;

    // The energy that a team battle costs; 0 until fetched.
    double startPrice;
    double joinPrice;

    public required SceneObject startTeamBattleButton { get; init; }
    public required SceneObject joinTeamBattleButton { get; init; }
    public required SceneObject continueTeamBattleButton { get; init; }
    public required SceneObject removeTeamBattleButton { get; init; }
    public required Text startPriceValue { get; init; }
    public required Text joinPriceValue { get; init; }

    /// <summary>
    /// Looked up by id at each use, so a handler judges the monster by its present state and not by
    /// that at the time of choosing.
    /// </summary>
    Monster? CurrentMonster => currentMonsterId > 0 ? Service<HomeMonstersProvider>().Find(currentMonsterId) : null;

    void SubscribeToButtons()
    {
        Team.StartTeamBattleButtonPressed += OnStartTeamBattleButtonPressed;
        Team.JoinTeamBattleButtonPressed += OnJoinTeamBattleButtonPressed;
        Team.ContinueTeamBattleButtonPressed += OnContinueTeamBattleButtonPressed;
        Team.RemoveTeamBattleButtonPressed += OnRemoveTeamBattleButtonPressed;
    }

    async Task UpdatePrices()
    {
        // Both prices come from one reply, so testing one is enough. After a failed fetch it is
        // still 0, and the next call tries again.
        if (startPrice == 0)
        {
            if (await BusyServerCall.TryGetAsync(LocalHub.GetTeamBattleEnergyPrice()) is not { } price) return;
            startPrice = joinPrice = price;
        }
        startPriceValue.Content = $"{{energy}} {startPrice:0}";
        joinPriceValue.Content = $"{{energy}} {joinPrice:0}";
    }

    /// <summary>Shows the buttons and the hint for a monster; null hides the buttons.</summary>
    void SetButtons(Monster? monster)
    {
        var isMine = monster?.IsMine == true;
        var (isWaiting, isActive) = (monster is { Status: MonsterStatus.InactiveTeam }, monster is { Status: MonsterStatus.ActiveTeam });
        startTeamBattleButton.Active = removeTeamBattleButton.Active = isMine && isWaiting;
        // Another player's running battle offers joining until the player is in it, then
        // continuing; the owner can continue at once. A monster of somebody else that still waits
        // gets no button.
        joinTeamBattleButton.Active = isActive && !isMine && !monster!.Joined;
        continueTeamBattleButton.Active = isActive && (isMine || monster!.Joined);
        hint.Content = monster is null ? Terms.Screens.TeamMonstersRosterWindow_HintText : Description(monster, isMine, isWaiting);
    }

    static Term Description(Monster monster, bool isMine, bool isWaiting)
    {
        // Ownership is tested first, so the player's own waiting monster gets the owner's text and
        // not the one for waiting guests.
        var text = isMine ? Terms.Screens.TeamMonstersRosterWindow_OwnGuestText
            : isWaiting ? Terms.Screens.TeamMonstersRosterWindow_WaitingGuestText
            : Terms.Screens.TeamMonstersRosterWindow_GuestText;
        return text.With(MonsterLook.Name(monster.Look), monster.Reward.Shown, Term.Plain(monster.OwnerName));
    }

    void OnStartTeamBattleButtonPressed()
    {
        // A pending request ends the press before the id is stored, so it can't replace the id
        // that the awaited news has to match.
        if (CurrentMonster is not { IsMine: true, Status: MonsterStatus.InactiveTeam } monster || !request.IsCompleted) return;
        thisUserStartedMonsterId = monster.Id;
        Send(LocalHub.StartMonsterBattle(monster.Id));
    }

    void OnJoinTeamBattleButtonPressed()
    {
        if (CurrentMonster is not { IsMine: false, Status: MonsterStatus.ActiveTeam } monster || !request.IsCompleted) return;
        thisUserJoinedMonsterId = monster.Id;
        Send(LocalHub.JoinTeamMonsterBattle(monster.Id));
    }

    void OnContinueTeamBattleButtonPressed()
    {
        if (CurrentMonster is { Status: MonsterStatus.ActiveTeam } monster && (monster.IsMine || monster.Joined)) SwitchToBattle(monster.Id);
    }

    void OnRemoveTeamBattleButtonPressed()
    {
        // The question holds on to this monster, so the answer concerns it even if another card is
        // chosen meanwhile.
        if (CurrentMonster is { IsMine: true, Status: MonsterStatus.InactiveTeam or MonsterStatus.ActiveTeam } monster)
            Events<GlobalUIEvents>().Ask(Terms.UI.TeamMonsterHunt_ConfirmMakePersonal, () => Send(LocalHub.TurnTeamMonsterToPersonal(monster.Id)));
    }

    void Send(Task<bool> call)
    {
        // A failed task counts as completed too, so start and join accept a press again after an
        // error.
        request = BusyServerCall.GetAsync(call);
        request.Forget("Starting, joining or withdrawing a team battle");
    }

    void OnUpdateMonster(Monster? previous, Monster current)
    {
        if (!element.IsVisible) return;
        // Without a previous state nothing counts as started. A change within a running battle has
        // ActiveTeam on both sides and merely refreshes the list.
        var hasStarted = previous is { IsMine: true, Status: MonsterStatus.InactiveTeam } && current.Status == MonsterStatus.ActiveTeam;
        if (hasStarted && current.Id == thisUserStartedMonsterId) SwitchToBattle(current.Id);
        else OnNews();
    }

    void OnUserJoinedBattle(long userId, Monster monster)
    {
        // With no account the id is null, which equals no user id, so the news is ignored.
        if (!element.IsVisible || userId != Account?.Id) return;
        if (monster.Id == thisUserJoinedMonsterId) SwitchToBattle(monster.Id);
    }

    void SwitchToBattle(long monsterId)
    {
        (thisUserStartedMonsterId, thisUserJoinedMonsterId) = (0, 0);
        Team.CloseMonsterRoster?.Invoke();
        Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(TeamMonsterHuntGameContext), monsterId);
    }
}
