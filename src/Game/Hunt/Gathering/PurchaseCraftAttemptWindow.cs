namespace Game;

/// <summary>Offers one extra attempt for money or a video.</summary>
public sealed class PurchaseCraftAttemptWindow() : PayOrWatchWindow<CollectGameEvents>(games => games.ClosePurchaseCraftAttemptWindow)
{
    public required UIMultiCurrencyControl attemptPrice { get; init; }
    public required SceneObject adText { get; init; }
    public required Button getCraftAttemptButton { get; init; }

    protected override void Created()
    {
        var games = Events<CollectGameEvents>();
        games.OpenPurchaseCraftAttemptWindow += OnOpenPurchaseCraftAttemptWindow;
        games.ClosePurchaseCraftAttemptWindow += Close;
        games.PurchaseAttemptButtonPressed += Pay;
        Events<AdEvents>().GetCraftAttemptButtonPressed += WatchAndClose;
    }

    void OnOpenPurchaseCraftAttemptWindow(MultiCurrency price, bool adsAvailable, Action onPurchase, Action onAdWatch)
    {
        if (window.IsVisible) return;
        attemptPrice.Setup(price);
        adText.Active = getCraftAttemptButton.Owner.Active = adsAvailable;
        Open(onPurchase, onAdWatch);
    }
}

public sealed class PurchaseCraftAttemptButton() : EventButton<CollectGameEvents>(games => games.PurchaseAttemptButtonPressed?.Invoke());

public sealed class GetCraftAttemptButton() : EventButton<AdEvents>(ads => ads.GetCraftAttemptButtonPressed?.Invoke());

public sealed class ClosePurchaseCraftAttemptWindowButton()
    : EventButton<CollectGameEvents>(games => games.ClosePurchaseCraftAttemptWindow?.Invoke());
