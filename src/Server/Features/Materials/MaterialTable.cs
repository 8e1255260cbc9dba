namespace Server;

[Table("materials")]
public sealed class MaterialTable : List<MaterialRow>
{
    public bool Has(int kind) => Exists(row => row.Kind == kind);
}

public sealed record MaterialRow(int Kind);
