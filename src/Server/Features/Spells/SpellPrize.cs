namespace Server;

/// <summary>A rare find after a victory: one charge of a spell that the player's level allows.</summary>
public sealed class SpellPrize(MonsterPrizeTable table, AttackTable attacks, Spells spells, Random random) : IVictoryPrize
{
    MonsterBattleRewardTotal? IVictoryPrize.PrizeFor(Victory victory)
    {
        if (victory.IsPromise || random.NextDouble() >= table.SpellChance) return null;
        var allowed = Array.FindAll(attacks.Spells, row => row.AccessLevel <= victory.Player.Data.Level);
        return allowed.Length == 0 ? null : new() { SpecialReward = [spells.Preview(allowed[random.Next(allowed.Length)].Kind, charges: 1)] };
    }
}
