using static Game.SchoolCrest;

namespace Game;

public static class SchoolCrestStoreElementExtensions
{
    const int LevelWeight = 1_000_000, PremiumWeight = 1_000_000, PriceWeight = 1_000;

    /// <summary>Orders the shop by school level, then by gems, coins and kind.</summary>
    public static double SortCriterium(this SchoolCrestStoreElement element) =>
        element.Kind + (element.Price.Ingame + (element.Price.Premium + element.AccessLevel * LevelWeight) * PremiumWeight) * PriceWeight;
}

/// <summary>The shop's offers for one part of a crest. Filling the list marks the part that the crest has, and does not count as a choice.</summary>
public abstract class CrestPartScrollView<TOffer, TEntry> : GeneralEntityScrollView<SchoolCrestStoreElement[], TOffer, TEntry>
    where TOffer : StoreOffer where TEntry : StoreSchoolCrestEntry<TOffer, TEntry>
{
    public void Setup(SchoolCrestStoreElement[]? store, byte kind, Action? postAction = null) => Setup(store, postSetup: () =>
    {
        Mark(EntityList.FirstOrDefault(offer => offer.Kind == kind));
        postAction?.Invoke();
    });

    public override IEnumerable<TOffer>? GetEntityList(SchoolCrestStoreElement[]? list) =>
        list?.OrderBy(element => element.SortCriterium()).Select(Convert).OfType<TOffer>();

    /// <summary>Null for an element of another type.</summary>
    protected abstract TOffer? Convert(SchoolCrestStoreElement element);
}

public sealed class CrestShapeScrollView : CrestPartScrollView<StoreShape, StoreSchoolCrestShapeEntry>
{
    protected override StoreShape? Convert(SchoolCrestStoreElement element) => StoreShape.Convert(element);
}

public sealed class CrestTextureScrollView : CrestPartScrollView<StoreTexture, StoreSchoolCrestTextureEntry>
{
    protected override StoreTexture? Convert(SchoolCrestStoreElement element) => StoreTexture.Convert(element);
}

public sealed class CrestAccessoryScrollView : CrestPartScrollView<StoreAccessory, StoreSchoolCrestAccessoryEntry>
{
    byte currentShape;

    /// <param name="shape">The shape on which the accessories are shown.</param>
    public void Setup(SchoolCrestStoreElement[]? store, byte accessory, byte shape, Action? postAction = null)
    {
        currentShape = shape;
        Setup(store, accessory, postAction);
    }

    protected override StoreAccessory? Convert(SchoolCrestStoreElement element) => StoreAccessory.Convert(element, currentShape);
}

public sealed class CrestEmblemScrollView : CrestPartScrollView<StoreEmblem, StoreSchoolCrestEmblemEntry>
{
    protected override StoreEmblem? Convert(SchoolCrestStoreElement element) => StoreEmblem.Convert(element);
}
