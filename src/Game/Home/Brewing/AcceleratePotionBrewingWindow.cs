/*
 * Offers to speed up a brew for a price or, if available, for watching an ad. The opening event
 * brings the price and both callbacks, which go to the base window, and the button events then
 * lead to Pay or WatchAndClose.
 */
namespace Game;

public sealed class AcceleratePotionBrewingWindow() : PayOrWatchWindow<GatherWeedEvents>(field => field.CloseAcceleratePotionBrewingWindow)
{
    public required UIMultiCurrencyControl accelerationPrice { get; init; }
    public required SceneObject acceleratePotionButton { get; init; }
    public required Text Message { get; init; }

    protected override void Created()
    {
        var field = Events<GatherWeedEvents>();
        field.OpenAcceleratePotionBrewingWindow += (price, adsAvailable, onPurchase, onAdWatch) =>
        {
            // A request that arrives while the window is visible is dropped, so the price and
            // callbacks already shown stay in force.
            if (Window.IsVisible) return;
            acceleratePotionButton.Active = adsAvailable;
            Message.Content = adsAvailable
                ? Terms.Screens.AcceleratePotionBrewingWindow_AdText
                : Terms.Screens.AcceleratePotionBrewingWindow_PremiumText;
            accelerationPrice.Setup(price);
            Open(onPurchase, onAdWatch);
        };
        field.CloseAcceleratePotionBrewingWindow += Close;
        field.PurchasePotionAccelerationButtonPressed += Pay;
        Events<AdEvents>().AcceleratePotionButtonPressed += WatchAndClose;
    }
}
