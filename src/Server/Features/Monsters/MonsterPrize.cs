namespace Server;

/// <summary>The monster's own prize: coins, experience and material. In a team battle they are multiplied, and split by damage.</summary>
public sealed class MonsterPrize(MonsterTable table, MonsterPrizeTable prizes) : IVictoryPrize
{
    MonsterBattleRewardTotal IVictoryPrize.PrizeFor(Victory victory)
    {
        var (row, coins) = (table.Row(victory.Monster.GameLevel), victory.Monster.Reward.Ingame);
        var times = victory.Share * (victory.Type == GameActivityType.PersonalMonsterVictory ? 1 : table.TeamFactor);
        return new()
        {
            CommonRewards =
            [
                Coins(MonsterBattleRewardKind.Encounter, coins * victory.Share),
                .. victory.Merits.Select(merit => Coins(merit, coins * prizes.Bonuses[merit])),
            ],
            ExperienceDelta = (ulong)Math.Ceiling(row.Experience * times),
            ExtraMaterialReward = [new() { Kind = row.Material, Amount = (ulong)Math.Ceiling(row.MaterialAmount * times) }],
            AdIngameRewardFactor = prizes.AdIngameRewardFactor,
        };
    }

    static MonsterBattleCommonReward Coins(MonsterBattleRewardKind kind, double amount) =>
        new() { Kind = kind, Amount = new() { Ingame = Math.Ceiling(amount) } };
}

/// <param name="AdIngameRewardFactor">The share of the coins that a video adds.</param>
/// <param name="Bonuses">What each merit in a team battle adds, as a share of the monster's coins.</param>
/// <param name="DailyGems">The gems for the first victory of a day in each game level.</param>
/// <param name="SpellChance">The chance that a victory also brings a charge of a spell.</param>
[Table("monsters")]
public sealed record MonsterPrizeTable(
    float AdIngameRewardFactor, Dictionary<MonsterBattleRewardKind, double> Bonuses, double DailyGems, double SpellChance);
