/*
 * Drives the item rules through a client connection (hub) and compares the server's answers with
 * the pushes it sends. The constructor registers a guest and then turns each push of interest into
 * a short text in heard. Tests set the account up with Own, wait for calls with game.Wait, and use
 * Taken to read and empty the record, so that each comparison covers only what came since the last
 * one. Time, commands and stored state go through server. xUnit builds a new instance for each
 * test, so heard and cauldron are not carried over.
 */
namespace Tests;

/// <summary>Upgrading, extending, buying and selling items.</summary>
public sealed class ItemTests : ServerTest
{
    readonly List<string> heard = [];
    readonly long cauldron;

    /// <summary>
    /// The authorization handler is attached before RegisterGuest, since the login delivers the
    /// account from which the cauldron's id is read. The handlers that fill heard follow
    /// afterwards, so pushes handled during registration stay out of the record.
    /// </summary>
    public ItemTests()
    {
        AccountData account = null!;
        hub.EvtOnAuthorizationSuccess += data => account = data;
        game.RegisterGuest(hub);
        cauldron = account.LoungeItems.Find(item => item.Class == 1)!.Id;

        hub.EvtOnMoneyBalanceChanged += balance => heard.Add($"coins {balance.Ingame}");
        hub.EvtOnExperienceAmountChanged += (total, _) => heard.Add($"experience {total}");
        hub.EvtOnPowerChanged += (_, _, full) => heard.Add($"power {full:0.#}");
        hub.EvtOnItemPowerChanged += (_, power) => heard.Add($"item power {power.Full.Value:0.#}");
        hub.EvtOnItemLevelChanged += (_, level, enchantments) => heard.Add($"level {level}, magic up to {enchantments}");
        hub.EvtOnItemEnchanted += (_, count) => heard.Add($"magic {count}");
        hub.EvtOnItemViewLevelChanged += (_, look, looks) => heard.Add($"look {look} of {looks}");
        hub.EvtOnExtensionAddedToItem += (_, extension) => heard.Add($"extension {extension.Class}");
        hub.EvtOnItemRemovedFromStoreroom += _ => heard.Add("gone");
        hub.EvtOnPotionRemovedFromStorage += _ => heard.Add("potion gone");
    }

    [Fact]
    public void Each_upgrade_costs_the_quoted_fee_and_brings_the_quoted_power()
    {
        // LoungeItems[0] is the cauldron. Its MaxLevel is set to 5 so that the loop further down
        // can climb from level 2 to 5 and then meet the limit.
        Own(coins: 1000, data => data.LoungeItems[0].MaxLevel = 5);
        var fee = game.Wait(hub.GetItemUpgradeFee(cauldron));
        Assert.Equal((10, 11.5), (fee.Fee.Ingame, fee.NextLevelPower.Full.Value));
        game.Wait(hub.UpgradeItemLevel(cauldron));
        // The quoted fee of 10 leaves 1000 - 10 = 990 coins, and the quoted power of 11.5 comes
        // back as the item's new power. The order of the four pushes is part of the expectation.
        Assert.Equal(["coins 990", "item power 11.5", "level 2, magic up to 2", "power 22.5"], Taken());

        fee = game.Wait(hub.GetItemEnchantmentFee(cauldron));
        game.Wait(hub.EnchantItem(cauldron));
        Assert.Equal([$"coins {990 - fee.Fee.Ingame}", $"item power {fee.NextLevelPower.Full.Value:0.#}", "magic 1", "power 23.5"], Taken());
        // Level 2 allows magic up to 2. This is the second enchantment, so the next one must be
        // refused until the level rises.
        game.Wait(hub.EnchantItem(cauldron));
        Refuses(ServerError.P_ItemEnchantedAtMaxLK, hub.EnchantItem(cauldron));

        for (var level = 3; level <= 5; level++) game.Wait(hub.UpgradeItemLevel(cauldron));
        Assert.Equal("look 2 of 2", Taken()[^1]); // the last view level is reached
        Refuses(ServerError.P_ItemLevelAtMaxLK, hub.UpgradeItemLevel(cauldron));
        Assert.NotNull(game.Wait(hub.GetItemUpgradeFee(cauldron)).NextLevelPower); // the item window asks even at the maximum level

        game.Wait(hub.SetItemViewLevel(cauldron, 1));
        Assert.Equal(["look 1 of 2"], Taken());
        // With two looks the valid view levels are 1 and 2, so 3 and 0 test both sides of the
        // range.
        Refuses(ServerError.P_NoItemLK, hub.SetItemViewLevel(cauldron, 3));
        Refuses(ServerError.P_NoItemLK, hub.SetItemViewLevel(cauldron, 0));
    }

