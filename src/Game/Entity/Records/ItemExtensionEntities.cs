namespace Game;

public static partial class EntityPaths
{
    /// <summary>An extension that fits every kind of an item class has "U" (universal) in place of the item type.</summary>
    public static string SpritePath(ItemExtension extension)
    {
        var type = extension.CompatibleItemKind == 0 ? "U" : $"{extension.CompatibleItemType:D}";
        return Sprite(PathsAsset.ExtensionPathRoot, $"{extension.CompatibleItemClass}/{type}/{extension.CompatibleItemKind}")
            + $"/{extension.Class}/{extension.Kind}/{Math.Max((byte)1, extension.ViewLevel)}";
    }
}

public sealed class EntityInstancePresenter_ItemExtension : EntityInstancePresenter<ItemExtension>;
public sealed class SpriteProvider_ItemExtension() : SpriteProviderGeneric<ItemExtension>(EntityPaths.SpritePath);
public sealed class UIItemExtensionEntityInstance : UIEntityInstance<EntityInstancePresenter_ItemExtension, SpriteProvider_ItemExtension>;
public sealed class EntityPresentationItemExtensionUI : EntityPresentation<ItemExtension, UIItemExtensionEntityInstance>;

public sealed class EntityInstancePresenter_StoreItemExtension : EntityInstancePresenter<StoreItemExtension>;
public sealed class SpriteProvider_StoreItemExtension() : SpriteProviderGeneric<StoreItemExtension>(EntityPaths.SpritePath);
public sealed class UIStoreItemExtensionEntityInstance
    : UIEntityInstance<EntityInstancePresenter_StoreItemExtension, SpriteProvider_StoreItemExtension>;
public sealed class EntityPresentationStoreItemExtensionUI : EntityPresentation<StoreItemExtension, UIStoreItemExtensionEntityInstance>;

/// <summary>An extension attached to an item in the world.</summary>
public sealed class WorldItemExtensionEntityInstance : WorldEntityInstance<EntityInstancePresenter_ItemExtension, SpriteProvider_ItemExtension>
{
    protected override EntityComponent[] Behaviour() => [new WorldInteractableControlComponent()];
}

// The extensions on an item, in the world and in windows.
public sealed class EntityInstanceSubitemExtractor_Item_ItemExtension : EntityInstanceSubitemExtractor<Item, ItemExtension>
{
    public override IEnumerable<IEnumerable<ItemExtension>?> Subitems(Item? item) => [item?.Extensions];
}

public class EntityInstanceContainer_ItemExtension : EntityInstanceContainer<ItemExtension>
{
    public Item? Element => ParentElement<Item>();
    public override string LayoutContainerPath => Element is { } item ? EntityPaths.LayoutPath(item) : "";
    public override ushort ClassOf(ItemExtension extension) => extension.Class;
}

public sealed class EntityInstanceCollection_ItemExtension_WorldItemExtensionEntityInstance
    : EntityInstanceCollection<ItemExtension, WorldItemExtensionEntityInstance>;
public sealed class EntityInstanceCollection_ItemExtension_UIItemExtensionEntityInstance
    : EntityInstanceCollection<ItemExtension, UIItemExtensionEntityInstance>;
