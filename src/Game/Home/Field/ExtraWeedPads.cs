/*
 * Turns a press of the unlock button into an offer: it asks the server for the price, then sends
 * the price, the video availability and two callbacks to the window through an event. The
 * callbacks buy the pad or show a video.
 */
namespace Game;

/// <summary>Offers an extra weed pad for money or a video. <see cref="GameField"/> unlocks the pad when the server's push arrives.</summary>
public sealed class ExtraWeedPads : GameComponent
{
    public required GameField field { get; init; }

    protected override void Created() =>
        Events<GatherWeedEvents>().BuyExtraGameCell += () => OnBuyExtraGameCell(field.gameLevel).Forget("Asking for the price of a pad");

    async Task OnBuyExtraGameCell(byte gameLevel)
    {
        if (gameLevel == 0) return;
        var videos = Service<ISManager>();
        var price = await BusyServerCall.GetAsync(LocalHub.GetExtraWeedPadPrice(gameLevel));
        // The player may have left or changed fields while the call ran, so an answer for another
        // level is dropped.
        if (price is null || field.gameLevel != gameLevel) return;
        // A video can replace the payment only if the price has no premium part.
        var (priceIngame, rewardedVideoAvailable) = (price.Premium == 0, videos.IsRewardedVideoAvailable(AdActionType.GetWeedPad));
        var adsAvailable = priceIngame && rewardedVideoAvailable;
        Debug.Log(this, $"priceIngame={priceIngame}, rewardedVideoAvailable={rewardedVideoAvailable}, adsAvailable={adsAvailable}");
        Events<GatherWeedEvents>().OpenGetWeedPadWindow?.Invoke(price, adsAvailable, gameLevel,
            () => BusyServerCall.GetAsync(LocalHub.BuyExtraWeedPad(gameLevel)).Forget("Buying a pad"),
            () => videos.ShowRewardedVideo(AdActionType.GetWeedPad, ("locationid", gameLevel)));
    }
}