    [Fact]
    public void Every_item_but_a_keepsake_has_a_slot_for_each_class_of_extension()
    {
        Own(coins: 1000);
        var offers = game.Wait(hub.GetPurchaseableExtensions(cauldron));
        // Distinct keeps the order of first appearance, so this also demands that the classes
        // first appear as 1, 2, 3. The first offer is therefore of class 1.
        Assert.Equal([1, 2, 3], offers.Select(offer => (int)offer.Class).Distinct());
        var ribbon = offers[0];
        game.Wait(hub.PurchaseExtension(ribbon.Id, cauldron));
        // Only the first two pushes are compared; whatever follows them, such as a change of
        // power, is left open.
        Assert.Equal([$"coins {1000 - ribbon.Price.Ingame}", "extension 1"], Taken()[..2]);
        server.Change(world => Assert.InRange(world.Players[0].Data.LoungeItems[0].Extensions.Single().PowerDelta.Value, 3, 5));

        // A filled slot doesn't shorten the list of offers. The purchase itself is what refuses a
        // second extension of the same class, here offers[1].
        Assert.Equal(offers.Length, game.Wait(hub.GetPurchaseableExtensions(cauldron)).Length);
        Refuses(ServerError.P_ExtensionAlreadyPresentLK, hub.PurchaseExtension(offers[1].Id, cauldron));
        Refuses(ServerError.P_InvalidStoreExtensionLK, hub.PurchaseExtension(long.MaxValue, cauldron));

        var snail = 0L;
        server.Change(world => snail = world.Players[0].Data.DecorationItems[0].Id);
        // A decoration gets an empty list, not an error, but buying for it directly is still
        // refused.
        Assert.Empty(game.Wait(hub.GetPurchaseableExtensions(snail)));
        Refuses(ServerError.P_IncompatibleExtensionLK, hub.PurchaseExtension(ribbon.Id, snail));
    }

    [Fact]
    public void Whatever_the_shop_sells_it_takes_back_for_less()
    {
        // The storeroom is enlarged to 100 cells because each offer in the shop is bought and
        // kept; a small one would stop the loop.
        Own(coins: 1e6, data => (data.MaxStoreroomStorage, data.Level) = (100, 10));
        var bought = new List<Item>();
        hub.EvtOnItemAddedToStoreroom += bought.Add;
        foreach (var offer in game.Wait(hub.GetPurchaseableItems()))
        {
            game.Wait(hub.PurchaseItem(offer.Id));
            // bought[^1] is the item just purchased, which relies on the storeroom push being
            // handled before the purchase call returns. The gain must be at least 1 coin and at
            // most half the price, so an item bought for 40 may bring 1 to 20.
            Assert.InRange(game.Wait(hub.GetItemSaleGain(bought[^1].Id)).Currency.Ingame, 1, offer.Price.Ingame / 2);
        }
        // Discards the pushes of all the purchases, so that heard[0] and heard[1] below belong to
        // the sale.
        Taken();
        var gain = game.Wait(hub.GetItemSaleGain(bought[0].Id));
        game.Wait(hub.SellItem(bought[0].Id));
        Assert.Equal("gone", heard[0]);
        Assert.StartsWith("coins", heard[1]);
        Refuses(ServerError.P_NoItemLK, hub.SellItem(bought[0].Id));
        Refuses(ServerError.P_NoItemLK, hub.SellItem(cauldron)); // only storeroom items can be sold
        Assert.True(gain.Experience < gain.Currency.Ingame);
    }

