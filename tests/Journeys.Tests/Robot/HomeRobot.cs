/*
 * Plays the home room through its windows and keeps its own books on the money. Each purchase,
 * sale and reward changes the expected balance by the price or reward shown in the game, and
 * AssertAccountIsConsistent compares the sum, with the FieldRobot's earnings and the level gifts,
 * to the real account. A new action that moves ingame currency must therefore book it too, or the
 * next check fails. The methods start in the home room with windows closed and leave it that way.
 */
namespace Tests;

/// <summary>Plays the home room: shop, items, missions and crafting. Tracks the ingame balance that it expects.</summary>
sealed class HomeRobot(Playtester player, FieldRobot fieldRobot)
{
    const double FirstCoins = 40;
    const byte Cauldron = 1, Wand = 4;

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    /// <summary>Net ingame currency from everything except the field robot's potions and level rewards.</summary>
    double gained = FirstCoins;

    /// <summary>
    /// Evaluated anew at each use, so the loops in DoMissions see the list as the last press left
    /// it; entries without a mission are skipped.
    /// </summary>
    IEnumerable<MissionEntry> Missions => player.The<MissionPanelScrollView>().entityButtonList.Where(entry => entry.trackableItem is not null);

    /// <summary>Asserts that game and server hold the same account and that the balance is the expected one.</summary>
    public void AssertAccountIsConsistent()
    {
        // Gives the game a moment to take in the server's last answer before both sides are
        // compared.
        player.Wait(0.2);
        var truth = "";
        player.Change(world => truth = Inventory(world.Players[0].Data));
        Assert.Equal(truth, Inventory(Account));

        // Each level from 2 on brings 50 times its square: at level 3 that is 200 + 450 = 650, and
        // at level 1 the range is empty and the sum 0.
        var gifts = Enumerable.Range(2, (int)Account.Level - 1).Sum(level => 50 * level * level);
        Assert.Equal(gained + fieldRobot.Earned + gifts, Account.Balance.Ingame, 6);
    }

    /// <summary>Adds money given through the developer console to the expected balance.</summary>
    public void Receive(double coins) => gained += coins;

    /// <summary>Claims all finished missions and accepts all offered ones.</summary>
    public void DoMissions()
    {
        player.Press<MissionButton>();
        while (Missions.FirstOrDefault(entry => entry.rewardButton.Owner.IsShown) is { } done)
        {
            // Booked before the press, because the entry may show another mission afterwards.
            gained += done.trackableItem!.Reward.Ingame;
            player.Press(done.rewardButton.Owner);
        }
        while (Missions.FirstOrDefault(entry => entry.acceptButton.Owner.IsShown) is { } offered) player.Press(offered.acceptButton.Owner);
        player.Press<CloseMissionWindowButton>();
    }

    /// <summary>Buys the most expensive affordable item that improves the room, and places it. False if there is none.</summary>
    public bool Furnish()
    {
        player.Press<ShopWindowButton>();
        // Offers without an ingame price are left out, as they would cost something that the
        // expected balance does not track.
        var wanted = Offers.Where(offer => offer.Price.Ingame is > 0 && offer.Price.Ingame <= Account.Balance.Ingame && IsBetter(offer))
            .MaxBy(offer => offer.Price.Ingame);
        if (wanted is not null)
        {
            Order(wanted);
            // The storeroom holds an Item and the shop a StoreItem, so class and kind have to link
            // the two; the price is booked only once the thing has arrived.
            player.WaitUntil(() => Account.StoreroomItems.Exists(item => item.Class == wanted.Class && item.Kind == wanted.Kind));
            gained -= wanted.Price.Ingame;
        }
        player.Press<ShopWindowCloseButton>();
        if (wanted is not null) PutIntoRoom(Account.StoreroomItems.Find(item => item.Class == wanted.Class && item.Kind == wanted.Kind)!);
        return wanted is not null;
    }

    /// <summary>Orders the most expensive offer and expects a refusal for insufficient funds.</summary>
    public void TryToBuyTooExpensiveItem()
    {
        player.Press<ShopWindowButton>();
        // The dearest offer must cost more than the balance. Nothing is booked, since the refusal
        // leaves the money as it was.
        Order(Offers.MaxBy(offer => offer.Price.Ingame)!);
        player.WaitUntil(() => player.Sees($"{Terms.ServerError.InsufficientFunds}\n{Terms.UI.ServerError_GrowBalance}"));
        player.Press(Terms.UI.GeneralDialogs_No);
        player.Press<ShopWindowCloseButton>();
    }

