namespace Game;

/// <summary>Team monsters and their roster.</summary>
public sealed class TeamMonsterEvents : IEventProvider
{
    public EVEvent? OpenMonsterRoster;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseMonsterRoster;

    // The roster's selection and buttons.
    public EVEvent<MonsterHealth?>? TeamBattleEntrySelected;
    public EVEvent? StartTeamBattleButtonPressed;
    public EVEvent? JoinTeamBattleButtonPressed;
    public EVEvent? ContinueTeamBattleButtonPressed;
    public EVEvent? RemoveTeamBattleButtonPressed;
    public EVEvent<bool>? ShowMonstersMissingMessage;

    // The roster's filters.
    public EVEvent? LocationSearchButtonPressed;
    public EVEvent<byte>? MonsterLocationSelected;
    public EVEvent? HealthSearchButtonPressed;

    /// <summary>The argument is an index in <see cref="MonsterHuntSettings.monsterHPRanges"/>.</summary>
    public EVEvent<int>? MonsterHPRangeSelected;

    /// <summary>A monster was published for a team battle.</summary>
    public EVEvent<Monster>? MonsterPublished;

    /// <summary>A monster's owner withdrew it from the team battle.</summary>
    public EVEvent<Monster>? MonsterTurnedPersonal;

    /// <summary>The player joined a team battle. The first argument is the player's user id.</summary>
    public EVEvent<long, Monster>? UserJoinedBattle;

    /// <summary>Follows each <see cref="MonsterHuntEvents.MonsterChanged"/> with the same arguments, also for monsters of no team.</summary>
    public EVEvent<Monster?, Monster>? UpdateMonster;

    /// <summary>Raised after login, when a battle may be in progress. Screens that show a monster should request its status again.</summary>
    public EVEvent? CheckActiveMonsters;

    /// <summary>Requests the status of the monster with this id from the server; <see cref="MonsterHuntEvents.MonsterChanged"/> follows.</summary>
    public EVEvent<long>? GetActiveMonsterStatus;

    public EVEvent<bool>? SetPublishTeamMonsterButtonActive;
    public EVEvent<bool>? SetMakeMonsterPersonalButtonActive;

    /// <summary>A monster that is still shown no longer exists on the server.</summary>
    public EVEvent? InvalidMonsterEncountered;

    // Unused.
    public EVEvent<Monster, MonsterBattleEscapeStat>? MonsterEscaped;
}
