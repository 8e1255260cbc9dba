namespace Game;

/// <summary>An item offer: picture, level and price.</summary>
static class ShopItemButtonView
{
    public static SceneObject Build() =>
        Box("ShopItemButton")
        [
            Sheet(Skin.Card(Rarity.Common)).Fill().As(out Frame card),
            Standing(null, 122).At(Top, 0, 18)[Box("Item").Fill()[new EntityPresentationStoreItemUI().As(out var picture)]],
            ShopOfferView.PricePad(164, out var unselected, out var selected, out var price).At(Bottom, 0, 12),
            SelectedBorder(),
            LevelStar("", 56).At(TopLeft, 2, 2).Saying(out var level),
            new Button(),
            new ArrowTarget(Landmark.ShopOffer),
            new ShopItemButton
            {
                card = card,
                uiStoreItemPresentation = picture,
                itemPricePadUnselected = unselected,
                itemPricePadSelected = selected,
                itemPriceDisplay = price,
                itemLevelText = level
            }
        ];
}
