using Server;
using static RPC.ServerError;

namespace Tests;

/// <summary>The mine shaft, from the invitation to the cashback.</summary>
public sealed class ShaftTests : ServerTest
{
    const double Day = 86400;

    readonly List<string> heard = [];
    readonly (string Login, string Key) guest;
    StoreItem[] offers = [];
    long eventId, cashbackId;
    MultiCurrency profit = new();

    public ShaftTests()
    {
        Listen(hub);
        guest = game.RegisterGuest(hub);
        server.Do("level me 8");
        server.Do("give me 0 1000 0");
        server.Change(world => world.Players[0].Circle.GiftedCount = int.MaxValue); // no friends come by themselves
        server.Do("phase me SHAFT Invited");
        game.WaitUntil(() => offers.Length > 0);
    }

    [Fact]
    public void A_shaft_pays_its_rounds_once_however_long_the_player_is_away()
    {
        Buy(offers[1]);
        server.Do("round me");
        game.WaitUntil(() => heard.Contains("Notice 1.2"));
        Assert.True(game.Wait(hub.LastShaftRoundNoticeViewed()));

        server.Restart(() => server.LetPass(14 * Day));
        heard.Clear();
        var back = LogInAgain();
        game.WaitUntil(() => heard.Exists(push => push.StartsWith("Notice", StringComparison.Ordinal)));
        Assert.Equal(["Timer 1.5", "Notice 9"], heard); // rounds two to five: 2, 3, 5 and 5 % of 60 gems
        LetAllEventsCatchUp();
        game.WaitUntil(() => profit.Premium > 0);
        Assert.Equal(15, profit.Premium);

        var before = Gems;
        Assert.True(game.Wait(back.ClaimShaftEventProfit(eventId)));
        Refuses(P_CannotClaimNoEventLK, back.ClaimShaftEventProfit(eventId));
        Assert.Equal(before + 15, Gems, 2);

        var coins = Coins;
        back = LogInAgain();
        game.WaitUntil(() => cashbackId == eventId);
        Assert.Equal(TelegramRewardStatus.Claimed, game.Wait(back.ClaimSpecialEventCashback(eventId)));
        Assert.Equal(TelegramRewardStatus.AlreadyClaimed, game.Wait(back.ClaimSpecialEventCashback(eventId)));
        Assert.Equal(coins + 300, Coins);
    }

    [Fact]
    public void Even_with_everybody_digging_a_shaft_returns_at_most_72_percent()
    {
        Buy(offers[^1]);
        var paid = offers[^1].Price.Premium;
        server.Do("diggers me 50");
        server.Do("round me");
        var pickaxe = game.Wait(hub.GetShaftEventStatus(eventId)).SpecialItemId;
        while (game.Wait(hub.GetShaftEventUserHints()).Hint1 is { SpecialItemNextLevel: > 0, SpecialItemUpgradePrice: var fee })
        {
            Assert.True(game.Wait(hub.UpgradeSpecialItemLevel(pickaxe)));
            paid += fee.Premium;
        }
        Refuses(P_ItemLevelAtMaxLK, hub.UpgradeSpecialItemLevel(pickaxe));
        Refuses(P_CannotSellEventActiveLK, hub.SellSpecialItem(pickaxe));
        Assert.Equal(paid, game.Wait(hub.GetShaftEventStatus(eventId)).ProspectiveParticipantInvesments.Premium);

        var rating = game.Wait(hub.GetShaftParticipantRating());
        server.Do("round me");
        rating = game.Wait(hub.GetShaftParticipantRating());
        Assert.Equal(31, rating.Length);
        Assert.Equal(offers.Length, rating.DistinctBy(row => row.SpecialItem!.Kind).Count());
        Assert.Equal(paid, rating.Max(row => row.Investments.Premium));

        for (var round = 3; round <= 6; round++) server.Do("round me");
        game.WaitUntil(() => profit.Premium > 0);
        Assert.InRange(profit.Premium / paid, 0.4, 0.72);
    }

    /// <summary>With two neighbours more in each round, the level first rises, then threatens to drop, and recovers.</summary>
    [Fact]
    public void The_hints_tell_what_the_next_round_could_bring()
    {
        Buy(offers[0]);
        var story = new List<string>();
        for (var round = 1; round <= 6; round++)
        {
            story.Add(Tell());
            if (round == 3)
            {
                server.LetPass(Day / 2 + 1);
                story.Add(Tell());
            }
            server.Do("round me");
        }
        Assert.Equal(
        [
            "2 dig, level 1 then 1, 1 to go: invite 1 for 0.6", "4 dig, level 1 then 2, 1 to go: invite 1 for 1",
            "2 dig, level 2 then 1, 1 to go: invite 1 against 0.4", "6 dig, level 2 then 3, 4 to go: invite 4 for 1.6",
            "8 dig, level 3 then 3, 2 to go: invite 2 for 1.6", "10 dig, level 3 then 4, 10 to go: invite 10 for 2.4",
            "12 dig, level 4 then 4, 8 to go: invite 0 for 0",
        ], story);

        string Tell()
        {
            var (status, hints) = (game.Wait(hub.GetShaftEventStatus(eventId)), game.Wait(hub.GetShaftEventUserHints()));
            Assert.Equal(status.ReferralsCount, game.Wait(hub.GetShaftReferralInfo(eventId)).Count(friend => friend.HasSpecialItem));
            var advice = hints.Hint3.ReferralsCountToInvite > 0
                ? $"invite {hints.Hint3.ReferralsCountToInvite} against {hints.Hint3.DemotedProfit:0.##}"
                : $"invite {hints.Hint2.ReferralsCountToInvite} for {hints.Hint2.EnhancedProfit:0.##}";
            return FormattableString.Invariant(
                $"{status.ReferralsCount} dig, level {status.EfficiencyLevel} then {status.ProspectiveEfficiencyLevel}, ")
                + $"{status.RequiredReferralsForNewLevel} to go: {advice}";
        }
    }

