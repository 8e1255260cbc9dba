namespace Game;

/// <summary>
/// Each purchase's token is stored on this device until the server has settled the purchase, so neither a lost answer nor the end of the game
/// loses it.
/// </summary>
partial class IAPManager
{
    /// <summary>The application's name for the store.</summary>
    const string PackageId = "example.thornwick";

    Routine? incompletePurchaseCheck;

    /// <summary>Whether the current connection is logged in.</summary>
    bool authorized;

    /// <summary>Seconds between two attempts to have unsettled purchases verified. The first attempt comes after two such periods.</summary>
    public float checkIncompletePurchasePeriod { get; init; } = 60;

    static string CachedPurchaseName(string productId) => $"Purchase_{productId}";

    /// <summary>The token of the product's unsettled purchase; empty if there is none.</summary>
    static string StoredToken(string productId) => Service<Preferences>().GetString(CachedPurchaseName(productId));

    static void StoreToken(string productId, string token)
    {
        Service<Preferences>().SetString(CachedPurchaseName(productId), token);
        Service<Preferences>().Save();
    }

    /// <summary>Also called for a purchase of an earlier run that was not confirmed.</summary>
    public AppStoreDelivery ProcessPurchase(AppStoreProduct purchase)
    {
        var token = StoreReceipt.TokenOf(purchase.Receipt);
        if (token == "")
        {
            Log.Warning($"The receipt of {purchase.Id} is broken");
            OnPurchaseFailed(purchase, AppStoreFailure.SignatureInvalid);
            return AppStoreDelivery.Pending;
        }
        purchaseInProcess![purchase.Id] = true;
        StoreToken(purchase.Id, token);
        StartRoutine(Verify(purchase.Id, token));
        return AppStoreDelivery.Pending;
    }

    /// <summary>Has the server verify the purchase as soon as the player is logged in. A call that fails counts as pending.</summary>
    IEnumerator<Wait> Verify(string productId, string token)
    {
        while (!Hub.Connected)
        {
            authorized = false;
            yield return Wait.Frame;
        }
        yield return Wait.Until(() => authorized);

        var result = VerificationResult.Pending;
        var call = DecideProductListType(productId) == ProductListType.Lixi
            ? Hub.VerifyLixiReceipt(PlatformId, PackageId, productId, token)
            : Hub.VerifyReceipt(PlatformId, PackageId, productId, token);
        if (call is not null) yield return Wait.For(TaskCoroutine.Get(call, answer => result = answer)); // null during the tutorial
        if (StoredToken(productId) == token) OnReceiptVerificationResult(productId, result); // otherwise another answer has settled it
    }

    /// <summary>Ignores an answer about a purchase that is settled already.</summary>
    public void OnReceiptVerificationResult(string productId, VerificationResult result)
    {
        Debug.Log(this, $"{productId}: {result}");
        if (!IsInitialized() || StoredToken(productId) == "") return;
        var description = Describe(productId);
        switch (result)
        {
            case VerificationResult.Success:
                CompletePurchase(productId);
                Purchases.PurchasingSucceeded?.Invoke(description);
                break;
            case VerificationResult.Failed:
                CompletePurchase(productId);
                Purchases.PurchasingFailed?.Invoke(description);
                break;
            default:
                RestartCheckingIncompletePurchases();
                Purchases.PurchasingUnsettled?.Invoke(productId);
                break;
        }
    }

    void CompletePurchase(string productId)
    {
        store!.ConfirmPendingPurchase(productId);
        StoreToken(productId, "");
        purchaseInProcess![productId] = false;
    }

    void RestartCheckingIncompletePurchases()
    {
        if (incompletePurchaseCheck is not { IsRunning: true }) incompletePurchaseCheck = StartRoutine(CheckIncompletePurchases());
    }

    IEnumerator<Wait> CheckIncompletePurchases()
    {
        yield return Wait.Seconds(checkIncompletePurchasePeriod);
        for (var isAnyLeft = true; isAnyLeft;)
        {
            yield return Wait.Seconds(checkIncompletePurchasePeriod);
            Debug.Log(this, "Start check");
            isAnyLeft = false;
            foreach (var productId in AllProducts.Select(product => product.ProductId))
            {
                if (StoredToken(productId) is not { Length: > 0 } token) continue;
                Debug.Log(this, $"Processing incomplete purchase: {productId}");
                isAnyLeft = true;
                StartRoutine(Verify(productId, token));
            }
        }
    }
}
