namespace Server;

/// <summary>The activity points that battles bring.</summary>
public sealed class Activity(ActivityTable table, MonsterTable monsters, Push push) : IVictoryPrize
{
    MonsterBattleRewardTotal IVictoryPrize.PrizeFor(Victory victory) =>
        new() { ActivityType = victory.Type, ActivityReward = For(victory.Monster, victory.Type) };

    void IVictoryPrize.Paid(Victory victory, MonsterBattleRewardTotal part) => Book(victory.Player, part.ActivityType, part.ActivityReward);

    internal double For(Monster monster, GameActivityType type) => monsters.Row(monster.GameLevel).Activity * table.FactorOf(type);

    internal void Book(Player player, GameActivityType type, double points)
    {
        if (points == 0) return;
        player.Data.ActivityValue += points;
        push.To(player).OnGameActivityChanged(type, points, player.Data.ActivityValue);
    }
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
