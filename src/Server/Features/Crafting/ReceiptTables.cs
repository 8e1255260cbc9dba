namespace Server;

[Table("receipts_item")]
public sealed class ItemReceiptTable : List<ItemReceiptRow>, ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables) =>
        ReceiptFaults.Of(this, row => new(row.Id, row.Ingredients, new() { Item = [row.Class, row.Type, row.Kind] }), tables);
}

public sealed record ItemReceiptRow(long Id, byte AccessLevel, ushort Class, ushort Type, ushort Kind, UserMaterial[] Ingredients);

[Table("receipts_spell")]
public sealed class SpellReceiptTable : List<SpellReceiptRow>, ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables) =>
        ReceiptFaults.Of(this, row => new(row.Id, row.Ingredients, new() { Attack = [row.AttackKind, 1] }), tables);
}

public sealed record SpellReceiptRow(long Id, byte AccessLevel, int AttackKind, UserMaterial[] Ingredients);

[Table("receipts_material")]
public sealed class MaterialReceiptTable : List<UserMaterialReceipt>, ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables) => ReceiptFaults.Of(this, row => new(
        row.Id,
        [new() { Kind = row.SrcMaterialKind, Amount = row.SrcMaterialAmount }],
        new() { Material = [row.DstMaterialKind, (int)row.DstMaterialAmount] }), tables);
}

/// <summary>The checks that the three receipt tables share.</summary>
static class ReceiptFaults
{
    public sealed record Receipt(long Id, UserMaterial[] Ingredients, GiftRow Result);

    public static IEnumerable<string> Of<TRow>(List<TRow> rows, Converter<TRow, Receipt> toReceipt, Tables tables)
    {
        var receipts = rows.ConvertAll(toReceipt);
        return Tables.Duplicates(receipts, receipt => $"receipt {receipt.Id}").Concat(receipts.SelectMany(receipt => Of(receipt, tables)));
    }

    static IEnumerable<string> Of(Receipt receipt, Tables tables)
    {
        var name = $"receipt {receipt.Id}";
        if (receipt.Ingredients.Length == 0) yield return $"{name} has no ingredients";
        foreach (var material in receipt.Ingredients)
        {
            if (!tables.Get<MaterialTable>().Has(material.Kind)) yield return $"{name} needs the unknown material {material.Kind}";
            if (material.Amount == 0) yield return $"{name} lacks the amount of material {material.Kind}";
        }
        foreach (var fault in Tables.Duplicates(receipt.Ingredients, material => $"material {material.Kind} of {name}")) yield return fault;
        foreach (var fault in GiftFaults.Of(receipt.Result, name, tables)) yield return fault;
    }
}
