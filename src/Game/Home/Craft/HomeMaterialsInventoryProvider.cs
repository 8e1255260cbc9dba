/*
 * Keeps the latest materials list from the server and answers how much of a kind the player owns.
 */
namespace Game;

/// <summary>The player's materials, as last pushed by the server.</summary>
public sealed class HomeMaterialsInventoryProvider : ServiceProvider<HomeMaterialsInventoryProvider>
{
    public List<UserMaterial> Materials { get; set; } = [];

    public ulong AmountOf(int kind) => Find(kind)?.Amount ?? 0;

    public bool HasEnough(IEnumerable<UserMaterial> ingredients) => ingredients.All(material => AmountOf(material.Kind) >= material.Amount);

    protected override void Created() => LocalHub.EvtOnMaterialsChanged += materials =>
    {
        // The list is stored before MaterialsChanged is raised, so that handlers asking AmountOf
        // see the new amounts.
        Materials = materials;
        Events<CraftEvents>().MaterialsChanged?.Invoke(materials);
    };

    UserMaterial? Find(int kind) => Materials.Find(material => material.Kind == kind);
}
