namespace Game;

/// <summary>Shows the statistics of a team's victory in the blocks below it.</summary>
public sealed class StatisticsSection : GameComponent
{
    public void Setup(MonsterBattleRewardTotal reward)
    {
        foreach (var block in Owner.All<AbstractBlock>()) block.Setup(reward);
    }
}

/// <summary>Shows the statistics after a monster has outlasted a team in the blocks below it.</summary>
public sealed class StatisticsSection_Escaped : GameComponent
{
    public void Setup(MonsterBattleEscapeStat stat)
    {
        foreach (var block in Owner.All<AbstractBlock_Escaped>()) block.Setup(stat);
    }
}

public abstract class AbstractBlock : GameComponent
{
    public abstract void Setup(MonsterBattleRewardTotal reward);
}

public abstract class AbstractBlock_Escaped : GameComponent
{
    public abstract void Setup(MonsterBattleEscapeStat stat);
}

public sealed class BattleResultsBlock : AbstractBlock
{
    public required Text battleDuration { get; init; }
    public required Text scoutReward { get; init; }
    public required Text lastHitReward { get; init; }

    public override void Setup(MonsterBattleRewardTotal reward)
    {
        battleDuration.Content = $@"{reward.Duration:hh\:mm\:ss}";
        scoutReward.Content = Term.Plain(reward.Owner?.Name ?? "");
        lastHitReward.Content = Term.Plain(reward.LastHit?.Name ?? "");
    }
}

public sealed class BattleResultsBlock_Escaped : AbstractBlock_Escaped
{
    public required Text escapedHPText { get; init; }
    public required ActivityDisplay activityDisplay { get; init; }

    public override void Setup(MonsterBattleEscapeStat stat)
    {
        escapedHPText.Content = stat.MonsterHPLeft.Grouped();
        Debug.Log(this, $"Setup activity display: {stat.ActivityType}, {stat.ActivityReward}");
        activityDisplay.ShowIfAny(stat);
    }
}

public sealed class DamageInfoBlock : AbstractBlock
{
    public required BestDamagePlayerScrollView damagePlayerList { get; init; }
    public required MonsterBattleFighterEntry selfDamage { get; init; }

    public override void Setup(MonsterBattleRewardTotal reward)
    {
        selfDamage.ShowIfAny(reward.Me);
        damagePlayerList.Setup(reward);
    }
}

public sealed class DamageInfoBlock_Escaped : AbstractBlock_Escaped
{
    public required BestDamageScrollView_Escaped damagePlayerList { get; init; }
    public required MonsterBattleFighterEntry ownDamage { get; init; }

    public override void Setup(MonsterBattleEscapeStat stat)
    {
        ownDamage.ShowIfAny(stat.Me);
        damagePlayerList.Setup(stat);
    }
}
