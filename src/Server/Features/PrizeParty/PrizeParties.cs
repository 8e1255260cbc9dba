namespace Server;

/// <summary>Sells tickets for the prize party, and shares out its prizes by activity points.</summary>
public sealed class PrizeParties(
    Calendar calendar, PartyTable table, FeeTable fees, Activity activity, Purse purse, Notices notices, Push push, TimeProvider time)
    : IEventListener
{
    internal const string Code = "PARTY";

    /// <summary>Less than a day, for players who come at the same time every day.</summary>
    static readonly TimeSpan FreeTicketEvery = TimeSpan.FromHours(20);

    string IEventListener.Code => Code;
    Greeting IGreeting.Order => Greeting.PrizeParty;

    void IEventListener.Changed(Player player, EventState ended, EventState begun)
    {
        if (ended.Phase == EventPhase.Night) HoldParty(player, ended.Id);
        if (begun.Phase == EventPhase.Day) player.Party.BeganAt = time.GetUtcNow();
        PushTimer(player, push.To(player));
    }

    void IGreeting.Greet(Player player, IClient client)
    {
        if (!player.Party.Unclaimed.IsEmpty()) client.OnPrizeShareAvailable(player.Party.Unclaimed);
        if (IsComing(player)) PushTimer(player, client);
    }

    /// <summary>Empty for a free ticket: the first of a day, or one that came in a delivery.</summary>
    public MultiCurrency GetPrizePartyTicketPrice(Player player) =>
        IsFirstOfDay(player) || player.PartyTickets > 0 ? new() : UsualPrice(player);

    public bool PurchasePrizePartyTicket(Player player)
    {
        if (!IsComing(player) || player.Party.HasTicket) throw new Refusal(ServerError.P_ErrorPurchasingPrizePartyLK);
        var price = GetPrizePartyTicketPrice(player);
        purse.Pay(player, price);
        if (IsFirstOfDay(player)) player.Party.NextFreeTicketAt = time.GetUtcNow() + FreeTicketEvery;
        else if (price.IsEmpty()) player.PartyTickets--;
        player.Party.HasTicket = true;
        push.To(player).OnPrizePartyTicketPurchased();
        return true;
    }

    /// <summary>Refuses if the ticket has a price by the time of the call, because the player was not told of one.</summary>
    public bool PurchaseActivityPrizePartyTicket(Player player) => GetPrizePartyTicketPrice(player).IsEmpty()
        ? PurchasePrizePartyTicket(player)
        : throw new Refusal(ServerError.P_InvalidPrizePartyPriceLK);

    public void ClaimPrizeShare(Player player)
    {
        var share = player.Party.Unclaimed;
        if (share.IsEmpty()) throw new Refusal(ServerError.P_NoPrizeShareAvailableLK);
        player.Party.Unclaimed = new();
        purse.Give(player, share);
    }

    [Command("party ID: holds the player's coming prize party now")]
    internal string Party(Player player)
    {
        while (calendar.StateOf(player, Code).Phase != EventPhase.Night) calendar.EndPhase(player, Code);
        calendar.EndPhase(player, Code);
        return player.Party.LastShare.IsEmpty() ? "The player had no ticket" : $"The player's share is {player.Party.LastShare}";
    }

    [Command("activity ID POINTS: gives a player activity points")]
    internal string Activity(Player player, uint points)
    {
        activity.Book(player, GameActivityType.PersonalMonsterVictory, points);
        return $"{player.Data.ActivityValue} points";
    }

    /// <summary>A ticket whose holder has too few points for a gem brings what it usually costs.</summary>
    void HoldParty(Player player, long id)
    {
        var (party, points) = (player.Party, player.Data.ActivityValue);
        var gems = table.GemsFor(points);
        party.LastShare = !party.HasTicket ? new() : gems > 0 ? new() { Premium = gems } : UsualPrice(player);
        party.Unclaimed += party.LastShare;
        (party.LastId, party.LastPoints, party.HasTicket) = (id, points, false);
        activity.Reset(player);
        if (party.LastShare.IsEmpty()) return;
        push.To(player).OnPrizeShareAvailable(party.Unclaimed);
        notices.Send(player, PushNotificationLocalization.PushPrizeShare_LK, id);
    }

    /// <summary>Names a ticket again after the time, because clients take each time for that of a new party.</summary>
    void PushTimer(Player player, IClient client)
    {
        client.OnPrizePartyTimerSet(
            calendar.SecondsToEnd(player, Code) * TimeSpan.TicksPerSecond, treeActive: calendar.StateOf(player, Code).Phase == EventPhase.Day);
        if (player.Party.HasTicket) client.OnPrizePartyTicketPurchased();
    }

    bool IsComing(Player player) => calendar.StateOf(player, Code).Phase != EventPhase.None;

    bool IsFirstOfDay(Player player) => player.Party.NextFreeTicketAt <= time.GetUtcNow();

    MultiCurrency UsualPrice(Player player) => fees.PrizePartyTicket.After(timesPaid: 0, times: player.Data.Level);
}
