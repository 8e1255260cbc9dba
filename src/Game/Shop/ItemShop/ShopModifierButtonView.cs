namespace Game;

/// <summary>A modifier offer: picture, power bonus and price.</summary>
static class ShopModifierButtonView
{
    public static SceneObject Build() =>
        Card()
        [
            Standing(null, 150).At(Top, 0, 26)[Box("Modifier").Fill()[new EntityPresentationStoreItemModifierUI().As(out var picture)]],
            Label("", Skin.Message).At(Bottom, 0, 80).As(out Text power),
            PriceTag("", 200).At(Bottom, 0, 16).Saying(out var price),
            SelectedBorder(),
            new Button(),
            new ShopModifierButton { uiStoreItemModifierPresentation = picture, powerValue = power, itemPriceDisplay = price }
        ];
}
