/*
 * Turns the flat values of a settings record into an Item or a StoreItem. Both properties create
 * the object and pass it through Fill, which copies what the two kinds share; price and newness
 * are set on the StoreItem alone.
 */
namespace Game;

/// <summary>An item as written in a settings file, for scripted play. Each read of a record builds a new one.</summary>
public sealed class ItemObject
{
    public long id { get; init; }
    public byte itemClass { get; init; }
    public ushort kind { get; init; }
    public ItemType type { get; init; }
    public byte level { get; init; }
    public byte maxLevel { get; init; }
    public byte viewLevel { get; init; }
    public byte maxViewLevel { get; init; }
    public bool decoration { get; init; }
    public byte enchantementLevel { get; init; }
    public byte maxEnchantmentLevel { get; init; }
    public bool special { get; init; }
    public double power { get; init; }
    public double ingamePrice { get; init; }
    public double premiumPrice { get; init; }
    public bool isNew { get; init; }

    public Item Item => Fill(new Item());

    public StoreItem StoreItem => Fill(new StoreItem { Price = new() { Premium = premiumPrice, Ingame = ingamePrice }, IsNew = isNew });

    /// <summary>
    /// Returns the type it was given, so a StoreItem keeps its price. Extensions, modifiers and
    /// potions are not touched and stay as the new item has them.
    /// </summary>
    T Fill<T>(T item) where T : Item
    {
        (item.Id, item.Class, item.Type, item.Kind) = (id, itemClass, type, kind);
        (item.Level, item.MaxLevel, item.ViewLevel, item.MaxViewLevel) = (level, maxLevel, viewLevel, maxViewLevel);
        (item.EnchantementLevel, item.MaxEnchantmentLevel) = (enchantementLevel, maxEnchantmentLevel);
        (item.Decoration, item.Special) = (decoration, special);
        // The single number serves as all three powers, so full power shows no gain over the base:
        // 40 gives 40, 40 and 40.
        item.Power = new() { Base = new() { Value = power }, Full = new() { Value = power }, FullUnmodified = new() { Value = power } };
        return item;
    }
}
