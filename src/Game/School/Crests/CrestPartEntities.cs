/*
 * Defines what the parts of a crest need to be drawn, under a parent or alone. The generic bases
 * hold the shared rules, and the sealed types mainly fix a part type and a selector. A parent
 * entity's extractor picks the part, the container gives it a single slot, and the collection
 * names the child entity, whose sprite provider turns the part's kind into a picture. Shape,
 * emblem and accessory are read from the crest, texture and gradient from its mask. The
 * EntityPresentation types skip the parent and show one part by itself.
 */
namespace Game;

// The parts of a crest. Each is a child entity that covers its parent, the crest or its mask, and can also be shown by itself.

public abstract class CrestPartExtractor<TItem, TPart>(Func<TItem, TPart> part) : EntityInstanceSubitemExtractor<TItem, TPart>
{
    /// <summary>
    /// Yields one group in either case: an item gives a group with its one part, and null gives a
    /// null group. The selector is therefore not called with null.
    /// </summary>
    public sealed override IEnumerable<IEnumerable<TPart>?> Subitems(TItem? item) => [item is null ? null : [part(item)]];
}

/// <summary>The single slot of a part, which needs no layout file.</summary>
/// <param name="size">The part's width and height as fractions of the crest's.</param>
public abstract class CrestPartContainer<TPart>(float size = 1) : EntityInstanceContainer<TPart>
{
    /// <summary>
    /// Builds a new layout at each read, with a single slot scaled by size; 1 covers the parent.
    /// </summary>
    public sealed override EntityLayoutContainer LayoutContainer => new() { Container = [new() { LocalScale = new(size) }] };

    /// <summary>No slot is of this class, so that the part takes the one for all classes.</summary>
    public sealed override ushort ClassOf(TPart part) => 1;
}

/// <summary>A single part of a crest. A part without a picture shows nothing.</summary>
public abstract class SpriteProvider_SchoolCrestPart<T>(Func<T, string> path) : SpriteProviderGeneric<T>(path) where T : SchoolCrest.CrestPart
{
    /// <summary>
    /// The mask's provider does not derive from this class, so it keeps the default of
    /// SpriteProviderGeneric.
    /// </summary>
    public override Picture Default => Art.Find(EntityPaths.PathsAsset.Invisible);
}

/// <summary>
/// Adds a way in from a whole crest to the inherited Create, which takes the part itself. Shop
/// entries use the inherited one, as an offer holds a part but no crest.
/// </summary>
public abstract class EntityPresentationCrestPart<TPart, TEntity>(Func<SchoolCrest, TPart> part) : EntityPresentation<TPart, TEntity>
    where TEntity : EntityInstance, new()
{
    /// <summary>Shows only this part of a crest.</summary>
    public void Create(SchoolCrest crest, int layer) => Create(part(crest), layer);
}

public static partial class EntityPaths
{
    /// <summary>
    /// The kind is the picture's name: shape 2 asks for "2" under the shape root. Renumbering kinds
    /// without renaming the pictures would break the link.
    /// </summary>
    public static string ShapeSpritePath(SchoolCrest.Shape shape) => Sprite(PathsAsset.CrestShapePathRoot, $"{shape.Kind}");
    public static string TextureSpritePath(SchoolCrest.Texture texture) => Sprite(PathsAsset.CrestTexturePathRoot, $"{texture.Kind}");
    /// <summary>
    /// The gradient's kind follows the shape, so each shape has its own shade. While it is off the
    /// kind is 0, and the picture asked for is "0".
    /// </summary>
    public static string GradientSpritePath(SchoolCrest.Gradient gradient) => Sprite(PathsAsset.CrestGradientPathRoot, $"{gradient.Kind}");
    public static string EmblemSpritePath(SchoolCrest.Emblem emblem) => Sprite(PathsAsset.CrestEmblemPathRoot, $"{emblem.Kind}");
    /// <summary>
    /// Joins both kinds with a dot: accessory 3 on shape 2 is "3.2". ShapeKind must match the
    /// crest's shape, which SetShape sees to.
    /// </summary>
    public static string AccessorySpritePath(SchoolCrest.Accessory accessory) =>
        Sprite(PathsAsset.CrestAccessoryPathRoot, $"{accessory.Kind}.{accessory.ShapeKind}");
}

