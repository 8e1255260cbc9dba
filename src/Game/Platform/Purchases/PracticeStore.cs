using System.Globalization;

namespace Game;

/// <summary>
/// Stands in for the device's app store and charges no real money. The player pays in a dialog with a practice card; the game's own server
/// keeps the purchases. Without that server the store is closed.
/// </summary>
public sealed class PracticeStore : GameComponent, IAppStore
{
    readonly Dictionary<string, AppStoreProduct> products = [];
    IAppStoreListener? listener;

    /// <summary>The product in the open dialog, and the account that buys it.</summary>
    (AppStoreProduct Product, long AccountId)? order;

    public required Image Picture { get; init; }
    public required UIMultiCurrencyControl Gain { get; init; }
    public required Button BuyButton { get; init; }
    public required Button CancelButton { get; init; }

    WindowElement Window => field ??= Owner.Get<WindowElement>();

    static Func<string, string>? Ask => Service<ConfigurationManager>().Get<PracticeStoreSettings>().Ask;

    static AccountData? Account => Service<HomeAccountDataProvider>().Data;

    public void Initialize(IEnumerable<(string ProductId, AppStoreProductType Type)> catalogue, IAppStoreListener listener)
    {
        if (Ask is null)
        {
            listener.OnInitializeFailed(AppStoreFailure.PurchasingUnavailable);
            return;
        }
        var prices = Lines(Ask("prices")).ToDictionary(line => line[0], line => decimal.Parse(line[1], CultureInfo.InvariantCulture));
        foreach (var (id, type) in catalogue)
        {
            var name = new Term($"IAP/{id.Replace('.', '_')}");
            if (prices.TryGetValue(id, out var price)) products[id] = new(id, type, price, "", "EUR", name, name);
        }
        this.listener = listener;
        listener.OnInitialized(this);
        DeliverPurchases();
    }

    /// <summary>The price is written in the current language.</summary>
    public AppStoreProduct? Find(string productId) =>
        products.GetValueOrDefault(productId) is { } product
            ? product with { LocalizedPriceString = Written(product.LocalizedPrice) }
            : null;

    static string Written(decimal price) => Terms.Screens.PretendStoreDialog_PriceText.With(Numbers.Write(price, "0.00")).ToString();

    public void Purchase(AppStoreProduct product)
    {
        order = (product, Account?.Id ?? 0);
        Show(product);
        Owner.SiblingIndex = int.MaxValue;
        Window.Show();
    }

    public void ConfirmPendingPurchase(string productId)
    {
        if (products.GetValueOrDefault(productId) is { TransactionId: not "" } product) Ask?.Invoke($"complete {product.TransactionId}");
    }

    protected override void Created()
    {
        EVGlobal.Instance.Add<IAppStore>(this);
        BuyButton.Click.AddListener(Pay);
        CancelButton.Click.AddListener(() => Fail(AppStoreFailure.UserCancelled));
        Events<SystemEvents>().AccountDataUnavailable += () => Fail(AppStoreFailure.UserCancelled);
        Events<SystemEvents>().AccountDataAvailable += _ => DeliverPurchases();
    }

    /// <summary>Delivers all purchases of the logged-in account that the game has not confirmed.</summary>
    void DeliverPurchases()
    {
        if (listener is null || Account is not { } account) return;
        foreach (var line in Lines(Ask!($"purchases {account.Id}")))
            if (products.TryGetValue(line[0], out var product)) Deliver(product, token: line[1]);
    }

    void Pay()
    {
        if (order is not var (product, accountId)) return;
        var answer = Ask!($"pay {accountId} {product.Id}");
        if (answer.Split(' ') is not ["paid", var token])
        {
            Fail(answer == "declined" ? AppStoreFailure.PaymentDeclined : AppStoreFailure.Unknown);
            return;
        }
        Close();
        Deliver(product, token);
    }

    void Deliver(AppStoreProduct product, string token)
    {
        products[product.Id] = product with { TransactionId = token, Receipt = StoreReceipt.Write(nameof(PracticeStore), product.Id, token) };
        if (listener!.ProcessPurchase(products[product.Id]) == AppStoreDelivery.Complete) ConfirmPendingPurchase(product.Id);
    }

    void Fail(AppStoreFailure reason)
    {
        if (order is not var (product, _)) return;
        Close();
        listener!.OnPurchaseFailed(product, reason);
    }

    void Close()
    {
        order = null;
        Window.Hide();
    }

    void Show(AppStoreProduct product)
    {
        var manager = Service<IAPManager>();
        BuyButton.Owner.All<Text>().Last().Content = product.LocalizedPriceString;
        if (manager.ShopItems?.FirstOrDefault(item => item.StoreProduct.ProductId == product.Id) is { } gems)
        {
            Picture.Picture = Art.Find(EntityPaths.SpritePath(gems));
            Gain.Setup(new() { Premium = gems.Value });
        }
        else if (manager.LixiItems?.FirstOrDefault(item => item.StoreProduct.ProductId == product.Id) is { } acorns)
        {
            Picture.Picture = Art.Find(EntityPaths.LixiSpritePath(acorns));
            Gain.Setup(new() { Lixi = (decimal)acorns.Value });
        }
    }

    static IEnumerable<string[]> Lines(string answer) =>
        answer.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split(' ')).Where(words => words.Length == 2);
}

public sealed class PracticeStoreSettings : StartSettings
{
    /// <summary>
    /// Runs a command of the server's console that concerns purchases, such as "pay 1001 thornwick.gems.1", and returns its answer. Null when
    /// the game plays on another server; the store is then closed.
    /// </summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public Func<string, string>? Ask { get; init; }
}