    /// <summary>
    /// The item must lie in the storeroom. Its id tells it from others of the same kind, and its
    /// disappearance from the storeroom shows that the server has accepted the place.
    /// </summary>
    public void PutIntoRoom(Item placed)
    {
        player.Press<StoreroomWindowButton>();
        var stored = player.The<StoreroomItemsPanelScrollView>().entityButtonList.First(cell => cell.trackableItem?.Id == placed.Id);
        player.Drag(stored.Owner, new(30, -30));
        player.WaitUntil(() => !Account.StoreroomItems.Exists(item => item.Id == placed.Id));
        player.Wait(0.5);
    }

    /// <summary>Upgrades and enchants the item as far as level and balance allow.</summary>
    public void Improve(byte itemClass)
    {
        // The item must already stand in the room; InRoom returns null otherwise.
        player.Press(InRoom(itemClass)!);
        PayFor<ItemLevelUpgradeActivator>();
        player.Press(Terms.Screens.ItemManipulationWindow_EnchantmentTab);
        PayFor<ItemEnchantmentButtonActivator>();
        player.Press<ItemManipulationWindowCloseButton>();
    }

    /// <summary>Presses the upgrade button while it is shown and affordable.</summary>
    void PayFor<TStep>() where TStep : Component
    {
        var button = player.The<TStep>().Owner;
        // The price is read again in each round, because a step can change it, and only while the
        // button is shown. The loop ends when the button disappears or the balance is too low.
        while (button.IsShown && PriceOn(button) is var fee && fee <= Account.Balance.Ingame)
        {
            player.Press(button);
            gained -= fee;
            AssertAccountIsConsistent();
        }
    }

