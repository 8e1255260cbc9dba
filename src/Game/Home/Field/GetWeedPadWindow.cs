namespace Game;

/// <summary>Offers an extra weed pad for money or a video. The server pushes the daily video limit of each game level.</summary>
public sealed class GetWeedPadWindow() : PayOrWatchWindow<GatherWeedEvents>(field => field.CloseGetWeedPadWindow)
{
    readonly Dictionary<byte, (int Watched, int Most)> adWeedPadsAvailable = [];

    /// <summary>The game level of the offer, or 0 while the window is closed.</summary>
    byte currentGameLevel;

    public required UIMultiCurrencyControl padPrice { get; init; }
    public required Button getWeedPadButton { get; init; }
    public required SceneObject adText { get; init; }
    public required SceneObject premiumText { get; init; }

    /// <summary>Videos watched today and the daily limit, such as "2/5".</summary>
    public required Text adCount { get; init; }

    protected override void Created()
    {
        var (field, ads) = (Events<GatherWeedEvents>(), Events<AdEvents>());
        field.OpenGetWeedPadWindow += OnOpenGetWeedPadWindow;
        field.CloseGetWeedPadWindow += Close;
        field.PurchaseWeedPadButtonPressed += Pay;
        ads.GetWeedPadButtonPressed += Watch;
        ads.RewardedVideoAvailable += on => getWeedPadButton.Interactable = on;
        LocalHub.EvtOnAdGetWeedPadAvailable += OnAdGetWeedPadAvailable;
    }

    void OnOpenGetWeedPadWindow(MultiCurrency price, bool adsAvailable, byte level, Action onPurchase, Action onAdWatch)
    {
        if (window.IsVisible) return;
        currentGameLevel = level;
        var (watched, most) = adWeedPadsAvailable.GetValueOrDefault(level);
        UpdateControls(watched, most);
        var canWatch = adsAvailable && watched < most;
        getWeedPadButton.Owner.Active = adText.Active = canWatch;
        premiumText.Active = !canWatch;
        padPrice.Setup(price);
        Open(onPurchase, onAdWatch);
    }

    /// <summary>The window stays open after a video until the daily limit is reached.</summary>
    void OnAdGetWeedPadAvailable(byte level, int watched, int most)
    {
        adWeedPadsAvailable[level] = (watched, most);
        if (level != currentGameLevel) return;
        if (watched < most) UpdateControls(watched, most);
        else AskToClose();
    }

    protected override void Close()
    {
        currentGameLevel = 0;
        base.Close();
    }

    void UpdateControls(int watched, int most) => adCount.Content = $"{watched}/{most}";
}
