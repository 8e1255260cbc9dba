namespace Server;

[Table("modifiers")]
public sealed class ModifierTable : List<ModifierRow>, ICheckedTable
{
    public ModifierRow Row(ushort kind) => this.First(row => row.Kind == kind);

    IEnumerable<string> ICheckedTable.Faults(Tables tables) => Tables.Duplicates(this, row => $"modifier {row.Kind}");
}

/// <param name="Factor">Multiplies the item's power.</param>
public sealed record ModifierRow(ushort Kind, double Factor, byte Hours, MultiCurrency Price)
{
    public T ToModifier<T>(long id) where T : ItemModifier, new() =>
        new() { Id = id, Kind = Kind, PowerDelta = new(Factor, new()), Duration = new(Hours, null) };
}
