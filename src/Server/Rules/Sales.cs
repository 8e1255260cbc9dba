namespace Server;

/// <summary>The shop takes back what lies in the storeroom, for much less than it costs.</summary>
public sealed class Sales(Tables tables, Purse purse, Experience experience, Push push) : IRules
{
    public ItemSaleGain GetItemSaleGain(Player player, long itemId) => GainOf(Find(player, itemId, isSpecial: false));

    public ItemSaleGain GetSpecialItemSaleGain(Player player, long itemId) => GainOf(Find(player, itemId, isSpecial: true));

    public bool SellItem(Player player, long itemId) => Sell(player, Find(player, itemId, isSpecial: false));

    public bool SellSpecialItem(Player player, long specialItemId) => Sell(player, Find(player, specialItemId, isSpecial: true));

    bool Sell(Player player, Item item)
    {
        var gain = GainOf(item);
        player.Data.StoreroomItems.Remove(item);
        push.To(player).OnItemRemovedFromStoreroom(item.Id);
        foreach (var potion in item.Potions) // a cauldron leaves with what it has drunk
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
        var row = tables.Item(item);
        var coins = Math.Round(row.Value * tables.ItemSale[row.Source]);
        return new() { Currency = new() { Ingame = coins }, Experience = (ulong)Math.Round(coins * tables.ItemSale["ExperiencePerCoin"]) };
    }

    static Item Find(Player player, long itemId, bool isSpecial) =>
        player.Data.StoreroomItems.Find(item => item.Id == itemId && item.Special == isSpecial) ?? throw new Refusal(ServerError.P_NoItemLK);
}
