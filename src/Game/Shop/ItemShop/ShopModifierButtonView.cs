namespace Game;

/// <summary>A modifier offer: picture, power bonus and price.</summary>
static class ShopModifierButtonView
{
    public static SceneObject Build() =>
        Card()
        [
            Standing(null, 150).At(Top, 0, 26)[Box("Modifier").Fill()[new EntityPresentationStoreItemModifierUI().As(out var picture)]],
            Label("", Skin.Message).At(Bottom, 0, 80).As(out Text power),
            ShopOfferView.PricePad(200, out var unselected, out var selected, out var price).At(Bottom, 0, 18),
            SelectedBorder(),
            new Button(),
            new ShopModifierButton
            {
                uiStoreItemModifierPresentation = picture,
                itemPricePadUnselected = unselected,
                itemPricePadSelected = selected,
                itemPriceDisplay = price,
                powerValue = power
            }
        ];
}
