namespace Server;

/// <summary>Extra weed pads of a game level, bought or earned with a video.</summary>
public sealed class WeedPads(FeeTable fees, Purse purse, Push push) : IVideoRewardByGameLevel
{
    readonly Fee fee = fees.ExtraWeedPad;

    AdActionType IVideoReward.Action => AdActionType.GetWeedPad;

    /// <summary>The highest weed level that the pads allow. Each level needs one more pad, because it merges two weeds of the level below.</summary>
    internal static int HighestWeed(Player player, byte gameLevel) => gameLevel + Limits.InitialWeedPads + BoughtAt(player, gameLevel) - 1;

    public MultiCurrency GetExtraWeedPadPrice(Player player, byte gameLevel) => fee.After(BoughtAt(player, gameLevel), times: gameLevel);

    public bool BuyExtraWeedPad(Player player, byte gameLevel)
    {
        RefuseUnlessAvailable(player, gameLevel);
        purse.Pay(player, fee.After(BoughtAt(player, gameLevel), times: gameLevel));
        Add(player, gameLevel);
        return true;
    }

    void IVideoReward.Give(Player player, long gameLevel)
    {
        RefuseUnlessAvailable(player, gameLevel);
        Add(player, (byte)gameLevel);
    }

    void IVideoRewardByGameLevel.PushCount(IClient client, byte gameLevel, int watched, int limit) =>
        client.OnAdGetWeedPadAvailable(gameLevel, watched, limit);

    void RefuseUnlessAvailable(Player player, long gameLevel)
    {
        if (gameLevel < 1 || gameLevel > player.Data.Level) throw new Refusal(ServerError.P_ErrorPurchasingExtraWeedPadLK);
        if (BoughtAt(player, (byte)gameLevel) >= fee.Most) throw new Refusal(ServerError.P_MaximumExtraWeedPadsLK);
    }

    void Add(Player player, byte gameLevel)
    {
        var pads = player.Data.GatherWeedsPads;
        while (pads.Count < gameLevel) pads.Add(0);
        push.To(player).OnExtraWeedPadAdded(gameLevel, ++pads[gameLevel - 1]);
    }

    static byte BoughtAt(Player player, byte gameLevel) => player.Data.GatherWeedsPads.ElementAtOrDefault(gameLevel - 1);
}
