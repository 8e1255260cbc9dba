namespace Game;

/// <summary>Lists the acorns that are sold for real money, and asks before they are bought.</summary>
public sealed class LixiShopPanelScrollView : GeneralEntityScrollView<PremiumShopItem[], PremiumShopItem, LixiShopButton>
{
    protected override void Created()
    {
        base.Created();
        Events<LixiEvents>().BuyLixiShopItem += OnBuyLixiShopItem;
    }

    protected override List<PremiumShopItem> BuildEntityList(IEnumerable<PremiumShopItem>? items) =>
        [.. (items ?? []).OrderBy(item => item.StoreProduct.Kind)];

    void OnBuyLixiShopItem(PremiumShopItem item) => StorePurchase.Ask(this, item, new() { Lixi = (decimal)item.Value });
}

public sealed class LixiShopButton : OfferCardButton<PremiumShopItem, LixiShopButton>
{
    public required EntityPresentationLixiShopItemUI uiLixiShopItemPresentation { get; init; }
    public required UIMultiCurrencyControl itemValueDisplay { get; init; }
    public required Text localizedTextPrice { get; init; }

    public override void Setup(PremiumShopItem item)
    {
        base.Setup(item);
        SetGrade((int)item.StoreProduct.Kind);
        uiLixiShopItemPresentation.Create(item);
        itemValueDisplay.Setup(new() { Lixi = (decimal)item.Value });
        localizedTextPrice.Content = item.LocalizedPriceString;
    }

    protected override void SelectedTrackableItemAction() => Events<LixiEvents>().BuyLixiShopItem?.Invoke(trackableItem);
}

public sealed class LixiShopButtonActivator : ButtonActivationController;