    [Fact]
    public void What_does_not_fit_the_moment_is_refused()
    {
        Refuses(P_InvalidStoreItemLK, hub.PurchaseSpecialItem(1));
        Refuses(P_CannotClaimEventActiveLK, hub.ClaimShaftEventProfit(eventId));
        Refuses(P_CannotUpgradeNoActiveEventLK, hub.UpgradeSpecialItemLevel(0));
        server.Change(world => world.Players[0].Data.Balance.Premium = 19);
        Refuses(P_InsufficientFundsLK, hub.PurchaseSpecialItem(offers[0].Id));
        server.Do("give me 0 200 0");

        server.Do("send me 12 0 1");
        server.LetPass(1);
        game.Wait(hub.MoveItemToLounge(StoredPickaxe()));
        server.Change(world => world.Players[0].Data.MaxStoreroomStorage = 0);
        Refuses(P_NoRoomInStoreroomLK, hub.PurchaseSpecialItem(offers[0].Id));
        server.Change(world => world.Players[0].Data.MaxStoreroomStorage = 1);

        Buy(offers[0]);
        Refuses(P_CannotBuyAlreadyActiveEventLK, hub.PurchaseSpecialItem(offers[1].Id));
        Refuses(P_CannotUpgradeNoActiveEventLK, hub.UpgradeSpecialItemLevel(StoredPickaxe()));
        Refuses(P_CannotClaimEventActiveLK, hub.ClaimShaftEventProfit(eventId));
        Refuses(P_CannotClaimNoEventLK, hub.ClaimShaftEventProfit(-1));
        Refuses(P_ShaftEventCashback_UnknownEventLK, hub.ClaimSpecialEventCashback(-1));
        Refuses(P_ShaftEventCashback_EventStillActiveLK, hub.ClaimSpecialEventCashback(eventId));
        Assert.Equal(ShaftEventStatus.Running.Unknown, game.Wait(hub.GetShaftEventStatus(long.MaxValue)).RunningStatus);
        Assert.Empty(game.Wait(hub.GetShaftReferralInfo(-1)));
        Assert.True(game.Wait(hub.GetSpecialItemUpgradeFee(-1)).Fee.IsEmpty());

        long StoredPickaxe()
        {
            long id = 0;
            server.Change(world => id = world.Players[0].Data.StoreroomItems.Single(item => item.Special).Id);
            return id;
        }
    }

    [Fact]
    public void A_friend_who_accepts_an_invitation_digs_at_once()
    {
        Buy(offers[0]);
        server.Change(world => world.Players[0].Shaft.Crew = [201]); // who accepts no invitation
        Assert.Equal(0, game.Wait(hub.GetShaftEventStatus(eventId)).ReferralsCount);
        server.Do("friend me");
        server.Beat<ShaftCrew>();
        Assert.Equal(1, game.Wait(hub.GetShaftEventStatus(eventId)).ReferralsCount);
    }

    double Gems => Balance.Premium;
    double Coins => Balance.Ingame;

    MultiCurrency Balance
    {
        get
        {
            MultiCurrency balance = new();
            server.Change(world => balance = world.Players[0].Data.Balance);
            return balance;
        }
    }

    /// <summary>Only one event changes in a minute.</summary>
    void LetAllEventsCatchUp()
    {
        for (var minute = 0; minute < 5; minute++)
        {
            server.LetPass(61);
            server.Beat<Calendar>();
        }
    }

    void Buy(StoreItem pickaxe)
    {
        Assert.True(game.Wait(hub.PurchaseSpecialItem(pickaxe.Id)));
        server.Change(world => Assert.Equal(pickaxe.Kind, world.Players[0].Data.LoungeItems.Single(item => item.Special).Kind));
    }

    ILocalHub LogInAgain()
    {
        var back = game.ConnectAnother();
        Listen(back);
        Assert.Equal(ReasonCode.Ok, game.Wait(back.AuthorizeKey(guest.Login, "device", guest.Key)));
        return back;
    }

    void Listen(ILocalHub connection)
    {
        connection.EvtOnShaftEventInvitationOnce += (id, items, _) => (eventId, offers) = (id, items);
        connection.EvtOnShaftEventCollapseTimerSet += (_, _, cost, fund) =>
            heard.Add(FormattableString.Invariant($"Timer {fund.Premium / cost.Premium}"));
        connection.EvtOnRoundProfitNotice += sum => heard.Add(FormattableString.Invariant($"Notice {sum.Premium}"));
        connection.EvtOnShaftEventFinished += (_, sum) => profit = sum;
        connection.EvtOnSpecialEventCashbackAvailable += (id, _) => cashbackId = id;
    }
}
