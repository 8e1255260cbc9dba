/*
 * Exercises the potion rules through a client's hub: a pot of weeds is planned, brewed,
 * accelerated, kept on the shelf, sold or helped by a video. Listeners attached in the constructor
 * write server events into one list as short phrases, and the tests compare its order. They also
 * keep the latest brewed potion in a field, from which the tests take the id and remaining time
 * for their next call. Time moves only when a test lets it pass, after which the test waits for
 * the event that reports the change.
 */
using Server;

namespace Tests;

/// <summary>Brewing, accelerating, storing and selling potions.</summary>
public sealed class BrewingTests : ServerTest
{
    readonly List<string> heard = [];
    readonly long me;
    /// <summary>
    /// Replaced by each brewed event, so it describes the latest potion only; a test that needs an
    /// earlier one must copy its Id first. ReadyAfter is 0 once the potion is ready.
    /// </summary>
    TemporaryPotion potion = new();

    public BrewingTests()
    {
        hub.EvtOnPotionBrewed += brewed =>
        {
            potion = brewed;
            heard.Add(brewed.ReadyAfter == 0 ? "ready" : "brewing");
        };
        hub.EvtOnPotionRemovedFromGamefield += (_, level) => heard.Add($"gone from {level}");
        hub.EvtOnPotionAddedToStorage += _ => heard.Add("kept");
        hub.EvtOnPotionRemovedFromStorage += _ => heard.Add("taken");
        hub.EvtOnMoneyBalanceChanged += balance => heard.Add($"{balance.Ingame} coins, {balance.Premium} gems");
        hub.EvtOnExperienceAmountChanged += (now, _) => heard.Add($"{now} points");
        hub.EvtOnExtraWeedPadAdded += (level, pads) => heard.Add($"{pads} in {level}");
        game.RegisterGuest(hub);
        me = game.Wait(hub.WhoAmI());
        // The listeners were attached before the registration, so whatever it announced is dropped
        // here and each test starts with an empty list.
        heard.Clear();
    }

    [Theory]
    [InlineData(new[] { 1 }, 1, 4)]
    [InlineData(new[] { 10 }, 4, 4)]
    [InlineData(new[] { 0, 10 }, 6, 4)]
    [InlineData(new[] { 2, 2, 2, 2, 2 }, 8, 20)]
    [InlineData(new[] { 0, 0, 0, 0, 0, 1, 0, 0 }, 7, 4)]
    public void Many_weeds_and_high_ones_make_a_strong_potion_and_many_kinds_a_double_one(int[] weeds, int level, float chance)
    {
        var plan = game.Wait(hub.GetPotionParameters(1, weeds));
        Assert.Equal((level, chance), ((int)plan.Level, plan.DoubleChance));
    }

    /// <summary>The same ten seedlings, merged further and further.</summary>
    [Fact]
    public void Merging_never_lowers_what_a_pot_gives()
    {
        // The entry at index i counts weeds merged i times, each worth 2^i seedlings: [2, 0, 2] is
        // 2 + 2 * 4 = 10, and [0, 1, 0, 1] is 2 + 8 = 10.
        int[][] pots = [[10], [8, 1], [6, 2], [0, 5], [2, 0, 2], [0, 1, 2], [0, 1, 0, 1]];
        // One distinct tuple means that coins, power, experience and time are all equal.
        Assert.Single(pots.Select(weeds => WorthOf(1, weeds)).Distinct());
    }

    [Theory, InlineData(1), InlineData(4), InlineData(10)]
    public void Each_further_weed_and_each_merge_of_all_pay_without_brewing_longer(byte place)
    {
        // Places up to 10 are asked for, while a new player is refused even game level 2.
        server.Change(world => world.Players[0].Data.Level = 10);
        for (var merges = 0; merges < 5; merges++)
        {
            // These zeros stand before the weeds and so set their level: place 4 with 2 merges
            // gives five zeros, which puts the weeds at index 5.
            var level = new int[place + merges - 1];
            var pots = Enumerable.Range(1, 10).Select(weeds => WorthOf(place, [.. level, weeds])).ToList();
            // Equal only if the coins rise strictly from one to ten weeds, because a repeated
            // price would shorten the left side and a drop would reorder it.
            Assert.Equal(pots.DistinctBy(pot => pot.Coins).OrderBy(pot => pot.Coins), pots);
            Assert.Single(pots.Select(pot => pot.Seconds).Distinct());
            // The extra zero moves the same number of weeds one level up, which must pay over 15
            // percent more. The list starts with one weed, hence the index weeds - 1.
            foreach (var weeds in (int[])[1, 3, 10]) Assert.True(WorthOf(place, [.. level, 0, weeds]).Coins > 1.15 * pots[weeds - 1].Coins);
        }
    }

