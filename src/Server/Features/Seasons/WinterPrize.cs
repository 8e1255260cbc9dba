namespace Server;

/// <summary>Festive currency for victories in the season's active phase, up to a daily limit.</summary>
public sealed class WinterPrize(SeasonTable table, Winter winter, TimeProvider time) : IVictoryPrize
{
    MonsterBattleRewardTotal? IVictoryPrize.PrizeFor(Victory victory)
    {
        if (winter.PhaseOf(victory.Player) != EventPhase.Active) return null;
        var festive = Math.Min(victory.Monster.GameLevel * table.Winter.FestivePerGameLevel,
            table.Winter.DailyLimit - WonToday(victory.Player.Season));
        return festive <= 0 ? null : new() { SeasonedReward = new() { Festive = festive, SeasonedEventCode = Winter.Code } };
    }

    void IVictoryPrize.Paid(Victory victory, MonsterBattleRewardTotal part)
    {
        var season = victory.Player.Season;
        season.WonToday = WonToday(season) + part.SeasonedReward.Festive;
        if (season.DayEndsAt <= time.GetUtcNow()) season.DayEndsAt = time.GetUtcNow().AddDays(1);
    }

    double WonToday(PlayerSeason season) => season.DayEndsAt > time.GetUtcNow() ? season.WonToday : 0;
}
