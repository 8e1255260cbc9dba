namespace Server;

/// <summary>Gems for the first victory of a day in each game level, and the letter that a guest writes after the very first one.</summary>
public sealed class DailyPrize(MonsterPrizeTable table, Letters letters, TimeProvider time) : IVictoryPrize
{
    MonsterBattleRewardTotal? IVictoryPrize.PrizeFor(Victory victory) =>
        RecordOf(victory)?.NextDailyPrizeAt <= time.GetUtcNow() ? new() { ExtraCurrencyReward = new() { Premium = table.DailyGems } } : null;

    void IVictoryPrize.Paid(Victory victory, MonsterBattleRewardTotal part)
    {
        var record = RecordOf(victory)!;
        if (record.NextDailyPrizeAt == default) letters.Deliver(victory.Player, $"FirstWin {victory.Monster.GameLevel}");
        record.NextDailyPrizeAt = time.GetUtcNow().AddDays(1);
    }

    /// <summary>The player's own monster in that game level, also if the defeated one belongs to somebody else.</summary>
    static OwnedMonster? RecordOf(Victory victory) => victory.Player.Monsters.Find(owned => owned.Monster.GameLevel == victory.Monster.GameLevel);
}
