namespace Game;

/// <summary>Guests who are chased home. The first argument of a team battle's event is the guest's id.</summary>
public sealed class MonsterHuntEvents : IEventProvider
{
    /// <summary>Something has been thrown: the kind of the spell, and the potion that went with it or 0.</summary>
    public EVEvent<byte, long>? AttackKindUsed;

    public EVEvent<Monster, MonsterBattleEscapeStat?>? OpenDefeatWindow;
    public EVEvent<long, MonsterBattleEscapeStat>? OpenTeamDefeatWindow;
    public EVEvent<long, MonsterBattleRewardTotal>? OpenTeamVictoryWindow;

    /// <summary>More has been won by watching a video.</summary>
    public EVEvent<long, MonsterBattleRewardTotal>? ExtraMonsterVictoryRewarded;

    // What the player has to throw.
    public EVEvent<UserAttack>? AttackChanged;
    public EVEvent<long>? AttackRemoved;

    /// <summary>The workbench will open at the recipe of this spell.</summary>
    public EVEvent<UserAttack?>? SelectSpellToCraft;
}
