namespace Game;

public static partial class EntityPaths
{
    public static string SpritePath(PremiumShopItem product) => Sprite(PathsAsset.PremiumStoreCrystalsPathRoot, $"{product.StoreProduct.Kind}");
    public static string SpritePath(ExchangeOfferProduct offer) => Sprite(PathsAsset.PremiumStoreCoinsPathRoot, $"{offer.OfferId}");

    /// <summary>The season provides the picture; between seasons it is the default one.</summary>
    public static string SpritePath(SeasonedExchangeOfferProduct offer) =>
        EVGlobal.Instance.Get<SeasonedManager>().CurrentEventSettings?.SeasonedExchangeOfferProductSpritePath(offer) ?? PathsAsset.Default;
}

// Gems for money.
public sealed class EntityInstancePresenter_PremiumShopItem : EntityInstancePresenter<PremiumShopItem>;
public sealed class SpriteProvider_PremiumShopItem() : SpriteProviderGeneric<PremiumShopItem>(EntityPaths.SpritePath);
public sealed class UIPremiumShopItemEntityInstance : UIEntityInstance<EntityInstancePresenter_PremiumShopItem, SpriteProvider_PremiumShopItem>;
public sealed class EntityPresentationPremiumShopItemUI : EntityPresentation<PremiumShopItem, UIPremiumShopItemEntityInstance>;

// Coins for gems.
public sealed class EntityInstancePresenter_ExchangeOfferProduct : EntityInstancePresenter<ExchangeOfferProduct>;
public sealed class SpriteProvider_ExchangeOfferProduct() : SpriteProviderGeneric<ExchangeOfferProduct>(EntityPaths.SpritePath);
public sealed class UIExchangeOfferProductEntityInstance
    : UIEntityInstance<EntityInstancePresenter_ExchangeOfferProduct, SpriteProvider_ExchangeOfferProduct>;
public sealed class EntityPresentationExchangeOfferProductUI : EntityPresentation<ExchangeOfferProduct, UIExchangeOfferProductEntityInstance>;

// The season's currency for gems.
public sealed class EntityInstancePresenter_SeasonedExchangeOfferProduct : EntityInstancePresenter<SeasonedExchangeOfferProduct>;
public sealed class SpriteProvider_SeasonedExchangeOfferProduct() : SpriteProviderGeneric<SeasonedExchangeOfferProduct>(EntityPaths.SpritePath);
public sealed class UISeasonedExchangeOfferProductEntityInstance
    : UIEntityInstance<EntityInstancePresenter_SeasonedExchangeOfferProduct, SpriteProvider_SeasonedExchangeOfferProduct>;
public sealed class EntityPresentationSeasonedExchangeOfferProductUI
    : EntityPresentation<SeasonedExchangeOfferProduct, UISeasonedExchangeOfferProductEntityInstance>;
public sealed class EntitySeasonedPresentationExchangeOfferProductUI
    : EntityPresentation<SeasonedExchangeOfferProduct, UISeasonedExchangeOfferProductEntityInstance>;