    [Theory]
    [InlineData(new int[0])]
    [InlineData(new[] { 11 })]
    [InlineData(new[] { 9, 9 })]
    [InlineData(new[] { 3, -2 })]
    [InlineData(new[] { 0, 0, 0, 0, 0, 0, 1 })] // six pads cannot hold what it takes to grow this one
    public void Of_weeds_that_no_field_gives_there_is_no_potion(int[] weeds)
    {
        // The plan answers an impossible pot with level 0 instead of an error; only brewing it is
        // refused.
        Assert.Equal(0, game.Wait(hub.GetPotionParameters(1, weeds)).Level);
        Refuses(ServerError.P_InvalidCraftingReceiptLK, hub.BrewPotion(1, weeds));
    }

    [Theory, InlineData(0), InlineData(2)]
    public void A_locked_game_level_brews_nothing(byte gameLevel) => Refuses(ServerError.P_InaccessibleAttackLK, hub.BrewPotion(gameLevel, [1]));

    [Fact]
    public void A_potion_is_sold_once_when_it_is_ready_and_makes_room_for_the_next()
    {
        game.Wait(hub.BrewPotion(1, [10]));
        Refuses(ServerError.P_TooManyPotionsAppliedLK, hub.BrewPotion(1, [1]));
        Refuses(ServerError.P_PotionNotBrewedLK, hub.SellBrewedPotion(potion.Id));
        // ReadyAfter is the rest in seconds as of the brewed event. After the clock has moved, the
        // ready event still has to arrive, so the next line waits for it.
        server.LetPass(potion.ReadyAfter);
        game.WaitUntil(() => potion.ReadyAfter == 0);

        game.Wait(hub.SellBrewedPotion(potion.Id));
        Refuses(ServerError.P_NoPotionLK, hub.SellBrewedPotion(potion.Id));
        // The sale pays 30 coins on top of the 40 a new player has, and the potion leaves the
        // field before the money and the points are announced.
        Assert.Equal(["brewing", "ready", "gone from 1", "70 coins, 10 gems", "31 points"], heard);
        Assert.True(game.Wait(hub.BrewPotion(1, [1])));
    }

    [Fact]
    public void A_kept_potion_needs_a_place_on_the_shelf_and_can_be_sold_later()
    {
        server.Change(world => world.Players[0].Data.MaxPotionStorage = 1);
        BrewOne();
        game.Wait(hub.MovePotionToStorage(potion.Id));
        // The next brew overwrites the field, so the id of the potion on the shelf is saved here.
        var kept = potion.Id;
        BrewOne();
        // The refused potion stays on the field, which is why the same id can be moved once the
        // sale has emptied the shelf.
        Refuses(ServerError.P_NoRoomForPotionLK, hub.MovePotionToStorage(potion.Id));

        game.Wait(hub.SellStoredPotion(kept));
        Refuses(ServerError.P_NoPotionLK, hub.SellStoredPotion(kept));
        game.Wait(hub.MovePotionToStorage(potion.Id));
        Assert.Equal(
        [
            "brewing", "ready", "kept", "gone from 1", "brewing", "ready", "taken", "46 coins, 10 gems", "22 points", "kept", "gone from 1"
        ], heard);
        Assert.Equal(potion.Id, Assert.Single(game.Wait(hub.GetAccountsData([me]))[0].Potions).Id);
    }

