namespace Game;

/// <summary>Something that costs real money, with the price that the device's store tells.</summary>
public sealed record PremiumShopItem(MobileStoreProduct StoreProduct, string LocalizedPriceString);
