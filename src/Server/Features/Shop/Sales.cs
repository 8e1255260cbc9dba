namespace Server;

/// <summary>Sells a player's storeroom items for a share of their value, and of what was spent on them.</summary>
public sealed class Sales(
    ItemTable items, SaleTable table, ItemUpgrades upgrades, ItemExtensionTable extensions, Purse purse, Storeroom storeroom,
    Experience experience, Pickaxes pickaxes, Push push) : IRules
{
    public ItemSaleGain GetItemSaleGain(Player player, long itemId) => GainOf(FindForSale(player, itemId));

    public ItemSaleGain GetSpecialItemSaleGain(Player player, long itemId) => GainOf(Find(player, itemId, isSpecial: true));

    public bool SellItem(Player player, long itemId) => Sell(player, FindForSale(player, itemId));

    public bool SellSpecialItem(Player player, long specialItemId) => pickaxes.IsInUse(player, specialItemId)
        ? throw new Refusal(ServerError.P_CannotSellEventActiveLK)
        : Sell(player, Find(player, specialItemId, isSpecial: true));

    bool Sell(Player player, Item item)
    {
        var gain = GainOf(item);
        storeroom.Remove(player, item);
        foreach (var potion in item.Potions) // a potion applied to a cauldron is lost with it
        {
            player.Data.Potions.RemoveAll(stored => stored.Id == potion.Id);
            push.To(player).OnPotionRemovedFromStorage(potion.Id);
        }
        purse.Give(player, gain.Currency);
        experience.Give(player, gain.Experience);
        return true;
    }

    ItemSaleGain GainOf(Item item)
    {
        var row = items.Row(item);
        var spent = item.Special ? 0 : upgrades.SpentOn(item) + item.Extensions.Sum(extension => extensions.Row(extension).Price.Ingame);
        var ingame = Math.Round(row.Value * table.ItemSale[row.Source] + spent * table.SpentSale);
        return new() { Currency = new() { Ingame = ingame }, Experience = (ulong)Math.Round(ingame * table.ExperiencePerCoin) };
    }

    /// <summary>Refuses the only cauldron, because the next one may cost more than the player has.</summary>
    static Item FindForSale(Player player, long itemId)
    {
        var item = Find(player, itemId, isSpecial: false);
        var isOnlyOne = !player.AllItems().Concat(player.Data.VirtualItems).Any(other => other != item && other.Class == ItemClass.Cauldron);
        return item.Class == ItemClass.Cauldron && isOnlyOne ? throw new Refusal(Refusal.OnlyCauldron) : item;
    }

    static Item Find(Player player, long itemId, bool isSpecial) =>
        player.Data.StoreroomItems.Find(item => item.Id == itemId && item.Special == isSpecial) ?? throw new Refusal(ServerError.P_NoItemLK);
}

/// <param name="ItemSale">The share of an item's value that a sale pays.</param>
/// <param name="SpentSale">The share of the coins for its upgrades, enchantments and extensions.</param>
[Table("fees")]
public sealed record SaleTable(Dictionary<ItemSource, double> ItemSale, double SpentSale, double ExperiencePerCoin) : ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables) =>
        Enum.GetValues<ItemSource>().Except(ItemSale.Keys).Select(source => $"ItemSale lacks {source}");
}
