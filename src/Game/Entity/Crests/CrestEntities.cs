/*
 * Shows a crest as a tree of pooled entities: the crest entity creates one child group per part,
 * and its mask child in turn creates the texture and the gradient. Each entity first runs Init on
 * its components, which creates the children, and then Present, which makes it visible. The mask's
 * sprite presenter acts in that second step, handing its picture to the Mask component. Kit.Crest
 * wraps the whole in an object that creates its crest once.
 */
namespace Game;

/// <summary>A school's crest, drawn by its parts: what the mask cuts out, the outline, the emblem and the accessory.</summary>
public sealed class UISchoolCrestEntityInstance : UIEntityInstance<EntityInstancePresenter_SchoolCrest, SpriteProvider_SchoolCrest>
{
    /// <summary>
    /// Components run in list order, so each group of three must stay in sequence: the extractor
    /// picks the part's record, the container has its place, and the collection creates the child
    /// from both.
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

/// <summary>Texture and gradient, cut to the crest's shape.</summary>
public sealed class UISchoolCrestMaskEntityInstance : UIEntityInstance<EntityInstancePresenter_SchoolCrestMask, SpriteProvider_SchoolCrestMask>
{
    /// <summary>
    /// The Mask starts without a shape and must be on this same object, because the sprite
    /// presenter looks it up there during Present.
    /// </summary>
    protected override IPart[] Behaviour() =>
    [
        new Mask(null),
        new UIEntitySpritePresenter_SchoolCrestMask(),
        new EntityInstanceSubitemExtractor_SchoolCrestMask_SchoolCrestTexture(),
        new EntityInstanceContainer_SchoolCrestTexture(),
        new EntityInstanceCollection_SchoolCrestTexture_UISchoolCrestTextureEntityInstance(),
        new EntityInstanceSubitemExtractor_SchoolCrestMask_SchoolCrestGradient(),
        new EntityInstanceContainer_SchoolCrestGradient(),
        new EntityInstanceCollection_SchoolCrestGradient_UISchoolCrestGradientEntityInstance()
    ];
}

/// <summary>Cuts the entity's children to its picture instead of showing the picture.</summary>
public sealed class UIEntitySpritePresenter_SchoolCrestMask : UIEntitySpritePresenter
{
    public override void Present()
    {
        // Runs first, so that the picture read below is the one presented for the current record
        // and not that of a pooled entity's previous one.
        base.Present();
        Owner.Get<Mask>().Shape = UIImage.Picture;
        // Only the image turns transparent; the mask keeps the picture as its shape, so the
        // texture and gradient remain visible inside it.
        UIImage.Alpha = 0;
    }
}

public static partial class Kit
{
    /// <summary>A crest that never changes.</summary>
    public static SceneObject Crest(SchoolCrest crest, float width) =>
        Box("Crest").Size(width, width)[new EntityPresentationSchoolCrestUI(), new UnchangingCrest(crest)];

    /// <summary>
    /// Needs an EntityPresentationSchoolCrestUI on the same object, which Kit.Crest adds before it.
    /// </summary>
    sealed class UnchangingCrest(SchoolCrest crest) : GameComponent
    {
        protected override void Created() => Owner.Get<EntityPresentationSchoolCrestUI>().Create(crest);
    }
}
