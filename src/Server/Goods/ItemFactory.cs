namespace Server;

/// <summary>Creates items from the rows of the <see cref="ItemTable"/>.</summary>
public sealed class ItemFactory(World world, ItemTable items, LevelTable levels, ItemPower power)
{
    /// <summary>Creates an item with a new id. The player's level sets the item's maximum level.</summary>
    public Item Make(ItemRow row, uint playerLevel) => Make<Item>(row, world.NewId(), levels.Level(playerLevel).MaxLevelOf(row.Class));

    /// <summary>Creates a shop offer. Its id is the row's position in the table, counted from 1.</summary>
    public StoreItem Offer(ItemRow row)
    {
        var offer = Make<StoreItem>(row, items.IndexOf(row) + 1, maxLevel: 1);
        offer.Price = row.Price ?? new();
        return offer;
    }

    /// <summary>Creates an item with id 0, for display only.</summary>
    public Item Preview(ItemRow row) => Make<Item>(row, id: 0, maxLevel: 1);

    internal T Make<T>(ItemRow row, long id, byte maxLevel) where T : Item, new()
    {
        var item = new T
        {
            Id = id,
            Class = row.Class,
            Type = row.Type,
            Kind = row.Kind,
            Level = 1,
            MaxLevel = maxLevel,
            ViewLevel = 1,
            MaxViewLevel = 1,
            MaxEnchantmentLevel = 1,
            Decoration = row.Class == ItemClass.Decoration,
            Special = row.Class == ItemClass.Special,
        };
        item.Power = power.Of(item);
        return item;
    }
}