// The outline.
public sealed class EntityInstancePresenter_SchoolCrestShape : EntityInstancePresenter<SchoolCrest.Shape>;
public sealed class SpriteProvider_SchoolCrestShape() : SpriteProvider_SchoolCrestPart<SchoolCrest.Shape>(EntityPaths.ShapeSpritePath);
public sealed class UISchoolCrestShapeEntityInstance : UIEntityInstance<EntityInstancePresenter_SchoolCrestShape, SpriteProvider_SchoolCrestShape>;
public sealed class EntityPresentationSchoolCrestShapeUI()
    : EntityPresentationCrestPart<SchoolCrest.Shape, UISchoolCrestShapeEntityInstance>(crest => crest.ShapePart);
public sealed class EntityInstanceSubitemExtractor_SchoolCrest_SchoolCrestShape()
    : CrestPartExtractor<SchoolCrest, SchoolCrest.Shape>(crest => crest.ShapePart);
/// <summary>
/// Full size like the mask's container, so outline and mask cover the same area.
/// </summary>
public sealed class EntityInstanceContainer_SchoolCrestShape : CrestPartContainer<SchoolCrest.Shape>;
public sealed class EntityInstanceCollection_SchoolCrestShape_UISchoolCrestShapeEntityInstance
    : EntityInstanceCollection<SchoolCrest.Shape, UISchoolCrestShapeEntityInstance>;

// The emblem.
public sealed class EntityInstancePresenter_SchoolCrestEmblem : EntityInstancePresenter<SchoolCrest.Emblem>;
public sealed class SpriteProvider_SchoolCrestEmblem() : SpriteProvider_SchoolCrestPart<SchoolCrest.Emblem>(EntityPaths.EmblemSpritePath);
public sealed class UISchoolCrestEmblemEntityInstance : UIEntityInstance<EntityInstancePresenter_SchoolCrestEmblem, SpriteProvider_SchoolCrestEmblem>;
public sealed class EntityPresentationSchoolCrestEmblemUI()
    : EntityPresentationCrestPart<SchoolCrest.Emblem, UISchoolCrestEmblemEntityInstance>(crest => crest.EmblemPart);
public sealed class EntityInstanceSubitemExtractor_SchoolCrest_SchoolCrestEmblem()
    : CrestPartExtractor<SchoolCrest, SchoolCrest.Emblem>(crest => crest.EmblemPart);
/// <summary>
/// Smaller than the other parts: in a crest 100 wide the emblem is 42 wide.
/// </summary>
public sealed class EntityInstanceContainer_SchoolCrestEmblem() : CrestPartContainer<SchoolCrest.Emblem>(size: 0.42f);
public sealed class EntityInstanceCollection_SchoolCrestEmblem_UISchoolCrestEmblemEntityInstance
    : EntityInstanceCollection<SchoolCrest.Emblem, UISchoolCrestEmblemEntityInstance>;

// The accessory.
public sealed class EntityInstancePresenter_SchoolCrestAccessory : EntityInstancePresenter<SchoolCrest.Accessory>;
public sealed class SpriteProvider_SchoolCrestAccessory() : SpriteProvider_SchoolCrestPart<SchoolCrest.Accessory>(EntityPaths.AccessorySpritePath);
public sealed class UISchoolCrestAccessoryEntityInstance
    : UIEntityInstance<EntityInstancePresenter_SchoolCrestAccessory, SpriteProvider_SchoolCrestAccessory>;
public sealed class EntityPresentationSchoolCrestAccessoryUI()
    : EntityPresentationCrestPart<SchoolCrest.Accessory, UISchoolCrestAccessoryEntityInstance>(crest => crest.AccessoryPart);
