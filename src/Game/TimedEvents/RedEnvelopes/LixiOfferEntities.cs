namespace Game;

public static partial class EntityPaths
{
    public static string LixiSpritePath(PremiumShopItem product) => Sprite(PathsAsset.LixiStoreLixiPathRoot, $"{product.StoreProduct.Kind}");
    public static string SpritePath(LixiExchangeOfferProduct offer) => Sprite(PathsAsset.LixiStoreCrystalsPathRoot, $"{offer.OfferId}");
}

// Lixi for money.
public sealed class SpriteProvider_LixiShopItem() : SpriteProviderGeneric<PremiumShopItem>(EntityPaths.LixiSpritePath);
public sealed class UILixiShopItemEntityInstance : UIEntityInstance<EntityInstancePresenter<PremiumShopItem>, SpriteProvider_LixiShopItem>;
public sealed class EntityPresentationLixiShopItemUI : EntityPresentation<PremiumShopItem, UILixiShopItemEntityInstance>;

// Gems for lixi.
public sealed class EntityInstancePresenter_LixiExchangeOfferProduct : EntityInstancePresenter<LixiExchangeOfferProduct>;
public sealed class SpriteProvider_LixiExchangeOfferProduct() : SpriteProviderGeneric<LixiExchangeOfferProduct>(EntityPaths.SpritePath);
public sealed class UILixiExchangeOfferProductEntityInstance
    : UIEntityInstance<EntityInstancePresenter_LixiExchangeOfferProduct, SpriteProvider_LixiExchangeOfferProduct>;
public sealed class EntityPresentationLixiExchangeOfferProductUI
    : EntityPresentation<LixiExchangeOfferProduct, UILixiExchangeOfferProductEntityInstance>;
