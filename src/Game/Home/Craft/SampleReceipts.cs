/*
 * Builds fixed materials and receipts in memory, without a server or an inventory. The properties
 * run their expressions on each access, so a caller gets new objects and may change them without
 * touching what another caller holds. The private helpers below turn short argument lists into the
 * game's receipt types.
 */
namespace Game;

/// <summary>Sample materials and receipts for the gallery.</summary>
static class SampleReceipts
{
    /// <summary>
    /// Kind 6 is left out, so this list also covers a material that a receipt asks for but the
    /// owner lacks.
    /// </summary>
    public static List<UserMaterial> Owned =>
        [Material(1, 24), Material(2, 7), Material(3, 2), Material(4, 31), Material(5, 5), Material(7, 18), Material(8, 3), Material(9, 1)];

    public static UserItemReceipt[] Items =>
    [
        ItemReceipt(3, ItemType.Common, 1, Material(1, 4), Material(4, 2)),
        ItemReceipt(10, ItemType.Common, 2, Material(1, 4), Material(4, 8)),
        ItemReceipt(4, ItemType.Rare, 1, Material(5, 3), Material(7, 6), Material(2, 1)),
        ItemReceipt(2, ItemType.Rare, 1, Material(2, 6), Material(5, 2), Material(8, 1)),
        ItemReceipt(1, ItemType.Rare, 1, Material(2, 8), Material(3, 1), Material(5, 3)),
        ItemReceipt(3, ItemType.Rare, 1, Material(8, 6), Material(9, 1), Material(3, 1))
    ];

    public static UserSpellReceipt[] Spells =>
    [
        SpellReceipt(14, Material(1, 4), Material(4, 3)),
        SpellReceipt(11, Material(1, 6), Material(7, 3)),
        SpellReceipt(15, Material(4, 6), Material(7, 6)),
        SpellReceipt(10, Material(2, 2), Material(5, 7))
    ];

    /// <summary>
    /// Each kind in the array gives a pair of receipts with its next kind: 1 gives "4 of kind 1
    /// make 1 of kind 2" and "1 of kind 2 makes 3 of kind 1". Six kinds make twelve receipts.
    /// </summary>
    public static UserMaterialReceipt[] Materials =>
        [.. new byte[] { 1, 2, 4, 5, 7, 8 }
            .SelectMany(small => new[] { MaterialReceipt(small, 4, small + 1, 1), MaterialReceipt(small + 1, 1, small, 3) })];

    static UserMaterial Material(int kind, ulong amount) => new() { Kind = kind, Amount = amount };

    static UserItemReceipt ItemReceipt(byte itemClass, ItemType type, ushort kind, params UserMaterial[] ingredients) =>
        new()
        {
            Result = new() { Class = itemClass, Type = type, Kind = kind, Power = new() { Full = new(34, null) } },
            Ingredients = [.. ingredients]
        };

    static UserSpellReceipt SpellReceipt(byte attack, params UserMaterial[] ingredients) =>
        new() { Result = new() { AttackKind = attack, DirectDamage = 120 }, Ingredients = [.. ingredients] };

    /// <summary>
    /// The direction follows from the kinds alone: 1 to 2 is a merge, 2 to 1 an unmerge.
    /// </summary>
    static UserMaterialReceipt MaterialReceipt(int from, ulong needed, int to, ulong made) => new()
    {
        SrcMaterialKind = (byte)from,
        SrcMaterialAmount = needed,
        DstMaterialKind = (byte)to,
        DstMaterialAmount = made,
        OperationType = from < to ? MaterialReceiptOperations.Merge : MaterialReceiptOperations.Unmerge,
    };
}
