namespace Game;

/// <summary>Offers one more pad. The server tells for each place how many a day a video pays for.</summary>
public sealed class GetWeedPadWindow() : PayOrWatchWindow(field => field.CloseGetWeedPadWindow)
{
    readonly Dictionary<byte, (int Watched, int Most)> adWeedPadsAvailable = [];

    /// <summary>0 while it is closed.</summary>
    byte currentGameLevel;

    public required Button getWeedPadButton { get; init; }
    public required SceneObject adText { get; init; }
    public required SceneObject premiumText { get; init; }

    /// <summary>Two of five, for example.</summary>
    public required Text adCount { get; init; }

    protected override void Created()
    {
        var (field, ads) = (Events<GatherWeedEvents>(), Events<AdEvents>());
        field.OpenGetWeedPadWindow += OnOpenGetWeedPadWindow;
        field.CloseGetWeedPadWindow += Close;
        field.PurchaseWeedPadButtonPressed += Pay;
        ads.GetWeedPadButtonPressed += Watch;
        ads.RewardedVideoAvailable += on => getWeedPadButton.Interactable = on;
        Service<ILocalHub>().EvtOnAdGetWeedPadAvailable += OnAdGetWeedPadAvailable;
    }

    void OnOpenGetWeedPadWindow(MultiCurrency price, bool adsAvailable, byte level, Action onPurchase, Action onAdWatch)
    {
        if (Window.IsVisible) return;
        currentGameLevel = level;
        var (watched, most) = adWeedPadsAvailable.GetValueOrDefault(level);
        UpdateControls(watched, most);
        var canWatch = adsAvailable && watched < most;
        getWeedPadButton.Owner.Active = adText.Active = canWatch;
        premiumText.Active = !canWatch;
        Open(price, onPurchase, onAdWatch);
    }

    /// <summary>After a video it stays open for the next one, if there is any.</summary>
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
