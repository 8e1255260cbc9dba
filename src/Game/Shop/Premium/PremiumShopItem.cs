using System.Globalization;

namespace Game;

/// <summary>A real-money product with its localized price from the platform's store; empty if the store does not know the product.</summary>
public sealed record PremiumShopItem(MobileStoreProduct StoreProduct, string LocalizedPriceString)
{
    /// <summary>The amount of premium currency or lixi that the product grants. The server writes numbers with a decimal point.</summary>
    public double Value =>
        decimal.TryParse(Amount, CultureInfo.InvariantCulture, out var value) ? (double)value : 0;

    string Amount => StoreProduct.PremiumValue != "" ? StoreProduct.PremiumValue : StoreProduct.LixiValue;
}
