namespace Tests;

/// <summary>Keeps house by hand: shops, furnishes, improves, sends for errands and works at the bench. Knows where every coin went.</summary>
sealed class Householder(Player player, Gardener gardener)
{
    const double FirstCoins = 40;
    const byte Cauldron = 1, Wand = 4;

    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    /// <summary>In coins, for all but potions.</summary>
    double gained = FirstCoins;

    IEnumerable<MissionEntry> Notes => player.The<MissionPanelScrollView>().entityButtonList.Where(note => note.trackableItem is not null);

    /// <summary>The device and the server know the same, and every coin is accounted for.</summary>
    public void CheckBooks()
    {
        player.Wait(0.2);
        var truth = "";
        player.Change(world => truth = Inventory(world.Players[0].Data));
        Assert.Equal(truth, Inventory(Account));

        var gifts = Enumerable.Range(2, (int)Account.Level - 1).Sum(level => 50 * level * level);
        Assert.Equal(gained + gardener.Earned + gifts, Account.Balance.Ingame, 6);
    }

    /// <summary>Money that fell from the sky.</summary>
    public void Receive(double coins) => gained += coins;

    /// <summary>Fetches what is done, and takes on all that is offered.</summary>
    public void RunErrands()
    {
        player.Press<MissionButton>();
        while (Notes.FirstOrDefault(note => note.rewardButton.Owner.IsShown) is { } done)
        {
            gained += done.trackableItem!.Reward.Ingame;
            player.Press(done.rewardButton.Owner);
        }
        while (Notes.FirstOrDefault(note => note.acceptButton.Owner.IsShown) is { } offered) player.Press(offered.acceptButton.Owner);
        player.Press<CloseMissionWindowButton>();
    }

    /// <summary>Buys the best thing that is new here and can be paid, and puts it into the room.</summary>
    public bool Furnish()
    {
        player.Press<ShopWindowButton>();
        var wish = Offers.Where(offer => offer.Price.Ingame is > 0 && offer.Price.Ingame <= Account.Balance.Ingame && IsBetter(offer))
            .MaxBy(offer => offer.Price.Ingame);
        if (wish is not null)
        {
            Order(wish);
            player.WaitUntil(() => Account.StoreroomItems.Exists(item => item.Class == wish.Class && item.Kind == wish.Kind));
            gained -= wish.Price.Ingame;
        }
        player.Press<ShopWindowCloseButton>();
        if (wish is not null) PutIntoRoom(Account.StoreroomItems.Find(item => item.Class == wish.Class && item.Kind == wish.Kind)!);
        return wish is not null;
    }

    /// <summary>Wants the dearest thing of all.</summary>
    public void DreamInShop()
    {
        player.Press<ShopWindowButton>();
        Order(Offers.MaxBy(offer => offer.Price.Ingame)!);
        player.WaitUntil(() => player.Sees($"{Terms.ServerError.InsufficientFunds}\n{Terms.UI.ServerError_GrowBalance}"));
        player.Press(Terms.UI.GeneralDialogs_No);
        player.Press<ShopWindowCloseButton>();
    }

    public void PutIntoRoom(Item thing)
    {
        player.Press<StoreroomWindowButton>();
        var stored = player.The<StoreroomItemsPanelScrollView>().entityButtonList.First(cell => cell.trackableItem?.Id == thing.Id);
        player.Drag(stored.Owner, new(30, -30));
        player.WaitUntil(() => !Account.StoreroomItems.Exists(item => item.Id == thing.Id));
        player.Wait(0.5);
    }

    /// <summary>As far as level and purse allow.</summary>
    public void Improve(byte itemClass)
    {
        player.Press(InRoom(itemClass)!);
        PayFor<ItemLevelUpgradeActivator>();
        player.Press(Terms.Screens.ItemManipulationWindow_EnchantmentTab);
        PayFor<ItemEnchantmentButtonActivator>();
        player.Press<ItemManipulationWindowCloseButton>();
    }

    /// <summary>As often as the window offers it.</summary>
    void PayFor<TStep>() where TStep : Component
    {
        var button = player.The<TStep>().Owner;
        while (button.IsShown && PriceOn(button) is var fee && fee <= Account.Balance.Ingame)
        {
            player.Press(button);
            gained -= fee;
            CheckBooks();
        }
    }

