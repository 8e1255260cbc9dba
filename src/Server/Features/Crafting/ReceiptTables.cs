namespace Server;

[Table("receipts_item")]
public sealed class ItemReceiptTable : List<ItemReceiptRow>;

public sealed record ItemReceiptRow(long Id, byte AccessLevel, ushort Class, ushort Type, ushort Kind, UserMaterial[] Ingredients);

[Table("receipts_spell")]
public sealed class SpellReceiptTable : List<SpellReceiptRow>;

public sealed record SpellReceiptRow(long Id, byte AccessLevel, int AttackKind, UserMaterial[] Ingredients);

[Table("receipts_material")]
public sealed class MaterialReceiptTable : List<UserMaterialReceipt>;
