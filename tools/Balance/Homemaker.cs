namespace Balance;

/// <summary>Spends coins and materials on power: puts better things into the room, sells the old ones, buys and improves.</summary>
sealed class Homemaker(Robot robot) : Skill(robot, "Home")
{
    /// <summary>Gems are kept for this many more than a trimming costs.</summary>
    const double GemReserve = 30;

    ItemTable Items => Rules<ItemTable>();

    AccountData Data => Player.Data;

    public override bool Try()
    {
        var hasWorked = false;
        while (PutUp() || Craft() || Merge() || BuyPad() || BuyBest()) hasWorked = true;
        return hasWorked;
    }

    bool PutUp()
    {
        if (Data.StoreroomItems.Find(item => !item.Special) is not { } item) return false;
        Work();
        if (IsBetter(Items.Row(item))) Rules<RoomItems>().MoveItemToLounge(Player, item.Id);
        else Rules<Sales>().SellItem(Player, item.Id);
        return true;
    }

    /// <summary>The recipes for something better than what the room has.</summary>
    IEnumerable<ItemReceiptRow> Wishes =>
        Rules<ItemReceiptTable>().Where(row => row.AccessLevel <= Data.Level && IsBetter(Items.Row([row.Class, row.Type, row.Kind])));

    /// <summary>How many pieces of a material are missing for a wish; below 0 if some are left over.</summary>
    public double Lacks(int kind) =>
        Wishes.SelectMany(wish => wish.Ingredients).Where(need => need.Kind == kind).Select(need => (double)need.Amount).DefaultIfEmpty().Max()
        - Stock(kind);

    bool Craft()
    {
        if (Wishes.FirstOrDefault(wish => wish.Ingredients.All(need => Stock(need.Kind) >= need.Amount)) is not { } next) return false;
        Work();
        Robot.Tell($"made thing {next.Class}.{next.Type}.{next.Kind}");
        return Rules<Crafting>().CraftItem(Player, next.Id, 1);
    }

    /// <summary>Makes a rarer material that is missing from left-over pieces.</summary>
    bool Merge()
    {
        var merging = Rules<Crafting>().GetMaterialReceipts(1).FirstOrDefault(receipt => receipt.SrcMaterialAmount > receipt.DstMaterialAmount
            && Lacks(receipt.DstMaterialKind) > 0 && Lacks(receipt.SrcMaterialKind) <= -(double)receipt.SrcMaterialAmount);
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
        Robot.Tell(best.News);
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
                yield return Of(upgrades.GetItemUpgradeFee(Player, item.Id), () => upgrades.UpgradeItemLevel(Player, item.Id), "improved");
            if (item.EnchantementLevel < item.MaxEnchantmentLevel)
                yield return Of(upgrades.GetItemEnchantmentFee(Player, item.Id), () => upgrades.EnchantItem(Player, item.Id), "enchanted");

            Bargain Of(ItemPowerPayment offer, Func<bool> buy, string done) =>
                new(offer.NextLevelPower.Full.Value - PowerOf(item), offer.Fee, buy, $"{done} {NameOf(item)}");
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

    /// <summary>Whether it is worth starting anew with this thing, although the one in the room has been improved.</summary>
    bool IsBetter(ItemRow row) => InRoom(row) is not { } present || row.Power > 1.5 * Items.Row(present).Power;

    Item? InRoom(ItemRow row) => Player.RoomItems().FirstOrDefault(item => item.Class == row.Class);

    ulong Stock(int kind) => Player.Materials.Find(material => material.Kind == kind)?.Amount ?? 0;

    static double PowerOf(Item? item) => item?.Power.Full.Value ?? 0;

    static string NameOf(Item item) => $"thing {item.Class}.{(int)item.Type}.{item.Kind}";

    sealed record Bargain(double Power, MultiCurrency Price, Func<bool> Buy, string News)
    {
        /// <summary>Power for a coin. A gem counts little, because there is not much else to buy with it.</summary>
        public double Worth => Power / (Price.Ingame + Price.Premium);
    }
}
