namespace Game;

/// <summary>The player's materials, as last pushed by the server.</summary>
public sealed class HomeMaterialsInventoryProvider : ServiceProvider<HomeMaterialsInventoryProvider>
{
    const int Kinds = 9;

    public List<UserMaterial> Materials { get; private set; } = [];

    /// <summary>One entry per material kind, including kinds with an amount of 0.</summary>
    public List<UserMaterial> EveryKind => [.. Enumerable.Range(1, Kinds).Select(kind => Find(kind) ?? new() { Kind = kind })];

    public ulong AmountOf(int kind) => Find(kind)?.Amount ?? 0;

    public bool HasEnough(IEnumerable<UserMaterial> ingredients) => ingredients.All(material => AmountOf(material.Kind) >= material.Amount);

    protected override void Created() => Service<ILocalHub>().EvtOnMaterialsChanged += materials =>
    {
        Materials = materials;
        Events<CraftEvents>().MaterialsChanged?.Invoke(materials);
    };

    UserMaterial? Find(int kind) => Materials.Find(material => material.Kind == kind);
}
