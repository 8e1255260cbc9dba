/*
 * Supplies fixed data for showing the item window without a server. The cauldron's one extension
 * has class 1 while the offers have class 2, so the offers suit a slot that is still empty.
 */
namespace Game;

/// <summary>An upgraded sample item for the gallery.</summary>
static class SampleItem
{
    public static readonly Item Cauldron = new()
    {
        Id = 1, Class = 1, Kind = 2, Level = 6, MaxLevel = 10, ViewLevel = 2, MaxViewLevel = 2, EnchantementLevel = 3, MaxEnchantmentLevel = 6,
        Power = PowerOf(32, 79),
        Extensions = [new() { CompatibleItemClass = 1, Class = 1, Kind = 1 }],
        Modifiers = [new() { Kind = 2 }],
        Potions = [new() { Level = 5 }],
    };

    /// <summary>
    /// Continues from the cauldron's own numbers: the base stays 32 and full power goes from 79 to
    /// 87, a gain of 8.
    /// </summary>
    public static readonly ItemPowerPayment NextStep = new() { Fee = new() { Ingame = 185 }, NextLevelPower = PowerOf(32, 87) };

    /// <summary>Offers for one of the sample item's extension slots.</summary>
    public static StoreItemExtension[] ExtensionOffers => [Offer(1, 6, 9, new() { Ingame = 400 }), Offer(2, 20, 30, new() { Premium = 25 })];

    /// <summary>
    /// The range is built with the greater value first, the reverse of the parameters here: the
    /// first offer passes 9, then 6.
    /// </summary>
    static StoreItemExtension Offer(ushort kind, float least, float most, MultiCurrency price) => new()
    {
        CompatibleItemClass = 1, Class = 2, Kind = kind, Price = price, PowerDelta = new(0, new(new() { Value = most }, new() { Value = least }))
    };

    static ItemPowerStats PowerOf(double own, double full) => new() { Base = new(own, null), Full = new(full, null) };
}
