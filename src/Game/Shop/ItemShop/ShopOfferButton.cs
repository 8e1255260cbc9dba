namespace Game;

/// <summary>An offer in a shop list. A tap only selects it, even if it is already selected; the buy button beside the list buys it.</summary>
public abstract class ShopOfferButton<TOffer, TButton> : GeneralEntityButton<TOffer, TButton>
    where TOffer : IStoreItem where TButton : ShopOfferButton<TOffer, TButton>
{
    public required SceneObject itemPricePadUnselected { get; init; }
    public required SceneObject itemPricePadSelected { get; init; }
    public required UIMultiCurrencyControl itemPriceDisplay { get; init; }

    public override void Setup(TOffer offer)
    {
        base.Setup(offer);
        itemPriceDisplay.Setup(offer.Price);
    }

    protected internal override void SetSelected(TOffer? offer)
    {
        base.SetSelected(offer);
        (itemPricePadSelected.Active, itemPricePadUnselected.Active) = (SelectedStatus, !SelectedStatus);
    }
}

/// <summary>An item offer with its picture, level and price, in any of the shop's tabs.</summary>
public abstract class GenericShopItemButton<TButton> : ShopOfferButton<StoreItem, TButton> where TButton : GenericShopItemButton<TButton>
{
    /// <summary>The background card, coloured by the item's rarity.</summary>
    public required Frame card { get; init; }
    public required EntityPresentationStoreItemUI uiStoreItemPresentation { get; init; }
    public required Text itemLevelText { get; init; }

    public override void Setup(StoreItem offer)
    {
        base.Setup(offer);
        card.Look = Skin.Card(offer.Rarity);
        uiStoreItemPresentation.Create(offer);
        itemLevelText.Content = $"{offer.Level}";
    }
}
