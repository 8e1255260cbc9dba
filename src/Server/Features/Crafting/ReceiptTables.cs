namespace Server;

[Table("receipts_item")]
public sealed class ItemReceiptTable : List<ItemReceiptRow>, ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables) =>
        this.SelectMany(row => GiftFaults.Of(new() { Item = [row.Class, row.Type, row.Kind] }, $"receipt {row.Id}", tables));
}

public sealed record ItemReceiptRow(long Id, byte AccessLevel, ushort Class, ushort Type, ushort Kind, UserMaterial[] Ingredients);

[Table("receipts_spell")]
public sealed class SpellReceiptTable : List<SpellReceiptRow>, ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables) =>
        this.SelectMany(row => GiftFaults.Of(new() { Attack = [row.AttackKind, 1] }, $"receipt {row.Id}", tables));
}

public sealed record SpellReceiptRow(long Id, byte AccessLevel, int AttackKind, UserMaterial[] Ingredients);

[Table("receipts_material")]
public sealed class MaterialReceiptTable : List<UserMaterialReceipt>;
