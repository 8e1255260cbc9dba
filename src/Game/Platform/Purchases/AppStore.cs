namespace Game;

/// <summary>The device's app store. A purchase stays with the store, which delivers it again at later starts, until it is confirmed.</summary>
public interface IAppStore
{
    /// <summary>Opens the store for these products. The answer goes to the listener, and later each purchase.</summary>
    void Initialize(IEnumerable<(string ProductId, AppStoreProductType Type)> catalogue, IAppStoreListener listener);

    /// <summary>Null if the store does not sell the product.</summary>
    AppStoreProduct? Find(string productId);

    void Purchase(AppStoreProduct product);

    /// <summary>Ends the pending purchase of the product, if there is one.</summary>
    void ConfirmPendingPurchase(string productId);
}

public interface IAppStoreListener
{
    void OnInitialized(IAppStore controller);
    void OnInitializeFailed(AppStoreFailure reason);

    /// <summary>Takes a delivered purchase, whose receipt is set.</summary>
    AppStoreDelivery ProcessPurchase(AppStoreProduct purchase);

    void OnPurchaseFailed(AppStoreProduct product, AppStoreFailure reason);
}

public enum AppStoreProductType { Consumable, NonConsumable, Subscription }

public enum AppStoreDelivery { Complete, Pending }

public enum AppStoreFailure
{
    PurchasingUnavailable, ExistingPurchasePending, ProductUnavailable, SignatureInvalid, UserCancelled, PaymentDeclined,
    DuplicateTransaction, Unknown
}

/// <param name="LocalizedPriceString">The price with its currency sign, as the store writes it.</param>
public sealed record AppStoreProduct(
    string Id, AppStoreProductType Type, decimal LocalizedPrice, string LocalizedPriceString, string IsoCurrencyCode,
    Term LocalizedTitle, Term LocalizedDescription)
{
    /// <summary>The product's latest purchase; empty before one.</summary>
    public string TransactionId { get; init; } = "";

    /// <summary>A <see cref="StoreReceipt"/> as JSON; empty without a purchase.</summary>
    public string Receipt { get; init; } = "";
}

public static class ProductTypeExtension
{
    /// <summary>The store's type of the same name; consumable for a type that the store does not know.</summary>
    public static AppStoreProductType ToStoreType(this MobileProductType type) => type switch
    {
        MobileProductType.NonConsumable => AppStoreProductType.NonConsumable,
        MobileProductType.Subscription => AppStoreProductType.Subscription,
        _ => AppStoreProductType.Consumable
    };
}
