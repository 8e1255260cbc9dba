/*
 * Tests the gathering games, where a claim names a material type, a place and the zone that was
 * hit, and uses up an attempt at that place. The constructor lifts a guest to level 4 with 1000
 * coins and then records the server's events. Attempts are written as two numbers: those left, and
 * how many more may still be added by purchase or video. Most tests work on the first metal place,
 * whose attempts two helpers use up and read.
 */
namespace Tests;

/// <summary>Attempts at the gathering games, and the materials they pay.</summary>
public sealed class GatheringTests : ServerTest
{
    const byte Wood = 1, Metal = 2, Cotton = 3;

    readonly List<string> heard = [];
    readonly long me;

    public GatheringTests()
    {
        game.RegisterGuest(hub);
        me = game.Wait(hub.WhoAmI());
        server.Do($"level {me} 4");
        server.Change(world => world.Players[0].Data.Balance.Ingame = 1000);
        // A round trip before the listeners are attached, so that events of the preparation are
        // not recorded.
        game.Wait(hub.WhoAmI());
        hub.EvtOnMaterialsChanged += materials => heard.Add(string.Join(' ', materials.Select(material => $"{material.Kind}:{material.Amount}")));
        hub.EvtOnCraftAttemptsChanged += attempts => heard.Add($"tries {string.Join(' ', attempts.Select(Write))}");
        hub.EvtOnMoneyBalanceChanged += balance => heard.Add($"{balance.Ingame} coins");
    }

    [Fact]
    public void A_hit_pays_by_its_zone_and_place_and_takes_an_attempt()
    {
        // Starts from no materials, so the amounts below are just what the hits paid.
        server.Change(world => world.Players[0].Materials.Clear());
        Assert.True(game.Wait(hub.ClaimMaterialReward(Metal, 1, 6)));
        Assert.True(game.Wait(hub.ClaimMaterialReward(Metal, 4, 6)));
        Assert.True(game.Wait(hub.ClaimMaterialReward(Wood, 2, 2)));
        // Zone 6 pays 1 at place 1 but 2 at place 4, where the total goes from 1 to 3. Each hit
        // lowers only the entry of its own place, at index place - 1.
        Assert.Equal(["3:1", "tries 2+5 3+5 3+5 3+5", "3:3", "tries 2+5 3+5 3+5 2+5", "3:3 4:3", "tries 2+5 2+5 3+5 2+5"], heard);
    }

    [Fact]
    public void Free_attempts_come_back_an_hour_after_the_last_one_whatever_was_bought_and_also_while_the_server_is_off()
    {
        Use(3);
        server.LetPass(3000);
        Assert.Equal(25, game.Wait(hub.GetAttemptPrice(Metal, 1)).Ingame);
        game.Wait(hub.PurchaseAttempt(Metal, 1));
        Assert.Equal("rewarded", server.Do($"watched GetCraftAttempt userid={me} locationid=1"));
        // The purchase and the video both count as added attempts, so the price has risen from 25
        // although only one was bought.
        Assert.Equal(56, game.Wait(hub.GetAttemptPrice(Metal, 1)).Ingame);
        Use(1); // an extra one
        Assert.Equal("1+3", Tries);
        // 3590 seconds after the last free attempt; using an extra one at 3000 did not restart the
        // hour.
        server.LetPass(590);
        Assert.Equal("1+3", Tries);
        server.LetPass(20);
        // At 3610 seconds the three free attempts join the extra one that is left, and all five
        // additions are open again.
        Assert.Equal("4+5", Tries);
        Assert.Equal(25, game.Wait(hub.GetAttemptPrice(Metal, 1)).Ingame);
        game.WaitUntil(() => heard[^1] == "tries 4+5 3+5 3+5 3+5");

        // Uses the extra attempt too, so the 3 expected after the restart are the free ones alone.
        Use(4);
        server.Restart(() => server.LetPass(3700));
        server.LetPass(1);
        Assert.Equal("3+5", Tries);
    }

    [Fact]
    public void What_cannot_be_claimed_or_bought_is_refused_and_such_videos_give_nothing()
    {
        foreach (var (type, level, zone) in new (byte, byte, byte)[] { (Wood, 5, 1), (Metal, 0, 1), (Metal, 99, 1), (Cotton, 1, 1), (0, 1, 1) })
        {
            Refuses(ServerError.P_InaccessibleAttackLK, hub.ClaimMaterialReward(type, level, zone));
            Refuses(ServerError.P_NoPriceForAttemptLK, hub.GetAttemptPrice(type, level));
            Refuses(ServerError.P_NoPriceForAttemptLK, hub.PurchaseAttempt(type, level));
        }
        foreach (var zone in new byte[] { 0, 7, 255 }) Refuses(ServerError.P_InvalidMaterialReceiptLK, hub.ClaimMaterialReward(Metal, 1, zone));
        // 257 would become place 1 if it were cut to a byte, so it must be refused before that.
        foreach (var place in new[] { "0", "5", "257" })
            Assert.Contains(nameof(ServerError.P_NoPriceForAttemptLK), server.Do($"watched GetCraftAttempt userid={me} locationid={place}"));

        // All three attempts are still there, which shows that the refused claims above took none.
        Use(3);
        Refuses(ServerError.P_NoMoreAttemptsLK, hub.ClaimMaterialReward(Metal, 1, 1));
        for (var i = 0; i < 5; i++) game.Wait(hub.PurchaseAttempt(Metal, 1));
        Refuses(ServerError.P_NoPriceForAttemptLK, hub.PurchaseAttempt(Metal, 1));
        // Videos share the limit of five additions with purchases.
        Assert.Contains(nameof(ServerError.P_NoPriceForAttemptLK), server.Do($"watched GetCraftAttempt userid={me} locationid=1"));
        // Place 2 has had no additions, so only the missing money can stop this purchase.
        server.Change(world => world.Players[0].Data.Balance.Ingame = 49);
        Refuses(ServerError.P_InsufficientFundsLK, hub.PurchaseAttempt(Wood, 2));
    }

    /// <summary>
    /// Reads the attempts of the first place from the server's world, not from events, so it needs
    /// no waiting.
    /// </summary>
    string Tries
    {
        get
        {
            var tries = "";
            server.Change(world => tries = Write(world.Players[0].Attempts[0].ToProtocol()));
            return tries;
        }
    }

    /// <summary>
    /// Three attempts left with five additions open read "3+5".
    /// </summary>
    static string Write(UserCraftAttempt attempt) => $"{attempt.Attempts}+{attempt.AddedAttemptsLeft}";

    /// <summary>
    /// Claims zone 1 at the first metal place, and needs that many attempts there because an empty
    /// place refuses.
    /// </summary>
    void Use(int attempts)
    {
        for (var i = 0; i < attempts; i++) game.Wait(hub.ClaimMaterialReward(Metal, 1, 1));
    }
}
