namespace Server;

/// <summary>Adds a share of a victory's coins for a video, once for each victory.</summary>
public sealed class ExtraRewards(Purse purse, Push push) : IVideoReward
{
    AdActionType IVideoReward.Action => AdActionType.ExtraBattleReward;

    void IVideoReward.Give(Player player, long monsterId)
    {
        if (player.Fight.ExtraReward is not { } extra || extra.MonsterId != monsterId) throw new Refusal(ServerError.P_NoMonsterLK);
        player.Fight.ExtraReward = null;
        push.To(player).OnExtraMonsterVictoryRewarded(monsterId, new() { CommonRewards = extra.Rewards });
        purse.Give(player, new() { Ingame = extra.Rewards.Sum(reward => reward.Amount.Ingame) });
    }

    /// <summary>The client matches the rewards by position and by kind, so each has its counterpart.</summary>
    internal static ExtraReward? For(long monsterId, MonsterBattleRewardTotal reward) => reward.AdIngameRewardFactor <= 0 ? null : new(
        monsterId,
        reward.CommonRewards.ConvertAll(common => new MonsterBattleCommonReward
        {
            Kind = common.Kind,
            Amount = new() { Ingame = Math.Round(common.Amount.Ingame * reward.AdIngameRewardFactor) },
        }));
}
