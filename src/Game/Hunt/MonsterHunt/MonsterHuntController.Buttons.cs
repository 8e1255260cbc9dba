namespace Game;

// Starting and stopping battles, and asking the neighbours for help.
public sealed partial class MonsterHuntController
{
    void SubscribeToButtons()
    {
        Hunt.StartBattleButtonPressed += () => OnStartBattleButtonPressed().Forget("Starting a battle");
        Hunt.StopBattleButtonPressed += OnStopBattleButtonPressed;
        Hunt.PublishTeamMonsterButtonPressed += () => OnPublishTeamMonsterButtonPressed().Forget("Publishing a team monster");
        Hunt.MakeMonsterPersonalButtonPressed += OnMakeMonsterPersonalButtonPressed;
    }

    async Task OnStartBattleButtonPressed()
    {
        if (CurrentMonster is not { } monster || !monster.IsMine) return;
        using (new Locked<StartBattleButtonActivator>()) await BusyServerCall.GetAsync(LocalHub.StartMonsterBattle(monster.Id));
    }

    void OnStopBattleButtonPressed()
    {
        if (CurrentMonster is { Status: MonsterStatus.ActivePersonal } monster)
            Events<GlobalUIEvents>().Ask(Terms.UI.MonsterHunt_StopBattle, () => StopBattle(monster.Id).Forget("Stopping a battle"));
    }

    async Task StopBattle(long monsterId)
    {
        bool? isStopped;
        using (new Locked<StopBattleButtonActivator>())
        using (new Locked<BattleEntryActivator>())
            isStopped = await BusyServerCall.TryGetAsync(LocalHub.ForceMonsterEscape(monsterId));
        if (isStopped == false) Events<GlobalUIEvents>().ShowMessage(Terms.UI.MonsterHunt_CannotStopBattle);
    }

    async Task OnPublishTeamMonsterButtonPressed()
    {
        if (CurrentMonster is not { Status: MonsterStatus.InactiveTeam } monster) return;
        var isPublished = await ChangeTeamMonster(LocalHub.PublishTeamMonster(monster.Id));
        Team.SetPublishTeamMonsterButtonActive?.Invoke(!isPublished);
        Team.SetMakeMonsterPersonalButtonActive?.Invoke(false);
        if (isPublished) Events<GlobalUIEvents>().ShowMessage(Terms.UI.TeamMonsterHunt_PublishSuccess);
    }

    void OnMakeMonsterPersonalButtonPressed()
    {
        if (CurrentMonster is not { Status: MonsterStatus.InactiveTeam } monster) return;
        Debug.Log(this, $"Making {monster.Status} monster {monster.Id} personal");
        Events<GlobalUIEvents>().Ask(Terms.UI.TeamMonsterHunt_ConfirmMakePersonal, () => MakePersonal(monster).Forget("Making a monster personal"));
    }

    async Task MakePersonal(Monster monster)
    {
        var isPersonal = await ChangeTeamMonster(LocalHub.TurnTeamMonsterToPersonal(monster.Id));
        Team.SetPublishTeamMonsterButtonActive?.Invoke(!isPersonal && !monster.Published);
        Team.SetMakeMonsterPersonalButtonActive?.Invoke(!isPersonal);
        if (isPersonal) Events<GlobalUIEvents>().ShowMessage(Terms.UI.TeamMonsterHunt_MakePersonalSuccess);
    }

    /// <summary>Waits for the server with all buttons of a waiting team monster locked or hidden.</summary>
    static async Task<bool> ChangeTeamMonster(Task<bool> call)
    {
        Team.SetPublishTeamMonsterButtonActive?.Invoke(false);
        Team.SetMakeMonsterPersonalButtonActive?.Invoke(false);
        using (new Locked<StartBattleButtonActivator>()) return await BusyServerCall.GetAsync(call);
    }
}
