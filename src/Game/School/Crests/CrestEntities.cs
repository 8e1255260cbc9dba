/*
 * Draws a whole crest as one entity with child entities. EntityPresentationSchoolCrestUI is given
 * a SchoolCrest and shows it as a UISchoolCrestEntityInstance, whose own picture is invisible. The
 * behaviour of that entity splits the crest into mask, shape, emblem and accessory and gives each
 * a child entity. Kit.Crest wraps this for a crest that is shown but not edited.
 */
namespace Game;

public sealed class EntityInstancePresenter_SchoolCrest : EntityInstancePresenter<SchoolCrest>;

/// <summary>Nothing: the parts of the crest draw it.</summary>
public sealed class SpriteProvider_SchoolCrest : SpriteProviderGeneric<SchoolCrest>
{
    public override Picture GetSprite() => Art.Find(EntityPaths.PathsAsset.Invisible);
}

/// <summary>A school's crest, drawn by its parts: what the mask cuts out, the outline, the emblem and the accessory.</summary>
public sealed class UISchoolCrestEntityInstance : UIEntityInstance<EntityInstancePresenter_SchoolCrest, SpriteProvider_SchoolCrest>
{
    /// <summary>
    /// A part takes three entries: an extractor that reads it from the crest, a container with its
    /// slot, and a collection typed to its child entity. Texture and gradient are absent because
    /// they hang under the mask.
    /// </summary>
    protected override IPart[] Behaviour() =>
    [
        new UIEntitySpritePresenter(),
        new EntityInstanceSubitemExtractor_SchoolCrest_SchoolCrestMask(),
        new EntityInstanceContainer_SchoolCrestMask(),
        new EntityInstanceCollection_SchoolCrestMask_UISchoolCrestMaskEntityInstance(),
        new EntityInstanceSubitemExtractor_SchoolCrest_SchoolCrestShape(),
        new EntityInstanceContainer_SchoolCrestShape(),
        new EntityInstanceCollection_SchoolCrestShape_UISchoolCrestShapeEntityInstance(),
        new EntityInstanceSubitemExtractor_SchoolCrest_SchoolCrestEmblem(),
        new EntityInstanceContainer_SchoolCrestEmblem(),
        new EntityInstanceCollection_SchoolCrestEmblem_UISchoolCrestEmblemEntityInstance(),
        new EntityInstanceSubitemExtractor_SchoolCrest_SchoolCrestAccessory(),
        new EntityInstanceContainer_SchoolCrestAccessory(),
        new EntityInstanceCollection_SchoolCrestAccessory_UISchoolCrestAccessoryEntityInstance()
    ];
}

public sealed class EntityPresentationSchoolCrestUI : EntityPresentation<SchoolCrest, UISchoolCrestEntityInstance>;

public static partial class Kit
{
    /// <summary>A crest that never changes.</summary>
    public static SceneObject Crest(SchoolCrest crest, float width) =>
        Box("Crest").Size(width, width)[new EntityPresentationSchoolCrestUI(), new UnchangingCrest(crest)];

    sealed class UnchangingCrest(SchoolCrest crest) : GameComponent
    {
        /// <summary>
        /// Needs the presentation on the same owner. It hands over the crest once, so later changes
        /// to it are not passed on.
        /// </summary>
        protected override void Created() => Owner.Get<EntityPresentationSchoolCrestUI>().Create(crest);
    }
}
