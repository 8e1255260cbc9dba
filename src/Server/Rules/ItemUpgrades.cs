namespace Server;

/// <summary>Things of the room become better, by a level or by an enchantment. At some levels they grow a new look.</summary>
public sealed class ItemUpgrades(Tables tables, Purse purse, ItemPower power, Push push) : IRules
{
    readonly Fee upgrade = tables.Fee("ItemUpgrade");
    readonly Fee enchantment = tables.Fee("ItemEnchantment");

    public ItemPowerPayment GetItemUpgradeFee(Player player, long itemId)
    {
        var item = Find(player, itemId);
        return new() { Fee = FeeFor(item, upgrade, item.Level - 1), NextLevelPower = power.Of(item, moreLevels: 1) };
    }

    public ItemPowerPayment GetItemEnchantmentFee(Player player, long itemId)
    {
        var item = Find(player, itemId);
        return new() { Fee = FeeFor(item, enchantment, item.EnchantementLevel), NextLevelPower = power.Of(item, moreEnchantments: 1) };
    }

    public bool UpgradeItemLevel(Player player, long itemId)
    {
        var item = Find(player, itemId);
        if (item.Level >= item.MaxLevel) throw new Refusal(ServerError.P_ItemLevelAtMaxLK);
        purse.Pay(player, FeeFor(item, upgrade, item.Level - 1));

        item.MaxEnchantmentLevel = ++item.Level;
        power.Update(player, item, () => push.To(player).OnItemLevelChanged(itemId, item.Level, item.MaxEnchantmentLevel));
        var looks = Math.Min(tables.Item(item).Views, tables.Upgrades.ViewAtLevel.Count(level => level <= item.Level));
        if (looks > item.MaxViewLevel) Wear(player, item, item.MaxViewLevel = (byte)looks);
        return true;
    }

    public bool EnchantItem(Player player, long itemId)
    {
        var item = Find(player, itemId);
        if (item.EnchantementLevel >= item.MaxEnchantmentLevel) throw new Refusal(ServerError.P_ItemEnchantedAtMaxLK);
        purse.Pay(player, FeeFor(item, enchantment, item.EnchantementLevel));

        item.EnchantementLevel++;
        power.Update(player, item, () => push.To(player).OnItemEnchanted(itemId, item.EnchantementLevel));
        return true;
    }

    public bool SetItemViewLevel(Player player, long itemId, byte viewLevel)
    {
        var item = Find(player, itemId);
        if (viewLevel < 1 || viewLevel > item.MaxViewLevel) throw new Refusal(ServerError.P_NoItemLK);
        Wear(player, item, viewLevel);
        return true;
    }

    void Wear(Player player, Item item, byte look)
    {
        item.ViewLevel = look;
        foreach (var extension in item.Extensions) extension.ViewLevel = look;
        push.To(player).OnItemViewLevelChanged(item.Id, look, item.MaxViewLevel);
    }

    MultiCurrency FeeFor(Item item, Fee fee, int timesPaid) => fee.After(timesPaid, times: tables.Item(item).Value);

    /// <summary>Those of the mine shaft have fees of their own.</summary>
    static Item Find(Player player, long itemId) =>
        RoomThings.InRoom(player, itemId) is { Special: false } item ? item : throw new Refusal(ServerError.P_NoItemLK);
}
