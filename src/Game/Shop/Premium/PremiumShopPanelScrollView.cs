namespace Game;

/// <summary>Lists the products that are sold for real money, and asks before one is bought.</summary>
public sealed class PremiumShopPanelScrollView() : GeneralEntityScrollView<PremiumShopItem[], PremiumShopItem, PremiumShopButton>(
    items => items.OrderBy(item => item.StoreProduct.Kind))
{
    // A request to select the entry at this index, which waits until there is one.
    bool forceIndex;
    int newIndex;

    protected override void Created()
    {
        base.Created();
        var shop = Events<PremiumShopWindowEvents>();
        shop.BuyPremiumShopItem += OnBuyPremiumShopItem;
        shop.SelectPremiumShopItemIndex += index =>
        {
            (newIndex, forceIndex) = (index, true);
            SelectForcedIndex();
        };
    }

    /// <summary>Fills the list and then selects the entry that was asked for.</summary>
    public void ForceSetup(PremiumShopItem[]? items, Action? postSetup = null) => Setup(items, postSetup: () =>
    {
        SelectForcedIndex();
        postSetup?.Invoke();
    });

    void SelectForcedIndex()
    {
        if (!forceIndex || newIndex < 0 || newIndex >= entityButtonList.Count || entityButtonList[newIndex].SelectedStatus) return;
        var item = EntityList[newIndex];
        Debug.Log(this, $"Selecting {item.StoreProduct.ProductId}");
        Mark(item);
        forceIndex = false;
    }

    void OnBuyPremiumShopItem(PremiumShopItem item) => StorePurchase.Ask(this, item, new() { Premium = item.Value });
}

public sealed class PremiumShopButton : OfferCardButton<PremiumShopItem, PremiumShopButton>
{
    public required EntityPresentationPremiumShopItemUI uiPremiumPurchasePresentation { get; init; }
    public required UIMultiCurrencyControl itemValueDisplay { get; init; }
    public required Text localizedTextPrice { get; init; }

    public override void Setup(PremiumShopItem item)
    {
        base.Setup(item);
        SetGrade((int)item.StoreProduct.Kind);
        uiPremiumPurchasePresentation.Create(item);
        itemValueDisplay.Setup(new() { Premium = item.Value });
        localizedTextPrice.Content = item.LocalizedPriceString;
    }

    protected override void SelectedTrackableItemAction() => Events<PremiumShopWindowEvents>().BuyPremiumShopItem?.Invoke(trackableItem);
}

public sealed class PremiumShopButtonActivator : ButtonActivationController;
