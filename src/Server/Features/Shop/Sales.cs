namespace Server;

/// <summary>Sells a player's storeroom items for a share of their value.</summary>
public sealed class Sales(ItemTable items, SaleTable table, Purse purse, Storeroom storeroom, Experience experience, Pickaxes pickaxes, Push push)
    : IRules
{
    public ItemSaleGain GetItemSaleGain(Player player, long itemId) => GainOf(Find(player, itemId, isSpecial: false));

    public ItemSaleGain GetSpecialItemSaleGain(Player player, long itemId) => GainOf(Find(player, itemId, isSpecial: true));

    public bool SellItem(Player player, long itemId) => Sell(player, Find(player, itemId, isSpecial: false));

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
        var ingame = Math.Round(row.Value * table.ItemSale[row.Source]);
        return new() { Currency = new() { Ingame = ingame }, Experience = (ulong)Math.Round(ingame * table.ItemSale["ExperiencePerCoin"]) };
    }

    static Item Find(Player player, long itemId, bool isSpecial) =>
        player.Data.StoreroomItems.Find(item => item.Id == itemId && item.Special == isSpecial) ?? throw new Refusal(ServerError.P_NoItemLK);
}

/// <param name="ItemSale">The share of an item's value that a sale pays, by <see cref="ItemRow.Source"/>; also "ExperiencePerCoin".</param>
[Table("fees")]
public sealed record SaleTable(Dictionary<string, double> ItemSale);
