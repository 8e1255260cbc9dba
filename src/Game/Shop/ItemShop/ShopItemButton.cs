namespace Game;

/// <summary>An item offer in the shop's list.</summary>
public sealed class ShopItemButton() : ShopOfferButton<StoreItem, ShopItemButton>((shop, buy) => shop.StoreItemPurchaseButtonClicked += buy)
{
    public required Frame card { get; init; }
    public required Image picture { get; init; }
    public required Text itemLevelText { get; init; }

    public override void Setup(StoreItem offer)
    {
        base.Setup(offer);
        card.Look = Skin.Card(offer.Rarity);
        picture.Picture = offer.Picture;
        itemLevelText.Content = $"{offer.Level}";
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        if (SelectedStatus) Events<ShopWindowEvents>().StoreItemSelected?.Invoke(trackableItem);
    }

    protected override void Buy() => Events<ShopWindowEvents>().BuyStoreItem?.Invoke(trackableItem);
}
