namespace Server;

/// <summary>Makes things as their rows in the tables describe them.</summary>
public sealed class ItemMaking(World world, Tables tables, ItemPower power)
{
    /// <summary>A new thing for a player of that level.</summary>
    public Item Make(ItemRow row, uint playerLevel) => Make<Item>(row, world.NewId(), tables.Level(playerLevel).ItemMaxLevel);

    /// <summary>For sale. The offer's id is the row's place in the table, counted from 1.</summary>
    public StoreItem Offer(ItemRow row)
    {
        var offer = Make<StoreItem>(row, Array.IndexOf(tables.Items, row) + 1, maxLevel: 1);
        offer.Price = row.Price ?? new();
        return offer;
    }

    /// <summary>Only to be looked at.</summary>
    public Item Show(ItemRow row) => Make<Item>(row, id: 0, maxLevel: 1);

    /// <summary>A new polish.</summary>
    public ItemModifier Make(ModifierRow row) => Make<ItemModifier>(row, world.NewId());

    /// <summary>For sale, by its kind.</summary>
    public StoreItemModifier Offer(ModifierRow row)
    {
        var offer = Make<StoreItemModifier>(row, row.Kind);
        offer.Price = row.Price;
        return offer;
    }

    public ItemModifier Show(ModifierRow row) => Make<ItemModifier>(row, id: 0);

    static T Make<T>(ModifierRow row, long id) where T : ItemModifier, new() =>
        new() { Id = id, Kind = row.Kind, PowerDelta = new(row.Factor, new()), Duration = new(row.Hours, null) };

    T Make<T>(ItemRow row, long id, byte maxLevel) where T : Item, new()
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
            Decoration = row.Class == 10,
            Special = row.Class == 12,
        };
        item.Power = power.Of(item);
        return item;
    }
}
