namespace Server;

[Table("modifiers")]
public sealed class ModifierTable : List<ModifierRow>
{
    public ModifierRow Row(ushort kind) => this.First(row => row.Kind == kind);
}

/// <param name="Factor">Multiplies the item's power.</param>
public sealed record ModifierRow(ushort Kind, double Factor, byte Hours, MultiCurrency Price)
{
    public T ToModifier<T>(long id) where T : ItemModifier, new() =>
        new() { Id = id, Kind = Kind, PowerDelta = new(Factor, new()), Duration = new(Hours, null) };
}
