namespace Balance;

/// <summary>Spends coins and materials on power: puts better things into the room, sells the old ones, buys and improves.</summary>
sealed class Homemaker(Robot robot) : Skill(robot, "Home")
{
    /// <summary>Gems are kept for this many more than a trimming costs.</summary>
    const double GemReserve = 30;

    /// <summary>The smallest stock of a material of which some is merged into a rarer one.</summary>
    const int Surplus = 24;

    ItemTable Items => Rules<ItemTable>();

    AccountData Data => Player.Data;

    public override bool Try() => PutUp() || Craft() || Merge() || BuyPad() || BuyBest();

    bool PutUp()
    {
        if (Data.StoreroomItems.Find(item => !item.Special) is not { } item) return false;
        Work();
        if (IsBetter(Items.Row(item))) Rules<RoomItems>().MoveItemToLounge(Player, item.Id);
        else Rules<Sales>().SellItem(Player, item.Id);
        return true;
    }

    bool Craft()
    {
        var receipts = Rules<Crafting>().GetReceipts(1).Where(receipt => receipt.AccessLevel <= Data.Level && IsBetter(Items.Row(receipt.Result)));
        if (receipts.FirstOrDefault(receipt => receipt.Ingredients.All(need => Stock(need.Kind) >= need.Amount)) is not { } next) return false;
        Work();
        Robot.Tell($"made {NameOf(next.Result)}");
        return Rules<Crafting>().CraftItem(Player, next.Id, 1);
    }

    bool Merge()
    {
        var merging = Rules<Crafting>().GetMaterialReceipts(1)
            .FirstOrDefault(receipt => receipt.SrcMaterialAmount > receipt.DstMaterialAmount && Stock(receipt.SrcMaterialKind) >= Surplus);
        if (merging is null) return false;
        Work();
        return Rules<Crafting>().CraftMaterial(Player, merging.Id, 1);
    }

    /// <summary>Pads are bought where they are cheapest, and only from plenty.</summary>
    bool BuyPad()
    {
        var pads = Rules<WeedPads>();
        var place = Enumerable.Range(1, (int)Data.Level).Select(place => (byte)place).MinBy(place => pads.GetExtraWeedPadPrice(Player, place).Ingame);
        if (pads.GetExtraWeedPadPrice(Player, place).Ingame > 0.15 * Data.Balance.Ingame) return false;
        if (Data.GatherWeedsPads.ElementAtOrDefault(place - 1) >= 10) return false;
        Work();
        return pads.BuyExtraWeedPad(Player, place);
    }

    /// <summary>Takes the most power for the money, and rather saves than buys something poor.</summary>
    bool BuyBest()
    {
        var bargains = Things().Concat(Improvements()).Concat(Trimmings()).ToList();
        var best = bargains.Where(bargain => (Data.Balance - bargain.Price).IsNonNegative()).MaxBy(bargain => bargain.Worth);
        if (best is null || best.Worth < 0.45 * bargains.Max(bargain => bargain.Worth)) return false;
        Work();
        best.Buy();
        if (best.News is { } news) Robot.Tell(news);
        return true;
    }

    IEnumerable<Bargain> Things() => Rules<Shop>().GetPurchaseableItems(new("")).Select(offer => (Offer: offer, Row: Items.Row(offer)))
        .Where(thing => thing.Row.AccessLevel <= Data.Level && IsBetter(thing.Row))
        .Select(thing => new Bargain(
            1.5 * thing.Row.Power - 0.8 * PowerOf(InRoom(thing.Row)), thing.Offer.Price,
            () => Rules<Shop>().PurchaseItem(Player, thing.Offer.Id), $"bought {NameOf(thing.Offer)}"));

    IEnumerable<Bargain> Improvements()
    {
        var upgrades = Rules<ItemUpgrades>();
        foreach (var item in Player.RoomItems().Where(item => !item.Special))
        {
            if (item.Level < item.MaxLevel)
                yield return Of(upgrades.GetItemUpgradeFee(Player, item.Id), () => upgrades.UpgradeItemLevel(Player, item.Id), $"{NameOf(item)} level {item.Level + 1}");
            if (item.EnchantementLevel < item.MaxEnchantmentLevel)
                yield return Of(upgrades.GetItemEnchantmentFee(Player, item.Id), () => upgrades.EnchantItem(Player, item.Id), null);

            Bargain Of(ItemPowerPayment offer, Func<bool> buy, string? news) =>
                new(offer.NextLevelPower.Full.Value - PowerOf(item), offer.Fee, buy, news);
        }
    }

    IEnumerable<Bargain> Trimmings() =>
        from item in Player.RoomItems()
        where item is { Decoration: false, Special: false }
        from row in Rules<ItemExtensionTable>()
        where row.AccessLevel <= Data.Level && !item.Extensions.Exists(present => present.Class == row.Class)
            && (row.Price.Premium == 0 || row.Price.Premium + GemReserve <= Data.Balance.Premium)
        select new Bargain(
            (row.PowerMin + row.PowerMax) / 2.0, row.Price, () => Rules<ItemExtensions>().PurchaseExtension(Player, row.OfferId, item.Id),
            $"trimmed {NameOf(item)}");

    void Work()
    {
        Robot.GoTo("home");
        Robot.Spend(3 * Press);
    }

    /// <summary>Whether it is worth starting anew with this thing, instead of the one in the room.</summary>
    bool IsBetter(ItemRow row) => InRoom(row) is not { } present || (row.Power > Items.Row(present).Power && row.Power > 0.8 * PowerOf(present));

    Item? InRoom(ItemRow row) => Player.RoomItems().FirstOrDefault(item => item.Class == row.Class);

    ulong Stock(int kind) => Player.Materials.Find(material => material.Kind == kind)?.Amount ?? 0;

    static double PowerOf(Item? item) => item?.Power.Full.Value ?? 0;

    static string NameOf(Item item) => $"thing {item.Class}.{(int)item.Type}.{item.Kind}";

    /// <param name="Buy">Returns whether it was bought.</param>
    sealed record Bargain(double Power, MultiCurrency Price, Func<bool> Buy, string? News)
    {
        /// <summary>Power for a coin. A gem counts little, because there is not much else to buy with it.</summary>
        public double Worth => Power / (Price.Ingame + Price.Premium);
    }
}
