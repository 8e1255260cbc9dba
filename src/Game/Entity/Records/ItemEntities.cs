namespace Game;

public static partial class EntityPaths
{
    public static string SpritePath(Item item) =>
        Sprite(PathsAsset.ItemPathRoot, $"{item.Class}/{item.Type:D}/{item.Kind}/{Math.Max((byte)1, item.ViewLevel)}");

    /// <summary>The places of an item's extensions.</summary>
    public static string LayoutPath(Item item) => Layout(PathsAsset.ItemPathRoot, $"{item.Class}.{item.ViewLevel}");
}

public sealed class EntityInstancePresenter_Item : EntityInstancePresenter<Item>;
public sealed class SpriteProvider_Item() : SpriteProviderGeneric<Item>(EntityPaths.SpritePath);

/// <summary>An item with its extensions.</summary>
public sealed class UIItemEntityInstance : UIEntityInstance<EntityInstancePresenter_Item, SpriteProvider_Item>
{
    protected override IPart[] Behaviour() =>
    [
        new UIEntitySpritePresenter(),
        new EntityInstanceSubitemExtractor_Item_ItemExtension(),
        new EntityInstanceContainer_ItemExtension { useAnyClass = true },
        new EntityInstanceCollection_ItemExtension_UIItemExtensionEntityInstance(),
        new UIInteractableControlComponent()
    ];
}

public sealed class EntityPresentationItemUI : EntityPresentation<Item, UIItemEntityInstance>;
