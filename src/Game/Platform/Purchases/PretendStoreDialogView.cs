/*
 * Builds the dialog in which a pretend purchase is confirmed or cancelled. The picture, the gain
 * control and both buttons are captured while the tree is built and handed to PracticeStore, so
 * that component must stay after them in the list. Enter triggers the buy button, Escape the
 * cancel button.
 */
namespace Game;

static class PretendStoreDialogView
{
    public static SceneObject Build() =>
        Notice(Terms.Screens.PretendStoreDialog_Title, WindowSize.Medium).At(Middle, 0, 12) // its ribbon covers that of the gem window
        [
            Column(gap: 12).At(Top, 0, 84)
            [
                Shining(Art.Find("Visuals/Crystals/Sprites/3"), 250).As(out SceneObject preview),
                Label("{gem} 180", Skin.Sum)[new UIMultiCurrencyControl().As(out var gain)],
                Label(Terms.Screens.PretendStoreDialog_MessageText, width: 680)
            ],
            Row(gap: 32).At(Bottom, 0, 50)
            [
                Button(Terms.Screens.PretendStoreDialog_CancelButton).Size(240, 84).PressedBy(EditKey.Escape).As(out Button cancel),
                PriceButton(Terms.Screens.PretendStoreDialog_BuyButton, "").As(out Button buy)[Example("€ 6.99")]
            ],
            new UINavigationOnEnterPress(buy),
            new PracticeStore { Picture = preview.All<Image>().Last(), Gain = gain, BuyButton = buy, CancelButton = cancel }
        ];
}
