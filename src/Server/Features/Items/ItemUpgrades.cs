namespace Server;

/// <summary>Upgrades and enchants the items in the room. Some item levels unlock a new view level.</summary>
public sealed class ItemUpgrades(ItemTable items, UpgradeTable upgrades, FeeTable fees, Purse purse, ItemPower power, Push push) : IRules
{
    readonly Fee upgrade = fees.ItemUpgrade;
    readonly Fee enchantment = fees.ItemEnchantment;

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
        if (MaxViewLevel(item) > item.MaxViewLevel) SetViewLevel(player, item, item.MaxViewLevel = MaxViewLevel(item));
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
        SetViewLevel(player, item, viewLevel);
        return true;
    }

    /// <summary>The coins that the item's levels and enchantments have cost.</summary>
    internal double SpentOn(Item item) =>
        Enumerable.Range(0, item.Level - 1).Sum(times => FeeFor(item, upgrade, times).Ingame)
        + Enumerable.Range(0, item.EnchantementLevel).Sum(times => FeeFor(item, enchantment, times).Ingame);

    /// <summary>The highest view level that the item's level unlocks.</summary>
    internal byte MaxViewLevel(Item item) => (byte)Math.Min(items.Row(item).Views, upgrades.ViewAtLevel.Count(level => level <= item.Level));

    void SetViewLevel(Player player, Item item, byte viewLevel)
    {
        item.ViewLevel = viewLevel;
        foreach (var extension in item.Extensions) extension.ViewLevel = viewLevel;
        push.To(player).OnItemViewLevelChanged(item.Id, viewLevel, item.MaxViewLevel);
    }

    MultiCurrency FeeFor(Item item, Fee fee, int timesPaid) => fee.After(timesPaid, times: items.Row(item).Value);

    /// <summary>Refuses special items, which have their own calls and fees.</summary>
    static Item Find(Player player, long itemId) =>
        player.RoomItem(itemId) is { Special: false } item ? item : throw new Refusal(ServerError.P_NoItemLK);
}
