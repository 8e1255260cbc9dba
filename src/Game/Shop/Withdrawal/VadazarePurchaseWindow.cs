namespace Game;

public sealed class VadazarePurchaseWindowEvents : IEventProvider
{
    public EVEvent? OpenWindow;
    public EVEvent? CloseWindow;
    public EVEvent? Ok;
}

public sealed class OkVadazarePurchaseButton() : EventButton<VadazarePurchaseWindowEvents>(delivery => delivery.Ok?.Invoke());

/// <summary>
/// Shows deliveries of goods bought outside the game, one after the other and part by part, while the player is at home. The server has credited
/// them already.
/// </summary>
public sealed class VadazarePurchaseWindow() : EventWindow<VadazarePurchaseWindowEvents>(
    (delivery, open) => delivery.OpenWindow += open, (delivery, close) => delivery.CloseWindow += close)
{
    /// <summary>The deliveries not shown yet, each with the account that received it.</summary>
    readonly List<(long AccountId, VadazarePurchase Purchase)> purchases = [];

    (long AccountId, VadazarePurchase Purchase)? currentPurchase;
    ShipmentPart part;

    /// <summary>In the order of the pages.</summary>
    public enum ShipmentPart { Coins, Items, DragonRewardToken }

    public required Pages parts { get; init; }
    public required UIMultiCurrencyControl coinsMultiCurrencyControl { get; init; }
    public required EntityPresentationItemUI entityPresentationItemUI { get; init; }
    public required Text itemNameText { get; init; }

    /// <summary>Seconds from the moment when the window may open to its opening.</summary>
    public float waitAfterAuthorize { get; init; } = 2;

    static long AccountId => Account?.Id ?? 0;

    protected override void Created()
    {
        base.Created();
        Events<VadazarePurchaseWindowEvents>().Ok += OnOk;
        LocalHub.EvtOnVadazarePurchase += OnVadazarePurchase;
        Events<TestButtonEvents>().TestEventVadazarePurchase += OnVadazarePurchase;
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
        News.ShowAtHome(() => FindNext() >= 0, () => Events<VadazarePurchaseWindowEvents>().OpenWindow?.Invoke(), waitAfterAuthorize);
    }

    /// <summary>Drops a delivery that has nothing to show.</summary>
    void OnVadazarePurchase(VadazarePurchase purchase)
    {
        Debug.Log(this, "Received a purchase");
        if (Enum.GetValues<ShipmentPart>().Any(part => Has(purchase, part))) purchases.Add((AccountId, purchase));
    }

    /// <summary>The index of the player's next delivery, or -1.</summary>
    int FindNext() => purchases.FindIndex(entry => entry.AccountId == AccountId);

    protected override void Open()
    {
        var next = FindNext();
        if (element.IsVisible || currentPurchase is not null || next < 0) return;
        (currentPurchase, part) = (purchases[next], ShipmentPart.Coins);
        purchases.RemoveAt(next);
        DisplayShipping(currentPurchase.Value.Purchase);
        base.Open();
        if (currentPurchase.Value.Purchase.Item is not null) Events<StoreroomWindowEvents>().SetStoreroomNotifierActive?.Invoke(true);
    }

    protected override void Close()
    {
        if (!element.IsVisible) return;
        entityPresentationItemUI.Remove();
        base.Close();
    }

    /// <summary>Shows the next part, beginning with the current one. Returns false if none is left.</summary>
    bool DisplayShipping(VadazarePurchase purchase)
    {
        while (!Has(purchase, part))
            if (++part > ShipmentPart.DragonRewardToken) return false;
        Debug.Log(this,
            $"Display {(part == ShipmentPart.DragonRewardToken ? "dragon reward token" : part == ShipmentPart.Items ? "items" : "coins")}");
        if (part == ShipmentPart.Coins) coinsMultiCurrencyControl.Setup(purchase.BalanceGain, new() { alignment = UIGenericDataAlignment.Left });
        else if (part == ShipmentPart.Items)
        {
            entityPresentationItemUI.Create(purchase.Item);
            itemNameText.Content = purchase.Item!.Name;
        }
        parts.Show((int)part);
        return true;
    }

    void OnOk()
    {
        if (currentPurchase is not var (_, purchase)) return;
        part++;
        if (part <= ShipmentPart.DragonRewardToken && DisplayShipping(purchase)) return;
        currentPurchase = null;
        Events<VadazarePurchaseWindowEvents>().CloseWindow?.Invoke();
    }

    /// <summary>A delivery that is interrupted is shown again from its beginning, after its owner's next login.</summary>
    void OnAccountDataUnavailable()
    {
        if (currentPurchase is { } interrupted) purchases.Insert(0, interrupted);
        currentPurchase = null;
        Events<VadazarePurchaseWindowEvents>().CloseWindow?.Invoke();
    }

    static bool Has(VadazarePurchase purchase, ShipmentPart part) => part switch
    {
        ShipmentPart.Coins => purchase.BalanceGain is { } gain && !gain.IsEmpty(),
        ShipmentPart.Items => purchase.Item is not null,
        _ => purchase.PrizePartyTicket
    };
}
