namespace Game;

/// <summary>
/// Buys products in the device's app store. The server lists the products and credits each purchase after it has verified the purchase's
/// token; <c>IAPManager.Verification.cs</c> asks it to.
/// </summary>
public sealed partial class IAPManager : ServiceProvider<IAPManager>, IFirstStep, IAppStoreListener
{
    /// <summary>The name under which the server knows the store.</summary>
    const string PlatformId = "GooglePlay";

    MobileStoreProduct[]? storeProductList;
    MobileStoreProduct[]? lixiProductList;
    IAppStore? store;
    bool initializing;
    AppStoreFailure? lastFailure;

    /// <summary>
    /// Set when a login is complete. An earlier call would count as the use of an account whose login may still fail. The tutorial has no server
    /// to ask.
    /// </summary>
    bool authorizedOnce;

    /// <summary>For each product, whether its purchase is in progress; null until the products are known.</summary>
    Dictionary<string, bool>? purchaseInProcess;

    public enum ProductListType { None, Regular, Lixi }

    /// <summary>Seconds between two attempts to load the products or to open the store.</summary>
    public float initializationBreakPeriod { get; init; } = 15;

    /// <summary>The premium products with their prices, in the server's order; null until the store is open.</summary>
    public PremiumShopItem[]? ShopItems => ItemsOf(storeProductList);

    /// <summary>The lixi products, like <see cref="ShopItems"/>.</summary>
    public PremiumShopItem[]? LixiItems => ItemsOf(lixiProductList);

    IEnumerable<MobileStoreProduct> AllProducts => (storeProductList ?? []).Concat(lixiProductList ?? []);

    static IAPEvents Purchases => Events<IAPEvents>();

    public bool IsInitialized() => store is not null;

    /// <summary>Whether the store has said that it sells nothing here. False while it has not answered yet.</summary>
    public bool IsClosed => store is null && lastFailure is not null;

    /// <summary>The store's description of the product; null if the store does not sell it or is not open.</summary>
    public AppStoreProduct? GetProductById(string productId) => store?.Find(productId);

    /// <summary>True also for every product until the products are known.</summary>
    public bool IsPurchaseInProgress(string productId) => purchaseInProcess is null || purchaseInProcess.GetValueOrDefault(productId);

    public ProductListType DecideProductListType(string productId) =>
        Lists(storeProductList, productId) ? ProductListType.Regular
        : Lists(lixiProductList, productId) ? ProductListType.Lixi
        : ProductListType.None;

    protected override void Created()
    {
        LocalHub.EvtOnAuthorizationSuccess += _ => authorized = true;
        Service<HomeAccountDataProvider>().CaughtUp += () => authorizedOnce |= Account is { TutorialFinished: true };
        LocalHub.EvtOnReceiptVerificationResult += OnReceiptVerificationResult;
        Purchases.BuyProduct += OnBuyProduct;
    }

    void IFirstStep.FirstStep() => StartRoutine(Initialize());

    IEnumerator<Wait> Initialize()
    {
        yield return Wait.Until(() => authorizedOnce);
        yield return Wait.For(Load(() => LocalHub.GetStoreProductList(PlatformId), products => storeProductList = products));
        yield return Wait.For(Load(() => LocalHub.GetStoreLixiProductList(PlatformId), products => lixiProductList = products));
        purchaseInProcess = AllProducts.DistinctBy(product => product.ProductId)
            .ToDictionary(product => product.ProductId, product => StoredToken(product.ProductId) != "");
        while (true)
        {
            initializing = true;
            InitializePurchasing();
            yield return Wait.Until(() => !initializing);
            if (IsInitialized()) yield break;
            yield return Wait.Seconds(initializationBreakPeriod);
        }
    }

    IEnumerator<Wait> Load(Func<Task<MobileStoreProduct[]>?> call, Action<MobileStoreProduct[]> loaded)
    {
        for (var isLoaded = false; !isLoaded;)
        {
            if (call() is { } answer) yield return Wait.For(TaskCoroutine.Get(answer, products =>
            {
                isLoaded = true;
                loaded(products);
            }));
            if (isLoaded) yield break;
            Debug.Log(this, $"Server call failed, restarting after {initializationBreakPeriod} seconds");
            yield return Wait.Seconds(initializationBreakPeriod);
        }
    }

    void InitializePurchasing() =>
        Service<IAppStore>().Initialize(AllProducts.Select(product => (product.ProductId, product.ProductType.ToStoreType())), this);

    public void OnInitialized(IAppStore controller)
    {
        store = controller;
        initializing = false;
        if (AllProducts.Any(product => StoredToken(product.ProductId) != "")) RestartCheckingIncompletePurchases();
        Purchases.Initialized?.Invoke(true);
    }

    public void OnInitializeFailed(AppStoreFailure reason)
    {
        if (reason != lastFailure) Debug.Log(this, $"{reason}"); // not at every attempt
        (lastFailure, initializing) = (reason, false);
        Purchases.Initialized?.Invoke(false);
    }

    void OnBuyProduct(string productId)
    {
        if (DecideProductListType(productId) == ProductListType.None) Debug.Log(this, $"No such product: {productId}");
        else if (IsPurchaseInProgress(productId)) Debug.Log(this, $"Product {productId} is already being purchased");
        else if (store is null) Debug.Log(this, "FAIL. Not initialized.");
        else if (store.Find(productId) is not { } product)
            Debug.Log(this, "FAIL. Not purchasing product, either is not found or is not available for purchase");
        else
        {
            Debug.Log(this, $"{product.LocalizedPrice}, {product.LocalizedPriceString}, {product.IsoCurrencyCode}");
            purchaseInProcess![productId] = true;
            Purchases.PurchasingInitialized?.Invoke(productId);
            store.Purchase(product);
        }
    }

    public void OnPurchaseFailed(AppStoreProduct product, AppStoreFailure reason)
    {
        purchaseInProcess![product.Id] = false;
        Purchases.PurchasingError?.Invoke(Describe(product.Id), $"{reason}");
    }

    static bool Lists(MobileStoreProduct[]? products, string productId) =>
        products is not null && Array.Exists(products, product => product.ProductId == productId);

    PremiumShopItem[]? ItemsOf(MobileStoreProduct[]? products) =>
        !IsInitialized() || products is null
            ? null
            : Array.ConvertAll(products, product => new PremiumShopItem(product, GetProductById(product.ProductId)?.LocalizedPriceString ?? ""));

    PremiumShopProductDescription Describe(string productId) =>
        GetProductById(productId) is { } product
            ? new(productId, product.LocalizedTitle, product.LocalizedDescription, product.LocalizedPriceString)
            : new(productId, "", "", "");
}
