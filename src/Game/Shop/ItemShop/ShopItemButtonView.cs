namespace Game;

/// <summary>An item offer: picture, level and price.</summary>
static class ShopItemButtonView
{
    public static SceneObject Build() =>
        Box("ShopItemButton")
        [
            Sheet(Skin.Card(Rarity.Common)).Fill().As(out Frame card),
            Standing(null, 122).At(Top, 0, 18).As(out SceneObject item),
            Sheet(Art.Ui.Kit.Pill).Size(164, 56).At(Bottom, 0, 12)[FittedLabel("", Skin.Number, margin: 12).As(out Text price)],
            SelectedBorder(),
            LevelStar("", 56).At(TopLeft, 2, 2).Saying(out var level),
            new Button(),
            new ShopItemButton { card = card, picture = item.All<Image>().Last(), itemPriceDisplay = price, itemLevelText = level }
        ];
}
