/*
 * Turns the rules of a running village into one flat list of deals and searches it for a profit.
 * The constructor fills the list from the trader's state; Report then runs one search per
 * currency, which reads the list but does not change it. Goods are plain strings, so two deals
 * link up only if they spell a good alike, which is why names come from Material and
 * Homemaker.NameOf. A search that finds nothing is the wanted result.
 */
namespace Balance;

/// <summary>Searches for a circle of buying, exchanging, crafting, investing and selling that ends with more than it began.</summary>
sealed class Trade
{
    const string Coins = "coins", Gems = "gems", Moons = "moons", Acorns = "acorns";

    readonly List<Deal> deals = [];
    readonly Robot trader;

    Trade(Village village)
    {
        trader = new(village);
        // Goes before the deals are gathered, because attempts, prices and item levels are read
        // from this player.
        village.Do($"level {trader.Data.Id} 10");
        AddExchanges();
        AddMaterials();
        AddThings();
    }

    public static void Report(Village village, Aims aims, TextWriter report)
    {
        var trade = new Trade(village);
        report.WriteLine();
        foreach (var currency in (string[])[Coins, Gems, Moons, Acorns])
        {
            var profit = trade.FindProfit(currency);
            report.WriteLine(profit ?? $"No circle of trade earns {currency}.");
            aims.Expect(profit is null, $"no circle of trade earns {currency}");
        }
    }

    /// <summary>
    /// Finds the cheapest way to each good, paid in one currency, by trying all deals until nothing becomes cheaper. Describes the deal that
    /// gives back more of the currency than it cost, or returns null.
    /// </summary>
    string? FindProfit(string currency)
    {
        // One unit of the currency costs 1 of itself. A good without an entry counts as infinitely
        // dear.
        var costs = new Dictionary<string, double> { [currency] = 1 };
        for (var isCheaper = true; isCheaper;)
        {
            isCheaper = false;
            foreach (var deal in deals)
            {
                // Price of one unit: 50 coins for 2 gems make 0.04 gems per coin. If a part cannot
                // be had yet, the sum is infinite and the deal is skipped until a later pass.
                var cost = deal.Price.Sum(part => part.Amount * costs.GetValueOrDefault(part.Good, double.PositiveInfinity)) / deal.Amount;
                // Gains below a millionth are ignored, so that rounding neither passes for profit
                // nor keeps the loop running.
                if (cost >= costs.GetValueOrDefault(deal.Good, double.PositiveInfinity) * 0.999999) continue;
                // The currency's own cost stays 1, as this returns before it could change. A deal
                // that yields it for 0.8 thus turns 1 into 1.25.
                if (deal.Good == currency) return $"A circle that ends with {deal.Name} turns 1 {currency} into {1 / cost:F2}.";
                (costs[deal.Good], isCheaper) = (cost, true);
            }
        }
        return null;
    }

    void AddExchanges()
    {
        foreach (var offer in Rules<ExchangeTable>().GemsToCoins) Add("an exchange", Coins, offer.Ingame, (Gems, offer.Premium));
        foreach (var offer in Rules<ExchangeTable>().GemsToFestive) Add("an exchange", Moons, offer.Festive, (Gems, offer.Premium));
        foreach (var offer in Rules<ExchangeTable>().AcornsToGems) Add("an exchange", Gems, offer.Premium, (Acorns, (double)offer.Lixi));
        Add("the season's end", Coins, Rules<SeasonTable>().Winter.LeftoverToCoins, (Moons, 1));
        Add("a withdrawal", Coins, Rules<WithdrawalTable>().CoinsPerGem, (Gems, 1));
        var rounds = Rules<EventTable>().Row(Shaft.Code).Phases.Count(phase => phase.Phase == EventPhase.Round);
        // Assumes the best level in each round: 4 rounds with a top share of 0.2 would return 0.8
        // gems for 1.
        Add("the shaft", Gems, rounds * Rules<ShaftTable>().Levels.Max(level => level.Share), (Gems, 1));
    }

