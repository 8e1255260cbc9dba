namespace Game;

/// <summary>
/// Videos that are watched instead of paying. The server tells what they pay for; what was earned comes from there as well,
/// by the pushes of the feature.
/// </summary>
public sealed class ISManager : ServiceProvider<ISManager>
{
    AdPlacement[] globalAdPlacements = [];

    /// <summary>One is on the screen.</summary>
    public bool RewardedVideoOpen { get; private set; }

    static AdEvents News => Events<AdEvents>();
    static PuppetTheatre? Theatre => Service<PuppetTheatre>();

    protected override void Created() => Service<ILocalHub>().EvtOnAdPlacementsAvailable += OnAdPlacementsAvailable;

    /// <summary>Null when no video pays for this.</summary>
    public string? GetPlacementId(AdActionType action) => Array.Find(globalAdPlacements, placement => placement.Action == action)?.PlacementId;

    public bool IsRewardedVideoPlacementAvailable(string? placementName) =>
        Array.Exists(globalAdPlacements, placement => placement.PlacementId == placementName) && Theatre is { IsReady: true };

    /// <param name="parameters">Whom and what the reward is for.</param>
    public void ShowRewardedVideo(string? placementName, params IEnumerable<(string Key, object Value)> parameters)
    {
        if (placementName is null || Theatre is not { IsReady: true } theatre) return;
        var view = string.Join(' ', parameters.Select(parameter => $"{parameter.Key.ToLowerInvariant()}={parameter.Value}"));
        Debug.Log(this, $"{placementName} ({view})");
        SetOpen(true);
        theatre.Play($"{placementName} {view}", () => News.RewardedVideoRewarded?.Invoke(placementName), () => SetOpen(false));
    }

    /// <summary>The same in one word for whoever offers a video: is there one for this?</summary>
    public bool IsRewardedVideoAvailable(AdActionType action) => IsRewardedVideoPlacementAvailable(GetPlacementId(action));

    /// <summary>And for showing it to the player.</summary>
    public void ShowRewardedVideo(AdActionType action, params IEnumerable<(string Key, object Value)> parameters) =>
        ShowRewardedVideo(GetPlacementId(action), [("userid", Service<HomeAccountDataProvider>().Data?.Id ?? 0), .. parameters]);

    void OnAdPlacementsAvailable(AdPlacement[]? placements)
    {
        globalAdPlacements = placements ?? [];
        Debug.Log(this, $"Received {placements?.Length.ToString() ?? "(null)"} placements");
    }

    void SetOpen(bool isOpen)
    {
        RewardedVideoOpen = isOpen;
        (isOpen ? News.RewardedVideoOpened : News.RewardedVideoClosed)?.Invoke();
        News.RewardedVideoAvailable?.Invoke(!isOpen);
    }
}
