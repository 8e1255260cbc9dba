namespace Game;

// An item of the shop, or a rare item that looks like one.

public sealed class EntityInstancePresenter_StoreItem : EntityInstancePresenter<StoreItem>;

public sealed class SpriteProvider_StoreItem : SpriteProviderGeneric<StoreItem>
{
    public override string SpritePath => EntityPaths.SpritePath(Element ?? (Item)Entity.GetPresenterElement<RareItem>()!);
}

public sealed class UIStoreItemEntityInstance : UIEntityInstance<EntityInstancePresenter_StoreItem, SpriteProvider_StoreItem>
{
    protected override IPart[] Behaviour() => [new EntityInstancePresenter_RareItem(), new UIEntitySpritePresenter()];
}

public sealed class EntityPresentationStoreItemUI : EntityPresentation<StoreItem, UIStoreItemEntityInstance>;
public sealed class EntityPresentationLegendsWallItemUI : EntityPresentation<RareItem, UIStoreItemEntityInstance>;
