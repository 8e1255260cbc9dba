/*
 * Lays out the window that offers to speed up a brew, with a message above a watch button and a
 * price button.
 */
namespace Game;

static class AcceleratePotionBrewingWindowView
{
    /// <summary>
    /// The window component comes last because it uses the text and buttons that the As calls
    /// before it capture. Single throws unless the price button contains exactly one currency
    /// control.
    /// </summary>
    public static SceneObject Build() =>
        OfferWindow(Terms.Screens.AcceleratePotionBrewingWindow_Title, Art.Ui.Icons.Hurry, new CloseAcceleratePotionBrewingWindowButton())
        [
            Label(Terms.Screens.AcceleratePotionBrewingWindow_AdText, Skin.Message, width: 740).At(Top, 0, 376).As(out Text message),
            Row(gap: 32).At(Bottom, 0, 50)
            [
                WatchButton(Terms.Screens.AcceleratePotionBrewingWindow_WatchButton)[new AcceleratePotionButton()].As(out SceneObject watch),
                PriceButton(Terms.Screens.AcceleratePotionBrewingWindow_PurchaseButton, "")
                    [new PurchasePotionAccelerationButton(), Example("{gem} 3")].As(out SceneObject pay)
            ],
            new AcceleratePotionBrewingWindow
            {
                accelerationPrice = pay.All<UIMultiCurrencyControl>().Single(), Message = message, acceleratePotionButton = watch
            }
        ];
}
