namespace Game;

/// <summary>What somebody has gathered, and what could be made of it. Only the gallery shows it.</summary>
static class SampleReceipts
{
    public static List<UserMaterial> Owned =>
        [Some(1, 24), Some(2, 7), Some(3, 2), Some(4, 31), Some(5, 5), Some(7, 18), Some(8, 3), Some(9, 1)];

    public static UserItemReceipt[] Things =>
    [
        Thing(3, ItemType.Common, 1, Some(1, 4), Some(4, 2)),
        Thing(10, ItemType.Common, 2, Some(1, 4), Some(4, 8)),
        Thing(4, ItemType.Rare, 1, Some(5, 3), Some(7, 6), Some(2, 1)),
        Thing(2, ItemType.Rare, 1, Some(2, 6), Some(5, 2), Some(8, 1)),
        Thing(1, ItemType.Rare, 1, Some(2, 8), Some(3, 1), Some(5, 3)),
        Thing(3, ItemType.Rare, 1, Some(8, 6), Some(9, 1), Some(3, 1))
    ];

    public static UserSpellReceipt[] Spells =>
    [
        Spell(14, Some(1, 4), Some(4, 3)),
        Spell(11, Some(1, 6), Some(7, 3)),
        Spell(15, Some(4, 6), Some(7, 6)),
        Spell(10, Some(2, 2), Some(5, 7))
    ];

    public static UserMaterialReceipt[] Materials =>
        [.. new byte[] { 1, 2, 4, 5, 7, 8 }.SelectMany(small => new[] { Change(small, 4, small + 1, 1), Change(small + 1, 1, small, 3) })];

    static UserMaterial Some(int kind, ulong amount) => new() { Kind = kind, Amount = amount };

    static UserItemReceipt Thing(byte itemClass, ItemType type, ushort kind, params UserMaterial[] ingredients) =>
        new() { Result = new() { Class = itemClass, Type = type, Kind = kind }, Ingredients = [.. ingredients] };

    static UserSpellReceipt Spell(byte attack, params UserMaterial[] ingredients) =>
        new() { Result = new() { AttackKind = attack }, Ingredients = [.. ingredients] };

    static UserMaterialReceipt Change(int from, ulong needed, int to, ulong made) => new()
    {
        SrcMaterialKind = (byte)from,
        SrcMaterialAmount = needed,
        DstMaterialKind = (byte)to,
        DstMaterialAmount = made,
        OperationType = from < to ? MaterialReceiptOperations.Merge : MaterialReceiptOperations.Unmerge,
    };
}
