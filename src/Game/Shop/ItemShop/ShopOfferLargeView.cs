namespace Game;

/// <summary>The large view of the selected offer, with the buy button. Hidden while no offer is selected, and after a change of account.</summary>
public abstract class ShopOfferLargeView<TOffer> : GameComponent where TOffer : class, IStoreItem
{
    bool firstUpdate = true;

    public required Text kindName { get; init; }
    public required Text powerValue { get; init; }
    public required PriceAndBuyButton purchaseButton { get; init; }

    public void UpdateView(TOffer? offer)
    {
        Owner.Hidden = Owner.Untouchable = offer is null;
        EnablePurchaseButton(offer is not null);
        purchaseButton.Setup(offer?.Price);
        if (offer is not null) Show(offer);
    }

    protected override void Created()
    {
        Owner.Hidden = Owner.Untouchable = true;
        Events<SystemEvents>().AccountDataUnavailable += () => firstUpdate = true;
        Events<SystemEvents>().AccountDataAvailable += _ =>
        {
            if (firstUpdate) UpdateView(null);
            firstUpdate = false;
        };
    }

    protected abstract void Show(TOffer offer);

    protected virtual void EnablePurchaseButton(bool on) { }
}

/// <summary>The large view of an item offer, in any of the shop's tabs. A subclass subscribes it to its tab's selection.</summary>
public abstract class GenericShopItemLargeView : ShopOfferLargeView<StoreItem>
{
    public required Text className { get; init; }
    public required EntityPresentationStoreItemUI uiStoreItemPresentation { get; init; }

    protected override void Show(StoreItem offer)
    {
        uiStoreItemPresentation.Create(offer);
        className.Content = offer.ClassName;
        kindName.Content = offer.Name;
        powerValue.Content = Power.Named(offer.Power.Full.Value);
    }
}
