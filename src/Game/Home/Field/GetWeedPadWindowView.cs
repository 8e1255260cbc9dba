/*
 * Lays out the offer of an extra pad and binds its controls to GetWeedPadWindow, which fills in
 * the price and the video count and shows or hides the video option. The buttons only raise
 * events, which that window handles.
 */
namespace Game;

static class GetWeedPadWindowView
{
    /// <summary>
    /// Single throws unless the price button holds exactly one price control, so keep to one when
    /// changing that button.
    /// </summary>
    public static SceneObject Build() =>
        OfferWindow(Terms.Screens.GetWeedPadWindow_Title, Art.Ui.Field.Pad, new CloseGetWeedPadWindowButton())
        [
            Image(Art.Find("Visuals/Weeds/Sprites/1"), 210).FootOn(450, 222),
            Message(Terms.Screens.GetWeedPadWindow_AdText).As(out SceneObject adText),
            Message(Terms.Screens.GetWeedPadWindow_PremiumText).Off().As(out SceneObject premiumText),
            Row(gap: 32).At(Bottom, 0, 50)
            [
                WatchButton(Terms.Screens.GetWeedPadWindow_GetWeedPadButton)[new GetWeedPadButton()].As(out Button watch)
                [
                    Row(gap: 8).At(Top, 0, -40)
                    [
                        Label(Terms.Screens.GetWeedPadWindow_WatchedText, Skin.Quiet),
                        Label("", Skin.Quiet)[Example("2/5")].As(out Text adCount)
                    ]
                ],
                PriceButton(Terms.Screens.GetWeedPadWindow_PurchaseWeedPadButton, "")
                    [new PurchaseWeedPadButton(), Example("{coin} 96")].As(out SceneObject pay)
            ],
            new GetWeedPadWindow
            {
                padPrice = pay.All<UIMultiCurrencyControl>().Single(), getWeedPadButton = watch,
                adCount = adCount, adText = adText, premiumText = premiumText
            }
        ];

    /// <summary>
    /// Both messages take the same place, because the window shows one at a time.
    /// </summary>
    static SceneObject Message(Term text) => Label(text, Skin.Message, width: 740).At(Top, 0, 366);
}
