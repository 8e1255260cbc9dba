/*
 * Draws what is cut to the shape of a crest. UISchoolCrestMaskEntityInstance holds a Mask
 * component, and its sprite presenter turns the mask picture into that component's shape. Texture
 * and gradient are children of the same entity, so the cut applies to them but not to outline,
 * emblem or accessory.
 */
namespace Game;

public static partial class EntityPaths
{
    /// <summary>
    /// SetShape keeps the mask's kind equal to the shape's, so shape 3 takes mask picture 3.
    /// </summary>
    public static string MaskSpritePath(SchoolCrest.Mask mask) => Sprite(PathsAsset.CrestMaskPathRoot, $"{mask.Kind}");
}

public sealed class EntityInstancePresenter_SchoolCrestMask : EntityInstancePresenter<SchoolCrest.Mask>;
public sealed class SpriteProvider_SchoolCrestMask() : SpriteProviderGeneric<SchoolCrest.Mask>(EntityPaths.MaskSpritePath);

/// <summary>Cuts the entity's children to its picture instead of showing the picture.</summary>
public sealed class UIEntitySpritePresenter_SchoolCrestMask : UIEntitySpritePresenter
{
    public override void Present()
    {
        // The base must run first, because the picture is read from UIImage afterwards.
        base.Present();
        Owner.Get<Mask>().Shape = UIImage.Picture;
        // Hides the image itself; its picture goes on serving as the mask's shape.
        UIImage.Alpha = 0;
    }
}

/// <summary>Texture and gradient, cut to the crest's shape.</summary>
public sealed class UISchoolCrestMaskEntityInstance : UIEntityInstance<EntityInstancePresenter_SchoolCrestMask, SpriteProvider_SchoolCrestMask>
{
    /// <summary>
    /// The Mask starts without a shape and gets one when the presenter runs, so the two belong
    /// together.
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

// The mask on the crest.
public sealed class EntityInstanceSubitemExtractor_SchoolCrest_SchoolCrestMask()
    : CrestPartExtractor<SchoolCrest, SchoolCrest.Mask>(crest => crest.MaskPart);
public sealed class EntityInstanceContainer_SchoolCrestMask : CrestPartContainer<SchoolCrest.Mask>;
public sealed class EntityInstanceCollection_SchoolCrestMask_UISchoolCrestMaskEntityInstance
    : EntityInstanceCollection<SchoolCrest.Mask, UISchoolCrestMaskEntityInstance>;
