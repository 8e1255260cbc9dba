using static Server.EventPhase;

namespace Server;

/// <summary>Leads a player through the mine shaft: invitation, rounds, profit and cashback.</summary>
public sealed class Shaft(
    World world, Calendar calendar, ShaftTable table, ShaftCrew crew, Pickaxes pickaxes, Gifts gifts, Purse purse, Notices notices,
    ShaftTimer timer, Push push)
    : IEventListener
{
    internal const string Code = "SHAFT";

    string IEventListener.Code => Code;
    Greeting IGreeting.Order => Greeting.Shaft;

    void IGreeting.Greet(Player player, IClient client) => PushState(player, client);

    /// <summary>Asked before the login, for the start screen's greeting.</summary>
    public bool IsShaftEventActive() => world.Players.Any(player => calendar.StateOf(player, Code).Phase is Invited or Round);

    public bool LastShaftRoundNoticeViewed(Player player)
    {
        (player.Shaft.UnseenProfit, player.Data.ShaftEventActive) = (null, false);
        return true;
    }

    public bool ClaimShaftEventProfit(Player player, long eventId)
    {
        var (state, shaft) = (calendar.StateOf(player, Code), player.Shaft);
        if (state.Phase is Invited or Round && eventId == state.Id) throw new Refusal(ServerError.P_CannotClaimEventActiveLK);
        if (state.Phase != Claim || eventId != state.Id) throw new Refusal(ServerError.P_CannotClaimNoEventLK);

        var profit = ProfitOf(shaft);
        shaft.OpenCashbacks.Add(eventId);
        purse.Give(player, profit);
        calendar.EndPhase(player, Code);
        push.To(player).OnShaftEventProfitClaimed(eventId, profit); // the game logs in again, and hears of the cashback then
        return true;
    }

    public TelegramRewardStatus ClaimSpecialEventCashback(Player player, long eventId)
    {
        var shaft = player.Shaft;
        if (!shaft.OpenCashbacks.Contains(eventId))
        {
            if (eventId != shaft.EventId || eventId == 0) throw new Refusal(ServerError.P_ShaftEventCashback_UnknownEventLK);
            if (calendar.StateOf(player, Code).Phase != None) throw new Refusal(ServerError.P_ShaftEventCashback_EventStillActiveLK);
            return TelegramRewardStatus.AlreadyClaimed;
        }
        gifts.Give(player, table.Cashback);
        shaft.OpenCashbacks.Remove(eventId);
        push.To(player).OnSpecialEventCashbackClaimed(eventId, gifts.PreviewAll(table.Cashback));
        PushCashback(player, push.To(player));
        return TelegramRewardStatus.Claimed;
    }

    void IEventListener.Changed(Player player, EventState ended, EventState begun)
    {
        if (begun.Id != player.Shaft.EventId) player.Shaft = new() { EventId = begun.Id, OpenCashbacks = player.Shaft.OpenCashbacks };
        if (ended.Phase == Round) EndRound(player);
        if (begun is { Phase: Round, Round: 1 }) Begin(player);
        player.Data.ShaftProfitNotClaimed = begun.Phase == Claim;
        player.Data.ShaftEventActive = begun.Phase == Round && player.Shaft.UnseenProfit is not null;
        PushState(player, push.To(player));
    }

    void Begin(Player player)
    {
        if (player.Shaft.PickaxeId == 0) pickaxes.EquipCheapest(player); // the console has skipped the purchase
        player.Shaft.RepairFund = table.FundStart + player.Shaft.Investments;
        crew.Gather(player);
        player.Shaft.EfficiencyLevel = crew.NextLevel(player);
    }

    void EndRound(Player player)
    {
        var shaft = player.Shaft;
        var profit = Math.Round(shaft.Investments * table.ShareOf(shaft.EfficiencyLevel), 2);
        shaft.Profit += profit;
        shaft.UnseenProfit = (shaft.UnseenProfit ?? 0) + profit;
        shaft.RepairFund = Math.Max(0, shaft.RepairFund - table.RepairCost);
        shaft.Investments = shaft.NextInvestments;
        shaft.EfficiencyLevel = table.LevelWith(ShaftCrew.Full(player));
        crew.Grow(player);
        notices.Send(player, PushNotificationLocalization.PushShaftProfit_LK, shaft.EventId);
    }

    void PushState(Player player, IClient client)
    {
        var (state, shaft) = (calendar.StateOf(player, Code), player.Shaft);
        switch (state.Phase)
        {
            case Announced:
                client.OnShaftEventTimerSet(state.Id, calendar.SecondsLeft(player, Code));
                break;
            case Invited:
                client.OnShaftEventInvitationOnce(state.Id, pickaxes.Offers, shaft.InvitationSent);
                shaft.InvitationSent = true;
                break;
            case Round:
                timer.Push(player, client);
                if (shaft.UnseenProfit is { } profit) client.OnRoundProfitNotice(new() { Premium = profit });
                break;
            case Claim:
                client.OnShaftEventFinished(state.Id, ProfitOf(shaft));
                break;
        }
        PushCashback(player, client);
    }

    void PushCashback(Player player, IClient client)
    {
        if (player.Shaft.OpenCashbacks is [var eventId, ..]) client.OnSpecialEventCashbackAvailable(eventId, gifts.PreviewAll(table.Cashback));
    }

    static MultiCurrency ProfitOf(ShaftState shaft) => new() { Premium = Math.Round(shaft.Profit, 2) };
}
