/*
 * Builds the button for one extension offer and hands its picture component to the
 * ShopExtensionButton, which fills it each time it is set up with an offer.
 */
namespace Game;

/// <summary>An item extension in the list of offers.</summary>
static class ShopExtensionButtonView
{
    public static SceneObject Build() =>
        Box("ShopExtensionButton")
        [
            Sheet(Skin.Card(Rarity.Common)).Fill(),
            Box("Picture").Fill(20)[new EntityPresentationStoreItemExtensionUI().As(out var picture)],
            SelectedBorder(),
            new Button(),
            new ShopExtensionButton { uiStoreItemExtensionPresentation = picture }
        ];
}
