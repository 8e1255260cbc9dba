namespace Game;

public static partial class EntityPaths
{
    public static string SpritePath(ItemModifier modifier) => Sprite(PathsAsset.ModifierPathRoot, $"{(byte)modifier.Kind}");
}

public sealed class EntityInstancePresenter_ItemModifier : EntityInstancePresenter<ItemModifier>;
public sealed class SpriteProvider_ItemModifier() : SpriteProviderGeneric<ItemModifier>(EntityPaths.SpritePath);
public sealed class UIItemModifierEntityInstance : UIEntityInstance<EntityInstancePresenter_ItemModifier, SpriteProvider_ItemModifier>;
public sealed class EntityPresentationItemModifierUI : EntityPresentation<ItemModifier, UIItemModifierEntityInstance>;

public sealed class EntityInstancePresenter_StoreItemModifier : EntityInstancePresenter<StoreItemModifier>;
public sealed class SpriteProvider_StoreItemModifier() : SpriteProviderGeneric<StoreItemModifier>(EntityPaths.SpritePath);
public sealed class UIStoreItemModifierEntityInstance : UIEntityInstance<EntityInstancePresenter_StoreItemModifier, SpriteProvider_StoreItemModifier>;
public sealed class EntityPresentationStoreItemModifierUI : EntityPresentation<StoreItemModifier, UIStoreItemModifierEntityInstance>;