    /// <summary>Bought attempts at the gathering games, which always hit the best zone, and the workbench.</summary>
    void AddMaterials()
    {
        foreach (var attempts in trader.Player.Attempts)
        {
            var price = Rules<Gathering>().GetAttemptPrice(trader.Player, attempts.GameType, attempts.GameLevel).Ingame;
            // Each zone is a deal at the full attempt price, so the search itself picks the
            // cheapest source of a material.
            foreach (var zone in Rules<Gathering>().GetMaterialRewards(trader.Player, attempts.GameType, attempts.GameLevel))
                Add("gathering", Material(zone.MaterialKind), zone.MaterialAmount, (Coins, price));
        }
        foreach (var receipt in Rules<Crafting>().GetMaterialReceipts(1))
        {
            var price = (Material(receipt.SrcMaterialKind), (double)receipt.SrcMaterialAmount);
            Add("merging", Material(receipt.DstMaterialKind), receipt.DstMaterialAmount, price);
        }
        foreach (var receipt in Rules<Crafting>().GetReceipts(1))
            Add("crafting", Homemaker.NameOf(receipt.Result), 1, [.. receipt.Ingredients.Select(need => (Material(need.Kind), (double)need.Amount))]);
    }

    /// <summary>Each thing can be bought, and sold at once or with everything that coins can add to it.</summary>
    void AddThings()
    {
        foreach (var offer in Rules<Shop>().GetPurchaseableItems(new("")).Concat(Rules<WinterShop>().GetSeasonedPurchasableItems()))
            Add("shop", Homemaker.NameOf(offer), 1, (Coins, offer.Price.Ingame), (Moons, offer.Price.Festive));
        foreach (var row in Rules<ItemTable>().Where(row => row.Class != ItemClass.Special))
        {
            var item = Rules<ItemFactory>().Make(row, trader.Data.Level);
            // The sale and upgrade rules are given only the item's id, so it has to be among the
            // player's things meanwhile.
            trader.Data.StoreroomItems.Add(item);
            AddSale(item, spent: 0);
            // Improve changes this same item and runs before AddSale reads level and gain, so the
            // plain sale above must come first.
            AddSale(item, Improve(item));
            trader.Data.StoreroomItems.Remove(item);
        }
    }

    void AddSale(Item item, double spent) =>
        Add($"selling {Homemaker.NameOf(item)} at level {item.Level}", Coins, Rules<Sales>().GetItemSaleGain(trader.Player, item.Id).Currency.Ingame,
            (Homemaker.NameOf(item), 1), (Coins, spent));

    /// <summary>Buys all levels, enchantments and extensions, and returns what they have cost.</summary>
    double Improve(Item item)
    {
        const double Fortune = 1e9;
        var (player, upgrades) = (trader.Player, Rules<ItemUpgrades>());
        // A fresh fortune for each item; what is missing from it at the end is the cost. It must
        // cover all upgrades, since the loops below end only at the maximum levels.
        trader.Data.Balance = new() { Ingame = Fortune };
        Rules<RoomItems>().MoveItemToLounge(player, item.Id);
        while (item.Level < item.MaxLevel) upgrades.UpgradeItemLevel(player, item.Id);
        while (item.EnchantementLevel < item.MaxEnchantmentLevel) upgrades.EnchantItem(player, item.Id);
        var extensions = Rules<ItemExtensions>();
        var offers = extensions.GetPurchaseableExtensions(player, item.Id).Where(offer => offer.Price.Ingame > 0).DistinctBy(offer => offer.Class);
        foreach (var offer in offers) extensions.PurchaseExtension(player, offer.Id, item.Id);
        Rules<RoomItems>().MoveItemToStoreroom(player, item.Id);
        return Fortune - trader.Data.Balance.Ingame;
    }

    /// <summary>
    /// Parts of amount 0 are dropped: 0 times an infinite cost is NaN, which would slip past the
    /// comparison in FindProfit.
    /// </summary>
    void Add(string name, string good, double amount, params (string Good, double Amount)[] price) =>
        deals.Add(new(name, good, amount, [.. price.Where(part => part.Amount > 0)]));

    T Rules<T>() where T : notnull => trader.Rules<T>();

    static string Material(int kind) => $"material {kind}";

    /// <summary>
    /// Gives Amount of Good for all parts of Price together. The search treats it as repeatable and
    /// divisible at will.
    /// </summary>
    sealed record Deal(string Name, string Good, double Amount, (string Good, double Amount)[] Price);
}