    /// <summary>Buys the cheapest modifier and applies it to the item.</summary>
    public void BuyExtension(byte itemClass)
    {
        player.Press(InRoom(itemClass)!);
        player.Press(Terms.Screens.ItemManipulationWindow_ExtensionsTab);
        player.PressOnce(player.The<ItemExtensionsScrollView>().entityButtonList[0].Owner);
        // The price is that of the first extension on offer, read before the purchase while the
        // list still shows it.
        gained -= player.The<ShopExtensionsScrollView>().EntityList[0].Price.Ingame;
        player.Press<BuyExtensionButtonActivator>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees(Terms.Screens.ItemManipulationWindow_ExtensionDescriptionTitle));
        player.Press<ItemManipulationWindowCloseButton>();
        AssertAccountIsConsistent();
    }

    /// <summary>Buys the cheapest modifier and applies it to the item.</summary>
    public void ApplyModifier(byte itemClass)
    {
        player.Press<ShopWindowButton>();
        player.Press(player.The<ShopWindow>().Owner.Find(Terms.Screens.ShopWindow_ModifiersTab.Name)!);
        gained -= player.The<ShopModifierPanelScrollView>().EntityList[0].Price.Ingame; // the first one is chosen already
        player.Press<ShopModifierPurchaseButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        // Any modifier ends this wait, so the account must hold none before the purchase.
        player.WaitUntil(() => Account.Modifiers.Count > 0);
        player.Press<ShopWindowCloseButton>();
        AssertAccountIsConsistent();

        // The same button opens the panel here and closes it again at the end.
        player.PressOnce(player.The<ModifiersButton>().Owner);
        player.DragTo(InRoom(itemClass)!, player.The<ModifierPanelScrollView>().entityButtonList[0].Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees(Terms.UI.GeneralDialogs_Ok));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.PressOnce(player.The<ModifiersButton>().Owner);
        AssertAccountIsConsistent();
    }

    /// <summary>Drops a potion on the wand, which rejects it, then on the cauldron, and sells the next stored potion.</summary>
    public void ApplyPotion()
    {
        player.PressOnce(player.The<PotionsButton>().Owner);
        // The list is read again at each use of shelf[0]: first it is the potion to apply, and
        // after that the next one, which is sold. At least two potions must be stored.
        var shelf = player.The<PotionPanelScrollView>().entityButtonList;
        var stored = Account.Potions.Count;
        player.DragTo(InRoom(Wand)!, shelf[0].Owner);
        // The wand's refusal shows in the missing question; the potion stays on the shelf for the
        // cauldron.
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Yes));
        player.DragTo(InRoom(Cauldron)!, shelf[0].Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees(Terms.UI.GeneralDialogs_Ok));
        player.Press(Terms.UI.GeneralDialogs_Ok);

        gained += shelf[0].trackableItem!.Price.Ingame;
        player.Press(shelf[0].Owner);
        player.Press<SellStoredPotionButton>();
        // Only the sale lowers the count, as an applied potion stays in the account with its mark:
        // of 5 potions, 4 are left.
        Assert.Equal(stored - 1, Account.Potions.Count);
        player.PressOnce(player.The<PotionsButton>().Owner);
        AssertAccountIsConsistent();
    }

    /// <summary>The scene object of the room's item of this class.</summary>
    public SceneObject? InRoom(byte itemClass) =>
        player.The<AccountPresenter>().Owner.All<WorldItemEntityInstance>()
            .Find(item => item.GetPresenterElement<Item>()?.Class == itemClass)?.Owner;

    /// <summary>Crafts the last receipt for this item class and expects the given message.</summary>
    public void Craft(byte itemClass, Term answer)
    {
        player.Press<OpenCraftButton>();
        var recipe = player.The<ItemReceiptScrollView>().entityButtonList.Last(entry => entry.trackableItem.Result.Class == itemClass);
        // An entry that is selected already needs no press.
        if (!recipe.SelectedStatus) player.PressInList(recipe.Owner);
        player.Press<CraftButton>();
        // The question does not come with each attempt, so it is answered only if it is there. The
        // expected message may tell of success or failure, as the caller decides.
        if (player.Sees(Terms.UI.GeneralDialogs_Yes)) player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees(answer));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Press<CloseCraftButton>();
    }

    /// <summary>
    /// The shop window must be open. Its list fills with a delay, and reading it too early would
    /// give no offers.
    /// </summary>
    IReadOnlyList<StoreItem> Offers
    {
        get
        {
            var shop = player.The<ShopItemPanelScrollView>();
            player.WaitUntil(() => shop.entityButtonList.Count > 0);
            return shop.EntityList;
        }
    }

    /// <summary>
    /// Returns right after the confirmation, without waiting for the server; callers wait for what
    /// they expect, the delivered item or the refusal.
    /// </summary>
    void Order(StoreItem wanted)
    {
        player.PressInList(player.The<ShopItemPanelScrollView>().entityButtonList.First(entry => entry.trackableItem == wanted).Owner);
        player.Press<ShopItemPurchaseButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
    }

    /// <summary>
    /// An offer is better if nothing of its class in the room has a higher type or an equal or
    /// higher kind. Against an owned type 1, kind 3, an offer of type 1, kind 4 passes, while type
    /// 2, kind 3 does not. A class missing from the room makes any offer of it better.
    /// </summary>
    static bool IsBetter(StoreItem offer) =>
        !Account.LoungeItems.Concat(Account.DecorationItems)
            .Any(item => item.Class == offer.Class && (item.Type > offer.Type || item.Kind >= offer.Kind));

    /// <summary>
    /// The price is the last text on the button. Only its digits are kept, so a separator does no
    /// harm: "1,250" gives 1250. Without a digit, Parse throws.
    /// </summary>
    static double PriceOn(SceneObject button) => double.Parse(string.Concat($"{button.All<Text>()[^1].Content}".Where(char.IsDigit)), null);

    /// <summary>
    /// Turns an account into text, so that a failed comparison shows where game and server differ.
    /// Items, potions and modifiers are sorted, because the two sides may hold them in different
    /// order, and power is rounded to three decimals.
    /// </summary>
    static string Inventory(AccountData data) => string.Join('\n',
        $"{data.Balance} level {data.Level}, {data.Experience} of {data.NextLevelExperience}, power {data.FullPower:0.###}",
        $"places {data.MaxStoreroomStorage} {data.MaxPotionStorage} {data.MaxModifierStorage}",
        $"room {Describe(data.LoungeItems)}, up to {string.Join(' ', data.LoungeItems.Select(item => item.MaxLevel))}",
        $"floor {Describe(data.DecorationItems)}",
        $"storeroom {Describe(data.StoreroomItems)}",
        $"potions {string.Join(' ', data.Potions.Select(potion => $"{potion.Id}:{potion.Level}:{potion.AppliedToCauldron}").Order())}",
        $"modifiers {string.Join(' ', data.Modifiers.Select(modifier => modifier.Id).Order())}");

    /// <summary>
    /// Extensions, potions and modifiers on an item are compared by number only, not by which ones
    /// they are.
    /// </summary>
    static string Describe(List<Item> items) => string.Join(", ", items.OrderBy(item => item.Id).Select(item =>
        $"{item.Id}: {item.Class}.{item.Type}.{item.Kind} level {item.Level} magic {item.EnchantementLevel} look {item.ViewLevel} "
        + $"power {item.Power.Full.Value:0.###} extensions {item.Extensions.Count} potions {item.Potions.Count} modifiers {item.Modifiers.Count}"));
}
