namespace Server;

/// <summary>Adds up what every <see cref="IVictoryPrize"/> gives for a victory, both for the promised and for the paid reward.</summary>
public sealed class VictoryPrizes(RuleFinder ruleFinder, Purse purse, Materials materials, Spells spells, Experience experience) : IRules
{
    /// <summary>Changes nothing.</summary>
    internal MonsterBattleRewardTotal Promise(Victory victory) => Sum([.. Parts(victory with { IsPromise = true }).Select(part => part.Prize)]);

    /// <param name="announce">Sends the pushes of the victory, which the client needs before those of the prizes.</param>
    internal MonsterBattleRewardTotal Pay(Victory victory, Action<MonsterBattleRewardTotal> announce)
    {
        var parts = Parts(victory).ToList();
        var total = Sum([.. parts.Select(part => part.Prize)]);
        announce(total);
        Give(victory.Player, total);
        foreach (var (rules, prize) in parts) rules.Paid(victory, prize);
        return total;
    }

    /// <summary>Gives a reward's currency, materials, spells and experience, without asking any <see cref="IVictoryPrize"/>.</summary>
    internal void Give(Player player, MonsterBattleRewardTotal reward)
    {
        purse.Give(player, Sum(reward.CommonRewards.Select(common => common.Amount)) + reward.ExtraCurrencyReward + reward.SeasonedReward);
        foreach (var material in reward.ExtraMaterialReward) materials.Give(player, material.Kind, material.Amount);
        foreach (var spell in reward.SpecialReward) spells.Give(player, spell.AttackKind, (int)spell.Amount);
        experience.Give(player, reward.ExperienceDelta);
    }

    IEnumerable<(IVictoryPrize Rules, MonsterBattleRewardTotal Prize)> Parts(Victory victory)
    {
        foreach (var rules in ruleFinder.All<IVictoryPrize>())
            if (rules.PrizeFor(victory) is { } prize) yield return (rules, prize);
    }

    static MonsterBattleRewardTotal Sum(MonsterBattleRewardTotal[] parts) => new()
    {
        CommonRewards =
        [
            .. parts.SelectMany(part => part.CommonRewards).GroupBy(common => common.Kind, common => common.Amount)
                .Select(amounts => new MonsterBattleCommonReward { Kind = amounts.Key, Amount = Sum(amounts) })
        ],
        ExtraMaterialReward =
        [
            .. parts.SelectMany(part => part.ExtraMaterialReward).GroupBy(material => material.Kind, material => material.Amount)
                .Select(amounts => new UserMaterial { Kind = amounts.Key, Amount = amounts.Aggregate((sum, amount) => sum + amount) })
        ],
        SpecialReward = [.. parts.SelectMany(part => part.SpecialReward)],
        ExperienceDelta = parts.Aggregate(0ul, (sum, part) => sum + part.ExperienceDelta),
        ExtraCurrencyReward = Sum(parts.Select(part => part.ExtraCurrencyReward)),
        SeasonedReward = Sum(parts.Select(part => part.SeasonedReward)),
        ActivityType = parts.Select(part => part.ActivityType).FirstOrDefault(type => type != GameActivityType.None),
        ActivityReward = parts.Sum(part => part.ActivityReward),
        AdIngameRewardFactor = parts.Sum(part => part.AdIngameRewardFactor),
    };

    /// <summary>Keeps the event code, which the + operator drops and the client needs for the festive currency's icon.</summary>
    static MultiCurrency Sum(IEnumerable<MultiCurrency> amounts) => amounts.Aggregate(new MultiCurrency(), (sum, amount) =>
        new(sum + amount) { SeasonedEventCode = sum.SeasonedEventCode ?? amount.SeasonedEventCode });
}
