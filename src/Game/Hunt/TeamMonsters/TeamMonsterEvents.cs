namespace Game;

/// <summary>Guests, and the neighbours who help each other with them.</summary>
public sealed class TeamMonsterEvents : IEventProvider
{
    /// <summary>Neighbours know of it now.</summary>
    public EVEvent<Monster>? MonsterPublished;

    /// <summary>Its owner does without the neighbours.</summary>
    public EVEvent<Monster>? MonsterTurnedPersonal;

    /// <summary>The player takes part.</summary>
    public EVEvent<long, Monster>? UserJoinedBattle;

    /// <summary>How it was, unless it is new, and how it is.</summary>
    public EVEvent<Monster?, Monster>? UpdateMonster;

    /// <summary>The player has logged in, perhaps in the middle of a battle: whoever shows a monster asks for it again.</summary>
    public EVEvent? CheckActiveMonsters;

    /// <summary>Asks the server for the monster with this id; an update follows.</summary>
    public EVEvent<long>? GetActiveMonsterStatus;

    /// <summary>The server does not know the monster that the player still sees.</summary>
    public EVEvent? InvalidMonsterEncountered;
}
