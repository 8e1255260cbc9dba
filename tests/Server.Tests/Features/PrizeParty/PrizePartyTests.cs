/*
 * Follows a guest through prize parties: a ticket is bought, activity points are gathered, the
 * party is held and the share is claimed. The constructor lifts the guest to level 2 and sets the
 * PARTY event to its day phase. After that `activity me` adds points and `party me` holds a party
 * at once, so the order of these commands decides whether points bring a share.
 */
using static RPC.GameActivityType;
using static RPC.ServerError;

namespace Tests;

/// <summary>Tickets for the prize party, its shares, and the neighbours who compete for them.</summary>
public sealed class PrizePartyTests : ServerTest
{
    readonly (string Login, string Key) guest;

    public PrizePartyTests()
    {
        guest = game.RegisterGuest(hub);
        server.Do("level me 2");
        server.Do("phase me PARTY Day");
    }

    [Fact]
    public void Shares_of_parties_add_up_until_they_are_claimed_once()
    {
        Refuses(P_NoPrizeShareAvailableLK, hub.ClaimPrizeShare());
        // An empty price means that the ticket is free, and a free one is taken with
        // `PurchaseActivityPrizePartyTicket`. A second ticket is refused while one is held.
        Assert.True(game.Wait(hub.GetPrizePartyTicketPrice()).IsEmpty());
        Assert.True(game.Wait(hub.PurchaseActivityPrizePartyTicket()));
        Refuses(P_ErrorPurchasingPrizePartyLK, hub.PurchasePrizePartyTicket());
        server.Do("activity me 30");
        server.Do("party me");

        // With the free ticket used up, the next costs 40 coins and the call for free tickets is
        // refused.
        Assert.Equal(40, game.Wait(hub.GetPrizePartyTicketPrice()).Ingame);
        Refuses(P_InvalidPrizePartyPriceLK, hub.PurchaseActivityPrizePartyTicket());
        // One coin short of the price. The gift makes it exactly 40 and the purchase leaves
        // nothing, so the balance checked at the end is the claimed share alone.
        server.Change(world => world.Players[0].Data.Balance = new() { Ingame = 39 });
        Refuses(P_InsufficientFundsLK, hub.PurchasePrizePartyTicket());
        server.Do("give me 1 0 0");
        Assert.True(game.Wait(hub.PurchasePrizePartyTicket()));
        server.Do("party me"); // without a point

        server.Restart();
        var back = game.ConnectAnother();
        var pushes = new List<string>();
        // The handlers are attached before the login, because the waiting share and the timer are
        // pushed in answer to it.
        back.EvtOnPrizeShareAvailable += share => pushes.Add($"share {share.Premium} {share.Ingame}");
        back.EvtOnPrizePartyTimerSet += (left, isDay) => pushes.Add($"timer {TimeSpan.FromTicks(left).TotalHours} {isDay}");
        back.EvtOnPrizePartyTicketPurchased += () => pushes.Add("ticket");
        game.Wait(back.AuthorizeKey(guest.Login, "device", guest.Key));
        game.Wait(back.ClaimPrizeShare());
        Refuses(P_NoPrizeShareAvailableLK, back.ClaimPrizeShare());
        // No "ticket" is among the pushes, since the party used up the one that was bought.
        Assert.Equal(["share 2 40", "timer 12 True"], pushes);
        server.Change(world => Assert.Equal((2, 40), (world.Players[0].Data.Balance.Premium, world.Players[0].Data.Balance.Ingame)));

        // A day later there is a free ticket again, and the next login reports it because it is
        // still held.
        server.LetPass(24 * 3600);
        Assert.True(game.Wait(back.PurchaseActivityPrizePartyTicket()));
        game.Wait(back.AuthorizeKey(guest.Login, "device", guest.Key));
        Assert.Equal("ticket", pushes[^1]);
    }

    [Fact]
    public void A_delivered_ticket_is_used_after_the_free_one()
    {
        server.Change(world => world.Players[0].PartyTickets = 1);
        // The first purchase takes the free ticket and leaves the delivered one; the second uses
        // that one up, after which there is a price again.
        foreach (var left in (int[])[1, 0])
        {
            Assert.True(game.Wait(hub.PurchaseActivityPrizePartyTicket()));
            server.Change(world => Assert.Equal(left, world.Players[0].PartyTickets));
            server.Do("party me");
        }
        Assert.False(game.Wait(hub.GetPrizePartyTicketPrice()).IsEmpty());
    }

    [Fact]
    public void Without_a_ticket_points_are_lost_and_the_log_says_so()
    {
        server.Do("activity me 30");
        server.Do("party me");
        Refuses(P_NoPrizeShareAvailableLK, hub.ClaimPrizeShare());
        var log = game.Wait(hub.GetActivityStats(-1));
        // The newest row comes first, so the reset stands before the gain it wiped out.
        Assert.Equal([(Reset, -30), (PersonalMonsterVictory, 30)], log.Select(row => (row.ActivityType, row.ActivityGain)));
        // Both rows are now 60 seconds old: a span of 59 finds neither, and the largest possible
        // one finds both without overflowing.
        server.LetPass(60);
        Assert.Equal((0, 2), (game.Wait(hub.GetActivityStats(59)).Length, game.Wait(hub.GetActivityStats(long.MaxValue)).Length));
    }

    [Fact]
    public void Neighbours_climb_until_the_party_and_each_party_has_another_winner()
    {
        var start = game.Wait(hub.GetCurrentPrizeFund()).Premium;
        Assert.Equal(0, game.Wait(hub.GetActivityRatingInfo()).Top[0].ActivityValue);
        // Neighbours still have no points, so 40 put the guest first, where the gap to the next
        // place is 0.
        server.Do("activity me 40");
        Assert.Equal((1, 0), OwnPlace());
        server.LetPass(1500);
        var (place, gap) = OwnPlace();
        Assert.True(place > 10 && gap > 0);
        Assert.True(game.Wait(hub.GetCurrentPrizeFund()).Premium > start + 50);

        // Adding the exact gap only draws level, which leaves the place as it was; it takes one
        // point more to pass.
        server.Do($"activity me {gap}");
        Assert.Equal((place, 0), OwnPlace()); // level with the place above
        server.Do("activity me 1");
        Assert.True(OwnPlace().Place < place);

        var leaders = new HashSet<string>();
        for (var party = 0; party < 6; party++)
        {
            // The guest holds no ticket, so it stays outside the ten winners and gets an empty
            // share each time.
            server.Do("party me");
            var last = game.Wait(hub.GetTopShareListInfo());
            Assert.Equal(Enumerable.Range(1, 10), last.Top.Select(entry => entry.Order));
            Assert.True(last.My.Order > 10 && last.My.LastPrizeShare.IsEmpty());
            leaders.Add(last.Top[0].Nick);
        }
        // Six parties must not all have the same winner.
        Assert.True(leaders.Count > 1);
    }

    (long Place, double Gap) OwnPlace()
    {
        var rating = game.Wait(hub.GetActivityRatingInfo());
        return (rating.My.Rating, rating.ActivityToHigerRatingPosition);
    }
}
