namespace Game;

/// <summary>Events of monster battles. The first argument of a team battle's event is the monster's id.</summary>
public sealed class MonsterHuntEvents : IEventProvider
{
    /// <summary>An attack was used. The arguments are the attack kind and the id of the potion used with it, or 0.</summary>
    public EVEvent<byte, long>? AttackKindUsed;

    public EVEvent<Monster, MonsterBattleEscapeStat?>? OpenDefeatWindow;
    public EVEvent<long, MonsterBattleEscapeStat>? OpenTeamDefeatWindow;
    public EVEvent<long, MonsterBattleRewardTotal>? OpenTeamVictoryWindow;

    /// <summary>An extra victory reward was granted for watching a video.</summary>
    public EVEvent<long, MonsterBattleRewardTotal>? ExtraMonsterVictoryRewarded;

    // Changes of the player's attacks.
    public EVEvent<UserAttack>? AttackChanged;
    public EVEvent<long>? AttackRemoved;

    /// <summary>Selects the spell whose receipt the craft panel shows when it opens.</summary>
    public EVEvent<UserAttack?>? SelectSpellToCraft;
}
