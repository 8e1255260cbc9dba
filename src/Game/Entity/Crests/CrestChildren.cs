/*
 * Describes each part of a crest with three types: an extractor that picks the part out of its
 * owner, a container that gives it a single slot, and a collection that pairs it with its entity
 * instance type. Shape, mask, accessory and emblem are taken from the crest, whereas gradient and
 * texture are taken from the mask and so sit one level deeper. The three types of a part are
 * linked only by the part's type argument, so a new part takes one of each.
 */
namespace Game;

// What a crest and its mask consist of. Each part is a child entity that covers its parent.

public abstract class CrestPartExtractor<TItem, TPart>(Func<TItem, TPart> part) : EntityInstanceSubitemExtractor<TItem, TPart>
{
    /// <summary>
    /// Returns one group in either case: a crest gives [[shape]], a null item gives [null]. The
    /// null test comes first because the selectors read a property of the item and would throw on
    /// null.
    /// </summary>
    public sealed override IEnumerable<IEnumerable<TPart>?> Subitems(TItem? item) => [item is null ? null : [part(item)]];
}

public sealed class EntityInstanceSubitemExtractor_SchoolCrest_SchoolCrestShape()
    : CrestPartExtractor<SchoolCrest, SchoolCrest.Shape>(crest => crest.ShapePart);
public sealed class EntityInstanceSubitemExtractor_SchoolCrest_SchoolCrestMask()
    : CrestPartExtractor<SchoolCrest, SchoolCrest.Mask>(crest => crest.MaskPart);
public sealed class EntityInstanceSubitemExtractor_SchoolCrest_SchoolCrestAccessory()
    : CrestPartExtractor<SchoolCrest, SchoolCrest.Accessory>(crest => crest.AccessoryPart);
public sealed class EntityInstanceSubitemExtractor_SchoolCrest_SchoolCrestEmblem()
    : CrestPartExtractor<SchoolCrest, SchoolCrest.Emblem>(crest => crest.EmblemPart);
/// <summary>
/// The owner here is the mask, so the selector receives a mask and not the whole crest.
/// </summary>
public sealed class EntityInstanceSubitemExtractor_SchoolCrestMask_SchoolCrestGradient()
    : CrestPartExtractor<SchoolCrest.Mask, SchoolCrest.Gradient>(mask => mask.SubGradient);
public sealed class EntityInstanceSubitemExtractor_SchoolCrestMask_SchoolCrestTexture()
    : CrestPartExtractor<SchoolCrest.Mask, SchoolCrest.Texture>(mask => mask.SubTexture);

/// <summary>The single slot of a part, which needs no layout file.</summary>
/// <param name="size">The part's width and height as fractions of the crest's.</param>
public abstract class CrestPartContainer<TPart>(float size = 1) : EntityInstanceContainer<TPart>
{
    /// <summary>
    /// Each read builds a new layout with one slot, so a change made to a returned layout is not
    /// kept. Only the scale is set; the slot's other values stay at their defaults.
    /// </summary>
    public sealed override EntityLayoutContainer LayoutContainer => new() { Container = [new() { LocalScale = new(size) }] };

    /// <summary>No slot is of this class, so that the part takes the one for all classes.</summary>
    public sealed override ushort ClassOf(TPart part) => 1;
}

public sealed class EntityInstanceContainer_SchoolCrestShape : CrestPartContainer<SchoolCrest.Shape>;
public sealed class EntityInstanceContainer_SchoolCrestMask : CrestPartContainer<SchoolCrest.Mask>;
public sealed class EntityInstanceContainer_SchoolCrestAccessory : CrestPartContainer<SchoolCrest.Accessory>;
/// <summary>
/// The one part that does not fill its owner: at 0.42, a crest 100 units wide gets an emblem 42
/// wide. The other containers keep the default of 1.
/// </summary>
public sealed class EntityInstanceContainer_SchoolCrestEmblem() : CrestPartContainer<SchoolCrest.Emblem>(size: 0.42f);
public sealed class EntityInstanceContainer_SchoolCrestGradient : CrestPartContainer<SchoolCrest.Gradient>;
public sealed class EntityInstanceContainer_SchoolCrestTexture : CrestPartContainer<SchoolCrest.Texture>;

/// <summary>
/// The constraint to respect is the pairing: the first argument matches the part type of the
/// extractor and container above, the second is what presents it.
/// </summary>
public sealed class EntityInstanceCollection_SchoolCrestShape_UISchoolCrestShapeEntityInstance
    : EntityInstanceCollection<SchoolCrest.Shape, UISchoolCrestShapeEntityInstance>;
public sealed class EntityInstanceCollection_SchoolCrestMask_UISchoolCrestMaskEntityInstance
    : EntityInstanceCollection<SchoolCrest.Mask, UISchoolCrestMaskEntityInstance>;
public sealed class EntityInstanceCollection_SchoolCrestAccessory_UISchoolCrestAccessoryEntityInstance
    : EntityInstanceCollection<SchoolCrest.Accessory, UISchoolCrestAccessoryEntityInstance>;
public sealed class EntityInstanceCollection_SchoolCrestEmblem_UISchoolCrestEmblemEntityInstance
    : EntityInstanceCollection<SchoolCrest.Emblem, UISchoolCrestEmblemEntityInstance>;
public sealed class EntityInstanceCollection_SchoolCrestGradient_UISchoolCrestGradientEntityInstance
    : EntityInstanceCollection<SchoolCrest.Gradient, UISchoolCrestGradientEntityInstance>;
public sealed class EntityInstanceCollection_SchoolCrestTexture_UISchoolCrestTextureEntityInstance
    : EntityInstanceCollection<SchoolCrest.Texture, UISchoolCrestTextureEntityInstance>;