public sealed class EntityInstanceSubitemExtractor_SchoolCrest_SchoolCrestAccessory()
    : CrestPartExtractor<SchoolCrest, SchoolCrest.Accessory>(crest => crest.AccessoryPart);
/// <summary>
/// Full size, so the place of the accessory on the crest is decided within its picture.
/// </summary>
public sealed class EntityInstanceContainer_SchoolCrestAccessory : CrestPartContainer<SchoolCrest.Accessory>;
public sealed class EntityInstanceCollection_SchoolCrestAccessory_UISchoolCrestAccessoryEntityInstance
    : EntityInstanceCollection<SchoolCrest.Accessory, UISchoolCrestAccessoryEntityInstance>;

// The texture, cut to the shape.
public sealed class EntityInstancePresenter_SchoolCrestTexture : EntityInstancePresenter<SchoolCrest.Texture>;
public sealed class SpriteProvider_SchoolCrestTexture() : SpriteProvider_SchoolCrestPart<SchoolCrest.Texture>(EntityPaths.TextureSpritePath);
public sealed class UISchoolCrestTextureEntityInstance
    : UIEntityInstance<EntityInstancePresenter_SchoolCrestTexture, SpriteProvider_SchoolCrestTexture>;
/// <summary>
/// Alone, the texture has no mask entity above it and shows uncut.
/// </summary>
public sealed class EntityPresentationSchoolCrestTextureUI()
    : EntityPresentationCrestPart<SchoolCrest.Texture, UISchoolCrestTextureEntityInstance>(crest => crest.TexturePart);
/// <summary>
/// Takes the mask, not the crest, as its parent item. SubTexture is the very object in the crest's
/// TexturePart, so a new texture kind needs no change to the mask.
/// </summary>
public sealed class EntityInstanceSubitemExtractor_SchoolCrestMask_SchoolCrestTexture()
    : CrestPartExtractor<SchoolCrest.Mask, SchoolCrest.Texture>(mask => mask.SubTexture);
public sealed class EntityInstanceContainer_SchoolCrestTexture : CrestPartContainer<SchoolCrest.Texture>;
public sealed class EntityInstanceCollection_SchoolCrestTexture_UISchoolCrestTextureEntityInstance
    : EntityInstanceCollection<SchoolCrest.Texture, UISchoolCrestTextureEntityInstance>;

// The shade over the texture.
public sealed class EntityInstancePresenter_SchoolCrestGradient : EntityInstancePresenter<SchoolCrest.Gradient>;
public sealed class SpriteProvider_SchoolCrestGradient() : SpriteProvider_SchoolCrestPart<SchoolCrest.Gradient>(EntityPaths.GradientSpritePath);
public sealed class UISchoolCrestGradientEntityInstance
    : UIEntityInstance<EntityInstancePresenter_SchoolCrestGradient, SpriteProvider_SchoolCrestGradient>;
/// <summary>
/// Reads the gradient from the crest directly; it is the same object that the mask holds as
/// SubGradient.
/// </summary>
public sealed class EntityPresentationSchoolCrestGradientUI()
    : EntityPresentationCrestPart<SchoolCrest.Gradient, UISchoolCrestGradientEntityInstance>(crest => crest.GradientPart);
/// <summary>
/// A gradient that is off is handed on as well, with kind 0, rather than left out.
/// </summary>
public sealed class EntityInstanceSubitemExtractor_SchoolCrestMask_SchoolCrestGradient()
    : CrestPartExtractor<SchoolCrest.Mask, SchoolCrest.Gradient>(mask => mask.SubGradient);
public sealed class EntityInstanceContainer_SchoolCrestGradient : CrestPartContainer<SchoolCrest.Gradient>;
public sealed class EntityInstanceCollection_SchoolCrestGradient_UISchoolCrestGradientEntityInstance
    : EntityInstanceCollection<SchoolCrest.Gradient, UISchoolCrestGradientEntityInstance>;
