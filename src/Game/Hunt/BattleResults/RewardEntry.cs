namespace Game;

using Utility.Linq;

/// <summary>The common rewards of a team's victory, each with its reason.</summary>
public sealed class RewardsListScrollView()
    : GeneralEntityScrollView<MonsterBattleRewardTotal, MonsterBattleCommonReward, RewardEntry>(reward => reward.CommonRewards)
{
    /// <summary>Shows what a video has added, beside the reward of the same kind.</summary>
    public void ExtraRewardSetup(MonsterBattleRewardTotal extra)
    {
        foreach (var reward in extra.CommonRewards.ToList())
            foreach (var entry in entityButtonList)
                if (entry.Kind == reward.Kind) entry.ExtraRewardSetup(reward);
    }
}

public sealed class RewardEntry : GeneralEntityButton<MonsterBattleCommonReward, RewardEntry>
{
    public required Text rewardName { get; init; }
    public required UIMultiCurrencyControl rewardValue { get; init; }
    public required Text extraRewardValue { get; init; }

    public MonsterBattleRewardKind Kind { get; private set; }

    public override void Setup(MonsterBattleCommonReward reward)
    {
        base.Setup(reward);
        extraRewardValue.Owner.Active = false;
        Kind = reward.Kind;
        rewardName.Content = Service<UniversalSOProvider>().Get<MonsterHuntSettings>().NameOf(reward.Kind);
        rewardValue.Setup(reward.Amount);
    }

    public void ExtraRewardSetup(MonsterBattleCommonReward reward)
    {
        extraRewardValue.Owner.Active = true;
        extraRewardValue.Content = $"+{reward.Amount.Ingame:0}";
    }
}
