namespace Server;

/// <summary>The activity points that battles bring, and their log.</summary>
public sealed class Activity(World world, ActivityTable table, MonsterTable monsters, Push push, TimeProvider time) : IVictoryPrize
{
    /// <summary>Beyond this number the oldest rows are dropped.</summary>
    const int MaxLogRows = 50;

    /// <param name="secondsBeforeNow">How far to look back; a negative number asks for the whole log.</param>
    public GameActivityStats[] GetActivityStats(Player player, long secondsBeforeNow) =>
    [
        .. player.ActivityLog.Where(row =>
            secondsBeforeNow < 0 || (time.GetUtcNow().UtcDateTime - row.Timestamp).TotalSeconds <= secondsBeforeNow)
    ];

    public GameActivityRules GetActivityRules() => new()
    {
        MonsterVictoryRules = new()
        {
            OwnTeamVictoryFactor = table.OwnTeamVictoryFactor,
            OtherTeamVictoryFactor = table.OtherTeamVictoryFactor,
            PersonalVictoryFactor = table.PersonalVictoryFactor,
            DefeatFactor = table.DefeatFactor,
        },
    };

    MonsterBattleRewardTotal IVictoryPrize.PrizeFor(Victory victory) =>
        new() { ActivityType = victory.Type, ActivityReward = For(victory.Monster, victory.Type) };

    void IVictoryPrize.Paid(Victory victory, MonsterBattleRewardTotal part) => Book(victory.Player, part.ActivityType, part.ActivityReward);

    internal double For(Monster monster, GameActivityType type) => monsters.Row(monster.GameLevel).Activity * table.FactorOf(type);

    internal void Book(Player player, GameActivityType type, double points)
    {
        if (points == 0) return;
        player.Data.ActivityValue += points;
        player.ActivityLog.Insert(
            0, new() { Id = world.NewId(), Timestamp = time.GetUtcNow().UtcDateTime, ActivityType = type, ActivityGain = points });
        if (player.ActivityLog.Count > MaxLogRows) player.ActivityLog.RemoveAt(MaxLogRows);
        push.To(player).OnGameActivityChanged(type, points, player.Data.ActivityValue);
    }

    internal void Reset(Player player) => Book(player, GameActivityType.Reset, -player.Data.ActivityValue);
}

[Table("dragon")]
public sealed record ActivityTable(double OwnTeamVictoryFactor, double OtherTeamVictoryFactor, double PersonalVictoryFactor, double DefeatFactor)
{
    public double FactorOf(GameActivityType type) => type switch
    {
        GameActivityType.OwnTeamMonsterVictory => OwnTeamVictoryFactor,
        GameActivityType.OtherTeamMonsterVictory => OtherTeamVictoryFactor,
        GameActivityType.PersonalMonsterVictory => PersonalVictoryFactor,
        GameActivityType.MonsterDefeat => DefeatFactor,
        _ => 0,
    };
}
