using Server;

namespace Tests;

/// <summary>The winter season: phases, festive currency and the shop that takes it.</summary>
public sealed class WinterTests : ServerTest
{
    const int Fir = 60;

    readonly List<string> heard = [];
    readonly (string Login, string Key) guest;

    public WinterTests()
    {
        guest = game.RegisterGuest(hub);
        Hear(hub);
    }

    [Fact]
    public void A_season_pays_for_victories_and_turns_what_is_left_into_coins_once()
    {
        Assert.Equal("", game.Wait(hub.GetSeasonedEvent()));
        Go("Announced");
        Assert.Equal("WINTER", game.Wait(hub.GetSeasonedEvent()));
        Assert.Equal(0, Win(gameLevel: 5));

        Go("Active");
        Assert.Contains(18, LetterRows()); // "Season start"
        Assert.Equal([5, 5], [Win(gameLevel: 5), Win(gameLevel: 5)]);
        Assert.Equal(140, Enumerable.Range(0, 20).Sum(_ => Win(gameLevel: 10)));
        server.LetPass(86400);
        Assert.Equal(3, Win(gameLevel: 3));

        Go("Passive");
        Assert.Equal(0, Win(gameLevel: 5));
        server.Change(world => world.Players[0].Data.Balance = new(0, 1000, 153, 0));
        Go("None");
        game.WaitUntil(() => heard.Count == 4);
        Assert.Equal(["Announce 600", "Active 432000", "Passive 86400", "153 moons for 153 coins"], heard);

        var ended = Run();
        Go("Announced"); // the next season has begun before the player has read how the last one ended
        for (var logins = 0; logins < 2; logins++)
        {
            server.Restart();
            heard.Clear();
            var back = game.ConnectAnother();
            Hear(back);
            game.Wait(back.AuthorizeKey(guest.Login, "device", guest.Key));
            Assert.Equal(logins == 0 ? ["153 moons for 153 coins", "Announce 600"] : ["Announce 600"], heard);
            Assert.Equal(logins == 0, game.Wait(back.AcceptSeasonEventFinish(ended)));
        }
        server.Change(world => Assert.Equal((1153, 0), (world.Players[0].Data.Balance.Ingame, world.Players[0].Data.Balance.Festive)));
    }

    [Fact]
    public void The_ice_shop_and_its_exchange_are_open_while_moons_are_worth_something()
    {
        server.Do("give me 0 100 0");
        server.Do($"festive me {Fir} 0");
        var fir = game.Wait(hub.GetSeasonedPurchasableItems()).Single(offer => offer.Price.Festive == Fir);
        var moons = game.Wait(hub.GetSeasonedExchangeOfferProducts())[0];
        foreach (var closed in new[] { "Announced", "None" })
        {
            Go(closed);
            server.Do($"festive me {Fir} 0");
            Refuses(ServerError.P_InvalidStoreItemLK, hub.PurchaseItem(fir.Id));
            Refuses(ServerError.P_UnknownExchangeOfferLK, hub.ExchangePremiumToFestive(moons.Id));
        }

        Go("Passive");
        server.Change(world => world.Players[0].Data.Balance = new(moons.Premium, 0, Fir - moons.Festive, 0));
        Refuses(ServerError.P_InsufficientFundsLK, hub.PurchaseItem(fir.Id));
        Refuses(ServerError.P_UnknownExchangeOfferLK, hub.ExchangePremiumToFestive(1)); // coins for gems
        Assert.True(game.Wait(hub.ExchangePremiumToFestive(moons.Id)));
        Refuses(ServerError.P_InsufficientFundsLK, hub.ExchangePremiumToFestive(moons.Id));
        Assert.True(game.Wait(hub.PurchaseItem(fir.Id)));
        server.Change(world =>
        {
            Assert.True(world.Players[0].Data.Balance.IsEmpty());
            Assert.Equal(ItemType.Seasoned, Assert.Single(world.Players[0].Data.StoreroomItems).Type);
        });
    }

    void Go(string phase) => server.Do($"phase me WINTER {phase}");

    long Run()
    {
        var run = 0L;
        server.Change(world => run = world.Players[0].Calendar.Events["WINTER"].Id);
        return run;
    }

    long[] LetterRows()
    {
        long[] rows = [];
        server.Change(world => rows = [.. world.Players[0].Mailbox.Letters.Select(letter => letter.Row)]);
        return rows;
    }

    /// <summary>Returns the festive currency that the victory brings.</summary>
    double Win(byte gameLevel)
    {
        var festive = 0.0;
        server.Change(world =>
        {
            var victory = new Victory(world.Players[0], new() { GameLevel = gameLevel });
            var promised = server.Service<VictoryPrizes>().Promise(victory).SeasonedReward.Festive;
            festive = server.Service<VictoryPrizes>().Pay(victory, _ => { }).SeasonedReward.Festive;
            Assert.Equal(promised, festive);
        });
        return festive;
    }

    void Hear(ILocalHub player)
    {
        player.EvtOnSeasonedEventPhase += (code, phase, seconds) =>
        {
            if (code == "WINTER") heard.Add($"{phase} {seconds}");
        };
        player.EvtOnSeasonedEventFinished += (_, _, festive, gains) => heard.Add($"{festive.Festive} moons for {gains[0].Ingame} coins");
    }
}
