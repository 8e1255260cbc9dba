/*
 * Sends withdrawals of premium currency through the real client and server and checks the money,
 * the transaction line and the goods that come back. The constructor registers a guest and tops
 * the premium balance up to 300, from which the later sums follow. Register must run before a
 * withdrawal can succeed, since an unconfirmed email is refused; the login and key it returns let
 * another connection enter the same account after a restart.
 */
using Utility;
using static RPC.GameTransactionKind;
using static RPC.WithdrawalResult;

namespace Tests;

/// <summary>Gems for the practice wallet, and what its shop sends for them.</summary>
public sealed class WithdrawalTests : ServerTest
{
    /// <summary>
    /// An address counts as valid with 25 bytes behind it; the refusals below use 20 bytes to show
    /// that the length is checked.
    /// </summary>
    static readonly string Address = Base58.Encode(new byte[25]);

    public WithdrawalTests()
    {
        game.RegisterGuest(hub);
        server.Do("give me 0 290 0");
    }

    [Fact]
    public void Goods_arrive_a_minute_later_also_across_a_restart_and_with_a_full_storeroom()
    {
        var (login, key) = Register();
        server.Change(world => world.Players[0].Data.MaxStoreroomStorage = 0);
        Assert.Equal(3.84, game.Wait(hub.GetCptExchangeRate(120)).CptSum);
        Assert.Equal(Ok, game.Wait(hub.WithdrawPremiumToCpt(Address, 120)));
        Assert.Equal((-120, WithdrawalPending), Newest(hub));
        server.Restart();
        // The delay is a minute, so 61 seconds put the delivery just past due while nobody is
        // logged in.
        server.LetPass(61); // while the player is away

        var deliveries = new List<VadazarePurchase>();
        var back = game.ConnectAnother();
        back.EvtOnVadazarePurchase += deliveries.Add;
        // The second login would expose a repeated delivery, which Assert.Single would then catch.
        for (var logins = 0; logins < 2; logins++) game.Wait(back.AuthorizeKey(login, "device", key));
        Assert.Equal((-120, WithdrawalDone), Newest(back));

        var delivery = Assert.Single(deliveries);
        Assert.Equal((2800, (byte)5, true), (delivery.BalanceGain.Ingame, delivery.Item!.Class, delivery.PrizePartyTicket));
        server.Change(world =>
        {
            var player = world.Players[0];
            // 300 - 120 leaves 180 premium, and the 2800 coins come on top of a guest's first 40.
            Assert.Equal((180, 40 + 2800, 1), (player.Data.Balance.Premium, player.Data.Balance.Ingame, player.PartyTickets));
            Assert.Equal(delivery.Item.Id, Assert.Single(player.Data.VirtualItems).Id);
        });
    }

    [Fact]
    public void Whoever_may_not_withdraw_loses_nothing()
    {
        Assert.Equal(EmailNotConfirmed, game.Wait(hub.WithdrawPremiumToCpt(Address, 21)));
        Register();
        (double, WithdrawalResult)[] refused =
            [(20.99, BelowThreshold), (-50, BelowThreshold), (300.01, InsufficientFunds), (1e300, InsufficientFunds)];
        // 20.99 lies just under the threshold and 300.01 just over the balance.
        foreach (var (sum, result) in refused)
            Assert.Equal(result, game.Wait(hub.WithdrawPremiumToCpt(Address, sum)));
        // In turn: empty, characters outside the Base58 alphabet, one character short, too few
        // bytes, and far too long.
        foreach (var address in new[] { "", "O0", Address[..^1], Base58.Encode(new byte[20]), new string('1', 10_000) })
            Refuses(ServerError.P_ErrorUpdatingBalanceLK, hub.WithdrawPremiumToCpt(address, 21));
        server.Change(world => Assert.Equal((300, 0), (world.Players[0].Data.Balance.Premium, world.Players[0].Withdrawals.Count)));
    }

    (string, string) Register()
    {
        Assert.True(game.Wait(hub.ChangeGuestCredentials("Fennel", "fennel@example.org", "third bubble 3")));
        server.Do("confirm fennel@example.org");
        return ("fennel@example.org", game.Wait(hub.RegisterKey("device")));
    }

    (double, GameTransactionKind) Newest(ILocalHub hub) => game.Wait(hub.GetGameTransactions()) is [var line, ..] ? (line.Sum, line.Kind) : default;
}