    [Fact]
    public void What_was_spent_on_a_thing_raises_its_price()
    {
        Own(coins: 10000, data => data.LoungeItems[1].MaxLevel = 5);
        var wand = 0L;
        server.Change(world => wand = world.Players[0].Data.LoungeItems[1].Id);
        // The elements are evaluated from left to right, so each improvement is requested only
        // after the price before it has been read. The upgrade lifts the price from 6 to 8, the
        // enchantment leaves it at 8, and the extension lifts it to 32.
        double[] prices = [Price(), After(hub.UpgradeItemLevel(wand)), After(hub.EnchantItem(wand)), After(hub.PurchaseExtension(101, wand))];
        Assert.Equal([6, 8, 8, 32], prices);

        double After(Task<bool> improvement)
        {
            Assert.True(game.Wait(improvement));
            return Price();
        }

        // An item has a sale price only while it lies in the storeroom, so the wand is moved there
        // for the question and put back before the next improvement.
        double Price()
        {
            game.Wait(hub.MoveItemToStoreroom(wand));
            var price = game.Wait(hub.GetItemSaleGain(wand)).Currency.Ingame;
            game.Wait(hub.MoveItemToLounge(wand));
            return price;
        }
    }

    [Fact]
    public void The_only_cauldron_is_not_for_sale()
    {
        game.Wait(hub.MoveItemToStoreroom(cauldron));
        // Both calls are started while the array is built. The loop waits for completion only,
        // because the failure is then read from the task: a call that succeeded has no exception,
        // and the null message fails the assertion.
        foreach (var call in (Task[])[hub.GetItemSaleGain(cauldron), hub.SellItem(cauldron)])
        {
            game.WaitUntil(() => call.IsCompleted);
            Assert.Contains(Server.Refusal.OnlyCauldron, call.Exception?.InnerException?.Message);
        }
        // Sends the guest another item of class 1, the class by which the constructor finds the
        // cauldron. The sale refused above now goes through.
        server.Do($"send {game.Wait(hub.WhoAmI())} 1 0 2");
        Assert.True(game.Wait(hub.SellItem(cauldron)));
    }

    [Fact]
    public void A_sold_cauldron_takes_its_potion_along()
    {
        Own(coins: 0, data => data.Potions = [new() { Id = 5, Level = 1, Power = new(7, new()) }]);
        game.Wait(hub.ApplyPotionToCauldron(5));
        game.Wait(hub.MoveItemToStoreroom(cauldron));
        server.Do($"send {game.Wait(hub.WhoAmI())} 1 0 2"); // the only cauldron could not be sold
        // Drops the pushes from applying the potion and moving the cauldron, so that the first two
        // entries below come from the sale.
        Taken();
        game.Wait(hub.SellItem(cauldron));
        Assert.Equal(["gone", "potion gone"], Taken()[..2]);
        // An applied potion stays in the account's list of potions while it works, so the sale has
        // to remove it there as well.
        server.Change(world => Assert.Empty(world.Players[0].Data.Potions));
    }

    [Fact]
    public void Extra_cells_become_dearer_until_there_are_no_more()
    {
        Own(coins: 1e9);
        var (cells, prices) = (new List<ushort>(), new List<double>());
        hub.EvtOnModifierStorageChanged += cells.Add;
        for (var i = 0; i < 12; i++)
        {
            prices.Add(game.Wait(hub.GetExtraModifierCellPrice()).Ingame);
            game.Wait(hub.PurchaseExtraModifierCell());
        }
        // Twelve purchases end at 15 cells, so the guest began with 3.
        // Modifiers_are_sold_while_there_is_room_for_them relies on the same 3.
        Assert.Equal((60.0, 15), (prices[0], (int)cells[^1]));
        // Equal only if the prices are already sorted and without duplicates, that is, if each is
        // higher than the one before.
        Assert.Equal(prices.Order().Distinct(), prices);
        Refuses(ServerError.P_ErrorPurchasingModifierCellLK, hub.GetExtraModifierCellPrice());
        Refuses(ServerError.P_ErrorPurchasingModifierCellLK, hub.PurchaseExtraModifierCell());

        game.Wait(hub.PurchaseExtraStoreroomCell());
        game.Wait(hub.PurchaseExtraPotionCell());
        server.Change(world => Assert.Equal((11, 5), (world.Players[0].Data.MaxStoreroomStorage, world.Players[0].Data.MaxPotionStorage)));
    }

