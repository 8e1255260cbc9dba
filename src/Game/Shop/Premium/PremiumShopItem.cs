namespace Game;

/// <summary>A real-money product with its localized price from the platform's store.</summary>
public sealed record PremiumShopItem(MobileStoreProduct StoreProduct, string LocalizedPriceString);