    /// <summary>Hangs the cheapest trimming on a thing.</summary>
    public void Trim(byte itemClass)
    {
        player.Press(InRoom(itemClass)!);
        player.Press(Terms.Screens.ItemManipulationWindow_ExtensionsTab);
        player.PressOnce(player.The<ItemExtensionsScrollView>().entityButtonList[0].Owner);
        gained -= player.The<ShopExtensionsScrollView>().EntityList[0].Price.Ingame;
        player.Press<BuyExtensionButtonActivator>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees(Terms.Screens.ItemManipulationWindow_ExtensionDescriptionTitle));
        player.Press<ItemManipulationWindowCloseButton>();
        CheckBooks();
    }

    /// <summary>Buys the cheapest polish and rubs it on.</summary>
    public void Polish(byte itemClass)
    {
        player.Press<ShopWindowButton>();
        player.Press(player.The<ShopWindow>().Owner.Find(Terms.Screens.ShopWindow_ModifiersTab.Name)!);
        gained -= player.The<ShopModifierPanelScrollView>().EntityList[0].Price.Ingame; // the first one is chosen already
        player.Press<ShopModifierPurchaseButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => Account.Modifiers.Count > 0);
        player.Press<ShopWindowCloseButton>();
        CheckBooks();

        player.PressOnce(player.The<ModifiersButton>().Owner);
        player.DragTo(InRoom(itemClass)!, player.The<ModifierPanelScrollView>().entityButtonList[0].Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees(Terms.UI.RoomModifierDragger_ApplyModifierSuccessMessage));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.PressOnce(player.The<ModifiersButton>().Owner);
        CheckBooks();
    }

    /// <summary>Offers a potion to the wand, which does not drink, then to the cauldron, and sells the next one.</summary>
    public void Drink()
    {
        player.PressOnce(player.The<PotionsButton>().Owner);
        var shelf = player.The<PotionPanelScrollView>().entityButtonList;
        var stored = Account.Potions.Count;
        player.DragTo(InRoom(Wand)!, shelf[0].Owner);
        Assert.False(player.Sees(Terms.UI.GeneralDialogs_Yes));
        player.DragTo(InRoom(Cauldron)!, shelf[0].Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees(Terms.UI.RoomPotionDragger_ApplyPotionSuccessMessage));
        player.Press(Terms.UI.GeneralDialogs_Ok);

        gained += shelf[0].trackableItem!.Price.Ingame;
        player.Press(shelf[0].Owner);
        player.Press<SellStoredPotionButton>();
        Assert.Equal(stored - 1, Account.Potions.Count);
        player.PressOnce(player.The<PotionsButton>().Owner);
        CheckBooks();
    }

    /// <summary>The picture of a thing in the room.</summary>
    public SceneObject? InRoom(byte itemClass) =>
        player.The<AccountPresenter>().Owner.All<WorldItemEntityInstance>()
            .Find(thing => thing.GetPresenterElement<Item>()?.Class == itemClass)?.Owner;

    /// <summary>What is chosen at the workbench, and what the bench says to it.</summary>
    public void Craft(byte itemClass, Term answer)
    {
        player.Press<OpenCraftButton>();
        var recipe = player.The<ItemReceiptScrollView>().entityButtonList.Last(entry => entry.trackableItem.Result.Class == itemClass);
        if (!recipe.SelectedStatus) player.PressInList(recipe.Owner);
        player.Press<CraftButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        player.WaitUntil(() => player.Sees(answer));
        player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Press<CloseCraftButton>();
    }

    IReadOnlyList<StoreItem> Offers
    {
        get
        {
            var shop = player.The<ShopItemPanelScrollView>();
            player.WaitUntil(() => shop.entityButtonList.Count > 0);
            return shop.EntityList;
        }
    }

    void Order(StoreItem wish)
    {
        player.PressInList(player.The<ShopItemPanelScrollView>().entityButtonList.First(entry => entry.trackableItem == wish).Owner);
        player.Press<ShopItemPurchaseButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
    }

    static bool IsBetter(StoreItem offer) =>
        !Account.LoungeItems.Concat(Account.DecorationItems)
            .Any(item => item.Class == offer.Class && (item.Type > offer.Type || item.Kind >= offer.Kind));

    static double PriceOn(SceneObject button) => double.Parse(string.Concat($"{button.All<Text>()[^1].Content}".Where(char.IsDigit)), null);

    static string Inventory(AccountData data) => string.Join('\n',
        $"{data.Balance} level {data.Level}, {data.Experience} of {data.NextLevelExperience}, power {data.FullPower:0.###}",
        $"places {data.MaxStoreroomStorage} {data.MaxPotionStorage} {data.MaxModifierStorage}",
        $"room {Things(data.LoungeItems)}, up to {string.Join(' ', data.LoungeItems.Select(item => item.MaxLevel))}",
        $"floor {Things(data.DecorationItems)}",
        $"chest {Things(data.StoreroomItems)}",
        $"potions {string.Join(' ', data.Potions.Select(potion => $"{potion.Id}:{potion.Level}:{potion.AppliedToCauldron}").Order())}",
        $"polish {string.Join(' ', data.Modifiers.Select(modifier => modifier.Id).Order())}");

    static string Things(List<Item> items) => string.Join(", ", items.OrderBy(item => item.Id).Select(item =>
        $"{item.Id}: {item.Class}.{item.Type}.{item.Kind} level {item.Level} magic {item.EnchantementLevel} look {item.ViewLevel} "
        + $"power {item.Power.Full.Value:0.###} trimmings {item.Extensions.Count} potions {item.Potions.Count} polish {item.Modifiers.Count}"));
}
