/*
 * Moves money through the server's Purse directly and compares what the client then sees: balance
 * pushes and the lines of its transaction record, newest first. Use runs the calls inside the
 * world, and Record fetches the lines over the connection.
 */
using Server;
using static RPC.GameTransactionKind;

namespace Tests;

/// <summary>The record of money movements.</summary>
public sealed class PurseTests : ServerTest
{
    public PurseTests() => game.RegisterGuest(hub);

    [Fact]
    public void Each_movement_is_one_push_and_one_line_for_each_recorded_currency()
    {
        var balances = new List<(double, decimal)>();
        hub.EvtOnMoneyBalanceChanged += balance => balances.Add((balance.Premium, balance.Lixi));
        Use((purse, player) =>
        {
            purse.Give(player, new() { Premium = 2, Lixi = 1, Ingame = 9 });
            purse.Give(player, new() { Lixi = 100 }, External);
            purse.Exchange(player, new() { Lixi = 100 }, new() { Premium = 5 });
            purse.Exchange(player, new() { Premium = 7 }, new() { Ingame = 250 });
            // Only 1 Lixi of 101 is left after the first exchange, so this is refused and must
            // leave neither a line nor a push.
            Assert.Throws<Refusal>(() => purse.Exchange(player, new() { Lixi = 100 }, new() { Premium = 5 }));
        });

        // Six lines come from four movements: an exchange writes one for each side, but Ingame is
        // not recorded, so the 9 and the 250 are missing.
        Assert.Equal(
        [
            (-7, InternalExchange), (5, PremiumFromLixiCurrencyExchange), (-100, LixiToPremiumCurrencyExchange),
            (100, LixiExternal), (2, InternalPrize), (1, LixiDeposit),
        ], Record());
        game.WaitUntil(() => balances.Count >= 4);
        // The guest starts with 10 premium: 10 + 2 = 12, then + 5 = 17, then - 7 = 10.
        Assert.Equal([(12, 1), (12, 101), (17, 1), (10, 1)], balances);
    }

    [Fact]
    public void Pending_withdrawals_outlast_the_limit_of_the_record_and_are_completed_once()
    {
        long[] ids = [];
        Use((purse, player) =>
        {
            purse.Give(player, new() { Lixi = 500 });
            ids = [purse.Withdraw(player, new() { Premium = 8 }), purse.Withdraw(player, new() { Lixi = 500 })];
            // 150 further lines push everything older out of the record of 100, except what is
            // pending.
            for (var i = 0; i < 150; i++) purse.Give(player, new() { Premium = 1 });
        });
        Assert.Equal([(-500, LixiPending), (-8, WithdrawalPending)], Record()[100..]);

        // Each id is tried twice: the first round completes both withdrawals, the second finds
        // nothing left to do.
        Use((_, player) => Assert.Equal([true, true, false, false], ids.Concat(ids).Select(id => Purse.CompleteWithdrawal(player, id)).ToList()));
        Assert.Equal([(-500, LixiWithdrawal), (-8, WithdrawalDone)], Record()[100..]);
    }

    void Use(Action<Purse, Player> use) => server.Change(world => use(server.Service<Purse>(), world.Players[0]));

    (double, GameTransactionKind)[] Record() => [.. game.Wait(hub.GetGameTransactions()).Select(line => (line.Sum, line.Kind))];
}