    [Fact]
    public void Acceleration_costs_one_premium_for_each_five_minutes_and_nothing_for_the_last_moments()
    {
        server.Change(world => world.Players[0].Data.Level = 10);
        game.Wait(hub.BrewPotion(10, [0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 10]));
        // This range makes the fee below exact: a rest of 601 to 900 seconds is a third begun
        // block of 300.
        Assert.InRange(potion.ReadyAfter, 601, 900);
        Assert.Equal(3, Fee());
        // Leaves 300 seconds, which is still one block and costs 1.
        server.LetPass(potion.ReadyAfter - 300);
        Assert.Equal(1, Fee());

        game.Wait(hub.AcceleratePotionBrewing(potion.Id));
        game.Wait(hub.AcceleratePotionBrewing(potion.Id)); // the second call is not charged
        Assert.Equal(["brewing", "40 coins, 9 gems", "ready"], heard);

        // The finished potion still lies in game level 10, but each game level has its own room,
        // so level 1 can brew.
        game.Wait(hub.BrewPotion(1, [1]));
        Assert.Equal(1, Fee());
        // With 15 seconds left the fee falls from 1 to 0.
        server.LetPass(potion.ReadyAfter - 15);
        Assert.Equal(0, Fee());
        Refuses(ServerError.P_NoBrewingPotionLK, hub.AcceleratePotionBrewing(1));

        double Fee() => game.Wait(hub.GetPotionBrewingAccelerationFee(potion.Id)).Premium;
    }

    [Fact]
    public void A_better_cauldron_is_faster_but_no_magic()
    {
        Assert.Equal([75, 60, 45], new byte[] { 1, 11, 40 }.Select(BrewingTime));

        // Sets the level of the lounge item of class 1 before asking, so each answer belongs to
        // the level just given.
        long BrewingTime(byte cauldronLevel)
        {
            server.Change(world => world.Players[0].Data.LoungeItems.Find(item => item.Class == 1)!.Level = cauldronLevel);
            return game.Wait(hub.GetPotionParameters(1, [10])).BrewingTime;
        }
    }

    [Fact]
    public void A_video_pays_for_one_weed_pad_a_day_in_each_game_level_and_for_some_potions()
    {
        var (allowances, placements) = (new Dictionary<byte, string>(), Array.Empty<AdPlacement>());
        hub.EvtOnAdGetWeedPadAvailable += (level, watched, most) => allowances[level] = $"{watched}/{most}";
        hub.EvtOnAdPlacementsAvailable += all => placements = all;

        // The command stands in for a watched video; locationid is the game level that gets the
        // pad.
        Assert.Equal("rewarded", server.Do($"watched GetWeedPad userid={me} locationid=1"));
        Assert.StartsWith("That was one too many", server.Do($"watched GetWeedPad userid={me} locationid=1"));
        Assert.Contains(nameof(ServerError.P_ErrorPurchasingExtraWeedPadLK), server.Do($"watched GetWeedPad userid={me} locationid=2"));
        Assert.StartsWith("There is no", server.Do("watched GetWeedPad userid=7 locationid=1"));
        Assert.StartsWith("There is no", server.Do($"watched Everything userid={me}"));
        game.WaitUntil(() => allowances.GetValueOrDefault((byte)1) == "1/1");

        for (var i = 0; i < 6; i++)
        {
            game.Wait(hub.BrewPotion(1, [10]));
            // The video finishes the brewing at once, so the potion can be sold in the next step
            // without any time passing.
            Assert.Equal("rewarded", server.Do($"watched AcceleratePotion userid={me} potionid={potion.Id}"));
            game.Wait(hub.SellBrewedPotion(potion.Id));
        }
        Assert.DoesNotContain(AdActionType.AcceleratePotion, placements.Select(placement => placement.Action));

        server.LetPass(24 * 3600);
        // A day later both limits start anew: the pad count is back at 0 and the potion video is
        // offered again.
        game.WaitUntil(() => allowances[1] == "0/1" && placements.Any(placement => placement.Action == AdActionType.AcceleratePotion));
        // The failed videos and the new day must not add a pad, so just one line reports one.
        Assert.Equal("1 in 1", Assert.Single(heard, line => line.Contains(" in ")));
    }

    (double Coins, double Power, ulong Experience, long Seconds) WorthOf(byte place, int[] weeds)
    {
        // The local potion hides the field. Asking for parameters occupies no cauldron, so many
        // pots can be compared in a row.
        var potion = game.Wait(hub.GetPotionParameters(place, weeds));
        return (potion.Price.Ingame, potion.Power.Value, potion.Experience, potion.ReadyAfter);
    }

    /// <summary>
    /// Needs an empty field in game level 1 and returns when the listener has seen the potion
    /// become ready.
    /// </summary>
    void BrewOne()
    {
        game.Wait(hub.BrewPotion(1, [1]));
        server.LetPass(potion.ReadyAfter);
        game.WaitUntil(() => potion.ReadyAfter == 0);
    }
}
