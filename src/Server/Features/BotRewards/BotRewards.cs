namespace Server;

/// <summary>The present for linking a first messenger. The player claims it once, with a confirmed e-mail address.</summary>
public sealed class BotRewards(BotRewardTable table, Gifts gifts, Push push) : IGreeting
{
    Greeting IGreeting.Order => Greeting.Rewards;

    void IGreeting.Greet(Player player, IClient client)
    {
        if (player.BotReward == TelegramRewardStatus.Unclaimed) client.OnBotRewardAvailable(Preview());
    }

    public TelegramRewardStatus ClaimBotReward(Player player)
    {
        if (player.BotReward == TelegramRewardStatus.Claimed) return TelegramRewardStatus.AlreadyClaimed;
        if (player.BotReward == TelegramRewardStatus.None) return TelegramRewardStatus.None;
        if (player.Data is not { Guest: false, EmailConfirmed: true }) return TelegramRewardStatus.EmailNotConfirmed;
        gifts.Give(player, table);
        player.BotReward = TelegramRewardStatus.Claimed;
        push.To(player).OnBotRewardClaimed(Preview());
        return TelegramRewardStatus.Claimed;
    }

    internal void Earn(Player player)
    {
        if (player.BotReward != TelegramRewardStatus.None) return;
        player.BotReward = TelegramRewardStatus.Unclaimed;
        push.To(player).OnBotRewardAvailable(Preview());
    }

    BotReward Preview() => gifts.PreviewAll(table);
}

[Table("botreward")]
public sealed class BotRewardTable : List<GiftRow>, ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables) => this.SelectMany(gift => GiftFaults.Of(gift, "a gift", tables));
}
