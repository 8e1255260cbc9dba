/*
 * Connects item classes to their pictures, from the sprite path through the provider to the
 * presentation that the filter entries use.
 */
namespace Game;

public static partial class EntityPaths
{
    /// <summary>
    /// The class value itself names the sprite, so class 3 looks for "3".
    /// </summary>
    public static string SpritePath(ItemClass itemClass) => Sprite(PathsAsset.ItemClassPathRoot, $"{itemClass.Class}");
}

public sealed class EntityInstancePresenter_ItemClass : EntityInstancePresenter<ItemClass>;
public sealed class SpriteProvider_ItemClass() : SpriteProviderGeneric<ItemClass>(EntityPaths.SpritePath);
public sealed class UIItemClassEntityInstance : UIEntityInstance<EntityInstancePresenter_ItemClass, SpriteProvider_ItemClass>;
public sealed class EntityPresentationItemClassUI : EntityPresentation<ItemClass, UIItemClassEntityInstance>;
