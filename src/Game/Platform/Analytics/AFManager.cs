using System.Globalization;

namespace Game;

/// <summary>Reports purchases, reached levels and watched videos, by which the effect of an advertisement would be measured.</summary>
public sealed class AFManager : ServiceProvider<AFManager>
{
    const string purchasedKey = "PurchasedAtLeastOnce", levelKey = "PreviousLevel";

    /// <summary>Whether the first purchase on this device has been reported.</summary>
    public bool PurchasedOnce
    {
        get => Service<Preferences>().GetInt(purchasedKey) != 0;
        set
        {
            Service<Preferences>().SetInt(purchasedKey, value ? 1 : 0);
            Service<Preferences>().Save();
        }
    }

    protected override void Created()
    {
        Events<IAPEvents>().PurchasingSucceeded += OnPurchasingSucceeded;
        Events<SystemEvents>().LevelChanged += level =>
        {
            if (Service<HomeAccountDataProvider>().Data is { } account) ReportLevel(account.Id, level);
        };
        Events<SystemEvents>().AccountDataAvailable += account =>
        {
            var before = PreviousLevelOf(account.Id);
            if (before < account.Level) Debug.Log(this, $"User level changed from {before} to {account.Level} while inactive");
            ReportLevel(account.Id, (byte)account.Level);
        };
        Events<AdEvents>().RewardedVideoRewarded += placement => Send("RV_finish", ("Placement", placement));
    }

    void OnPurchasingSucceeded(PremiumShopProductDescription description)
    {
        if (!PurchasedOnce)
        {
            PurchasedOnce = true;
            Send("Unique_PU");
        }
        if (Service<IAPManager>().GetProductById(description.productId) is not { } product) return;
        Send(
            "af_purchase",
            ("af_currency", product.IsoCurrencyCode), ("af_revenue", product.LocalizedPrice.ToString(CultureInfo.InvariantCulture)),
            ("af_quantity", "1"), ("af_content_type", $"{product.Type}"), ("SKU", product.Id), ("TRANSACTION_ID", product.TransactionId));
    }

    /// <summary>Reports each level of a user once, also one that was reached while the user was away.</summary>
    static void ReportLevel(long userId, byte level)
    {
        if (PreviousLevelOf(userId) >= level) return;
        UserValues.Set(levelKey, userId, level);
        Send("Progress", ("Level", $"{level}"), ("Status", "win"));
    }

    /// <summary>The level that was reported last.</summary>
    static byte PreviousLevelOf(long userId) => UserValues.Get(levelKey, userId, (byte)1);

    static void Send(string name, params IEnumerable<(string, object)> parameters) => EventJournal.Send("attribution", name, parameters);
}
