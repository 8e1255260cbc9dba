namespace Game;

/// <summary>Changes of the known monsters and their team battles.</summary>
public sealed class TeamMonsterEvents : IEventProvider
{
    /// <summary>A monster was published for a team battle.</summary>
    public EVEvent<Monster>? MonsterPublished;

    /// <summary>A monster's owner withdrew it from the team battle.</summary>
    public EVEvent<Monster>? MonsterTurnedPersonal;

    /// <summary>The player joined a team battle. The first argument is the player's user id.</summary>
    public EVEvent<long, Monster>? UserJoinedBattle;

    /// <summary>A monster changed. The arguments are its previous state (null for a new monster) and its current state.</summary>
    public EVEvent<Monster?, Monster>? UpdateMonster;

    /// <summary>Raised after login, when a battle may be in progress. Screens that show a monster should request its status again.</summary>
    public EVEvent? CheckActiveMonsters;

    /// <summary>Requests the status of the monster with this id from the server; <see cref="UpdateMonster"/> follows.</summary>
    public EVEvent<long>? GetActiveMonsterStatus;

    /// <summary>A monster that is still shown no longer exists on the server.</summary>
    public EVEvent? InvalidMonsterEncountered;
}