    [Fact]
    public void Modifiers_are_sold_while_there_is_room_for_them()
    {
        Own(coins: 1000);
        var offer = game.Wait(hub.GetPurchaseableModifiers()).First(offer => offer.Kind == 2);
        var bought = new List<ItemModifier>();
        hub.EvtOnModifierAddedToStorage += bought.Add;
        for (var i = 0; i < 3; i++) game.Wait(hub.PurchaseModifier(offer.Id));
        // The same offer bought three times must give three modifiers with ids of their own, or
        // they could not be told apart when applied.
        Assert.Equal(3, bought.DistinctBy(modifier => modifier.Id).Count());
        Assert.Equal((offer.Kind, offer.PowerDelta.Value), (bought[0].Kind, bought[0].PowerDelta.Value));
        Refuses(ServerError.P_ErrorPurchasingModifierNoRoomLK, hub.PurchaseModifier(offer.Id));
        // The storage is still full here, so the error also shows that an unknown offer is
        // reported ahead of the missing room.
        Refuses(ServerError.P_InvalidStoreModifierLK, hub.PurchaseModifier(99));
    }

    [Fact]
    public void What_somebody_sends_waits_for_room_in_the_storeroom()
    {
        // With no cells at all, the sent item can only wait. The pushes tell the two stages apart:
        // added to virtual on arrival, added to the storeroom once a cell exists.
        Own(coins: 0, data => data.MaxStoreroomStorage = 0);
        var (received, stored) = (new List<long>(), new List<long>());
        hub.EvtOnItemAddedToVirtual += item => received.Add(item.Id);
        hub.EvtOnItemAddedToStoreroom += item => stored.Add(item.Id);
        server.Do($"send {game.Wait(hub.WhoAmI())} 10 0 2");
        server.LetPass(1);
        game.WaitUntil(() => received.Count == 1);
        Assert.Empty(stored);
        server.Change(world => world.Players[0].Data.MaxStoreroomStorage = 1);
        server.LetPass(1);
        game.WaitUntil(() => stored.Count == 1);
        // Equal ids show that the waiting item itself moves in, not a new one made in its place.
        Assert.Equal(received, stored);
    }

    [Fact]
    public void An_item_that_waits_can_become_as_good_as_the_others()
    {
        Own(coins: 0, data => data.MaxStoreroomStorage = 0);
        var (id, stored) = (game.Wait(hub.WhoAmI()), new List<Item>());
        hub.EvtOnItemAddedToStoreroom += stored.Add;
        server.Do($"send {id} 10 0 2");
        server.Do($"give {id} 0 0 100"); // the next level adds a storeroom cell
        server.LetPass(1);
        game.WaitUntil(() => stored.Count == 1);
        // The item was sent before the guest rose a level, yet it must arrive with the same
        // MaxLevel as an item already in the lounge.
        server.Change(world => Assert.Equal(world.Players[0].Data.LoungeItems[0].MaxLevel, stored[0].MaxLevel));
    }

    /// <summary>
    /// Replaces the whole balance, so an amount of any other currency is not kept. The optional
    /// action runs afterwards within the same change of the world.
    /// </summary>
    void Own(double coins, Action<AccountData>? more = null) => server.Change(world =>
    {
        world.Players[0].Data.Balance = new() { Ingame = coins };
        more?.Invoke(world.Players[0].Data);
    });

    /// <summary>
    /// Copies the record before clearing it, since clearing would empty the list the caller is
    /// about to compare.
    /// </summary>
    string[] Taken()
    {
        string[] taken = [.. heard];
        heard.Clear();
        return taken;
    }
}
