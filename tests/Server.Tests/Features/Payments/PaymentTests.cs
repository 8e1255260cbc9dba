/*
 * Pays in the practice store with the `pay` command and presents the resulting token through a
 * hub, as a client does after a purchase. The test object is itself registered as `IGemsBought`,
 * so the server reports credited gems to it and `bought` shows how often that happened. Balances
 * are read from the world afterwards, starting from the 10 gems of a new guest.
 */
using Microsoft.Extensions.DependencyInjection;
using Server;
using static RPC.VerificationResult;

namespace Tests;

/// <summary>What the practice store sells and how the server pays for it.</summary>
public sealed class PaymentTests : IDisposable, IGemsBought
{
    const string Gems = "thornwick.gems.1", Acorns = "thornwick.acorns.1";

    readonly TestServer server;
    readonly GameClient game;
    readonly List<double> bought = [];

    public PaymentTests()
    {
        server = new(services => services.AddSingleton<IGemsBought>(this));
        game = new(server.Address);
        game.RegisterGuest(game.Hub);
    }

    void IGemsBought.Bought(Player player, double gems) => bought.Add(gems);

    [Fact]
    public void A_payment_is_credited_once_to_its_buyer_whoever_presents_it()
    {
        // The buyer never presents the token; two other guests do, with a restart after each, so
        // the record of what was credited has to survive on disk.
        var token = Pay(Gems);
        for (var times = 0; times < 2; times++)
        {
            var other = game.ConnectAnother();
            game.RegisterGuest(other);
            Assert.Equal(Success, Verify(other, Gems, token));
            server.Restart();
        }
        // The buyer, first in the list, has 10 + 20 gems, and the two who presented the token keep
        // their 10.
        server.Change(world => Assert.Equal([30, 10, 10], world.Players.Select(player => player.Data.Balance.Premium)));
        Assert.Equal([20], bought);
    }

    [Fact]
    public void Acorns_are_no_gems()
    {
        Assert.Equal(Success, game.Wait(game.Hub.VerifyLixiReceipt("", "", Acorns, Pay(Acorns))));
        // Acorns go to their own balance, and the gem listeners are not told of them.
        server.Change(world => Assert.Equal((10, 100), (world.Players[0].Data.Balance.Premium, world.Players[0].Data.Balance.Lixi)));
        Assert.Empty(bought);
    }

    [Fact]
    public void What_was_not_paid_for_is_not_credited()
    {
        var token = Pay(Gems);
        // The token is genuine but was paid for another product; the next two are empty and one
        // character short.
        Assert.Equal(Failed, Verify(game.Hub, "thornwick.gems.5", token));
        Assert.Equal(Failed, Verify(game.Hub, Gems, ""));
        Assert.Equal(Failed, Verify(game.Hub, Gems, token[..^1]));
        Assert.Contains("does not sell", server.Do("pay me everything"));
        server.Change(world => Assert.Equal(10, world.Players[0].Data.Balance.Premium));

        // This client has not registered, so the call ends in an exception instead of a `Failed`
        // result; the task is therefore watched and its exception read.
        var stranger = game.ConnectAnother();
        var refused = stranger.VerifyReceipt("", "", Gems, token);
        game.WaitUntil(() => refused.IsCompleted);
        Assert.NotNull(refused.Exception);
    }

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    VerificationResult Verify(ILocalHub hub, string productId, string token) => game.Wait(hub.VerifyReceipt("", "", productId, token));

    /// <summary>
    /// Account 1001 is the guest registered in the constructor, `Players[0]`. The token is the
    /// second word of the command's reply.
    /// </summary>
    string Pay(string productId) => server.Do($"pay 1001 {productId}").Split(' ')[1];
}
