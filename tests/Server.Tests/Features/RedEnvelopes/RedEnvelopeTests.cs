/*
 * Follows acorns from the LIXI event into a guest's balance and out again by exchange or
 * withdrawal. The constructor listens for phases before it registers the guest, then lifts the
 * guest to level 6. Tests set phases by command, and `Visit` stands for a day of play: login, a
 * little time, and one beat of the event. `Acorns` and `Kinds` then show the balance and the log.
 */
using Utility;
using static RPC.GameTransactionKind;
using static RPC.WithdrawalResult;

namespace Tests;

/// <summary>Acorns from the red envelopes, and what becomes of them.</summary>
public sealed class RedEnvelopeTests : ServerTest
{
    const int Day = 24 * 3600;

    /// <summary>
    /// Withdrawals take an address that decodes to 21 bytes; the refusals below include one of 25.
    /// </summary>
    static readonly string Address = Base58.Encode(new byte[21]);

    readonly List<SeasonedEventPhase> phases = [];
    readonly (string Login, string Key) guest;

    public RedEnvelopeTests()
    {
        hub.EvtOnSeasonedEventPhase += (code, phase, _) =>
        {
            if (code == "LIXI") phases.Add(phase);
        };
        guest = game.RegisterGuest(hub);
        server.Do("level me 6");
    }

    [Fact]
    public void Each_day_played_brings_acorns_which_outlast_the_pause()
    {
        // Registration alone already pushes a phase, which is why the handler had to be attached
        // first.
        Assert.Equal([SeasonedEventPhase.None], phases);
        server.Do("phase me LIXI Active");
        for (var day = 1; day <= 3; day++)
        {
            Visit();
            Assert.Equal(100 * day, Acorns());
            game.Wait(hub.Logout());
            // With the ten seconds of `Visit`, visits lie 23 hours 50 minutes and 10 seconds
            // apart, so acorns must not depend on a full 24 hours since the last ones.
            server.LetPass(Day - 600); // a little earlier each day
        }
        LogIn();
        server.Do("phase me LIXI Passive");
        // The visit in the passive phase adds nothing, and ending the event takes nothing away:
        // the balance stays at 300.
        Visit();
        server.Do("phase me LIXI None");
        Refuses(ServerError.P_UnknownExchangeOfferLK, hub.ExchangeLixiToPremium(21));
        Assert.Equal((300, SeasonedEventPhase.None), (Acorns(), phases[^1]));
        Assert.Equal([LixiDeposit, LixiDeposit, LixiDeposit], Kinds()[..3]);
    }

    [Fact]
    public void A_victory_brings_an_acorn_beside_the_moons()
    {
        var prizes = server.Service<Server.VictoryPrizes>();
        Assert.Equal(0, Promised().Lixi);
        server.Do("phase me LIXI Active");
        server.Do("phase me WINTER Active");
        var promised = Promised();
        // Both events add to one seasoned reward, and its code is that of WINTER although LIXI
        // contributes as well.
        Assert.Equal((1, 3, "WINTER"), (promised.Lixi, promised.Festive, promised.SeasonedEventCode));

        MultiCurrency Promised()
        {
            // The promise reads the player's live data, so it is worked out inside `Change` and
            // handed out through the local variable.
            MultiCurrency reward = new();
            server.Change(world => reward = prizes.Promise(new(world.Players[0], world.Players[0].Monsters[2].Monster)).SeasonedReward);
            return reward;
        }
    }

    [Fact]
    public void Acorns_are_exchanged_and_withdrawn_by_those_who_may()
    {
        server.Do("phase me LIXI Passive");
        // The second number is the acorns. Offer 21 takes 100 of the 1100, and the remaining 1000
        // is the upper bound in the withdrawals below.
        server.Do("festive me 0 1100");
        Assert.True(game.Wait(hub.ExchangeLixiToPremium(21)));
        Refuses(ServerError.P_UnknownExchangeOfferLK, hub.ExchangeLixiToPremium(1));
        Refuses(ServerError.P_InsufficientFundsLK, hub.ExchangeLixiToPremium(24));
        // One exchange writes two rows, one for the gems received and one for the acorns spent.
        Assert.Equal([PremiumFromLixiCurrencyExchange, LixiToPremiumCurrencyExchange], Kinds()[..2]);

        // An unconfirmed email is refused even with a valid address and sum, so the guest is
        // confirmed by hand before the other refusals can be reached.
        Assert.Equal(EmailNotConfirmed, game.Wait(hub.WithdrawLixi(Address, 500)));
        server.Change(world => (world.Players[0].Data.Guest, world.Players[0].Data.EmailConfirmed) = (false, true));
        (decimal, WithdrawalResult)[] refused =
            [(499.99m, BelowThreshold), (-500, BelowThreshold), (1000.01m, InsufficientFunds), (decimal.MaxValue, InsufficientFunds)];
        foreach (var (sum, result) in refused) Assert.Equal(result, game.Wait(hub.WithdrawLixi(Address, sum)));
        // The sum of 500 is allowed, which leaves the address as the reason: empty, letters
        // outside Base58, a character short, too many bytes, and far too long.
        foreach (var address in new[] { "", "O0", Address[..^1], Base58.Encode(new byte[25]), new string('1', 10_000) })
            Refuses(ServerError.P_ErrorUpdatingBalanceLK, hub.WithdrawLixi(address, 500));
        // No refused withdrawal may have taken anything.
        Assert.Equal(1000, Acorns());

        Assert.Equal(Ok, game.Wait(hub.WithdrawLixi(Address, 500.5m)));
        Assert.Equal((499.5m, LixiWithdrawal), (Acorns(), Kinds()[0]));
    }

    void Visit()
    {
        LogIn();
        server.LetPass(10);
        // One beat is enough for the day's acorns to be credited.
        server.Beat<Server.RedEnvelopes>();
    }

    void LogIn() => game.Wait(hub.AuthorizeKey(guest.Login, "device", guest.Key));

    decimal Acorns()
    {
        decimal acorns = 0;
        server.Change(world => acorns = world.Players[0].Data.Balance.Lixi);
        return acorns;
    }

    GameTransactionKind[] Kinds() => [.. game.Wait(hub.GetGameTransactions()).Select(transaction => transaction.Kind)];
}
