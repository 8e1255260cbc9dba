namespace Game;

/// <summary>Purchases in the device's app store.</summary>
public sealed class IAPEvents : IEventProvider
{
    /// <summary>Requests the purchase of the product with this id.</summary>
    public EVEvent<string>? BuyProduct;

    /// <summary>The store's pay dialog is about to open for this product.</summary>
    public EVEvent<string>? PurchasingInitialized;

    /// <summary>The server has confirmed the purchase and credited it.</summary>
    public EVEvent<PremiumShopProductDescription>? PurchasingSucceeded;

    /// <summary>The server has rejected the purchase.</summary>
    public EVEvent<PremiumShopProductDescription>? PurchasingFailed;

    /// <summary>The store has sold nothing. The second argument is the name of an <see cref="AppStoreFailure"/>.</summary>
    public EVEvent<PremiumShopProductDescription, string>? PurchasingError;

    /// <summary>Whether the store could be opened. A store that failed to open is tried again.</summary>
    public EVEvent<bool>? Initialized;

    /// <summary>The server has not settled the purchase of this product yet, and will be asked again. Others can be bought meanwhile.</summary>
    public EVEvent<string>? PurchasingUnsettled;
}

/// <summary>A product as the store describes it. The texts are empty if the store does not know it.</summary>
public sealed record PremiumShopProductDescription(string productId, Term localizedTitle, Term localizedDescription, string localizedPrice);
