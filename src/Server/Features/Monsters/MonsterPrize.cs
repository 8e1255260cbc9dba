namespace Server;

/// <summary>The monster's own prize: its currency, split by damage, and the experience and material of its game level.</summary>
public sealed class MonsterPrize(MonsterTable table) : IVictoryPrize
{
    MonsterBattleRewardTotal IVictoryPrize.PrizeFor(Victory victory)
    {
        var row = table.Monsters.First(row => row.GameLevel == victory.Monster.GameLevel);
        var amount = new MultiCurrency { Ingame = Math.Ceiling(victory.Monster.Reward.Ingame * victory.Share) };
        return new()
        {
            CommonRewards = [new() { Kind = MonsterBattleRewardKind.Encounter, Amount = amount }],
            ExperienceDelta = row.Experience,
            ExtraMaterialReward = [new() { Kind = row.Material, Amount = row.MaterialAmount }],
            AdIngameRewardFactor = table.AdIngameRewardFactor,
        };
    }
}
