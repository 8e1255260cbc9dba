namespace Game;

/// <summary>
/// Shows rewarded videos. The server sends the placements (the actions that a video can pay for) and delivers each reward through the usual
/// pushes of its feature.
/// </summary>
public sealed class ISManager : ServiceProvider<ISManager>
{
    AdPlacement[] globalAdPlacements = [];

    /// <summary>True while a video is showing.</summary>
    public bool RewardedVideoOpen { get; private set; }

    /// <summary>False when another server is played on. Nothing is offered for a video then, not even for later.</summary>
    public bool HasVideos => Service<ConfigurationManager>().Get<AdsSettings>().reportWatched is not null;

    static AdEvents Ads => Events<AdEvents>();
    static PuppetTheatre? Theatre => Service<PuppetTheatre>();

    protected override void Created() => LocalHub.EvtOnAdPlacementsAvailable += OnAdPlacementsAvailable;

    /// <summary>The placement id for an action, or null if the server offers no video for it.</summary>
    public string? GetPlacementId(AdActionType action)
    {
        var id = Array.Find(globalAdPlacements, placement => placement.Action == action)?.PlacementId;
        Debug.Log(this, $"PlacementId[{action}]={id}");
        return id;
    }

    public bool IsRewardedVideoPlacementAvailable(string? placementName) =>
        Array.Exists(globalAdPlacements, placement => placement.PlacementId == placementName) && Theatre is { IsReady: true };

    /// <param name="parameters">Identify the user and the target of the reward.</param>
    public void ShowRewardedVideo(string? placementName, params IEnumerable<(string Key, object Value)> parameters)
    {
        if (placementName is null || Theatre is not { IsReady: true } theatre) return;
        var pairs = parameters.Select(parameter => $"{parameter.Key.ToLowerInvariant()}={parameter.Value}").ToList();
        Debug.Log(this, $"{placementName} ({string.Join(',', pairs)})");
        SetOpen(true);
        theatre.Play($"{placementName} {string.Join(' ', pairs)}", () => Ads.RewardedVideoRewarded?.Invoke(placementName), () => SetOpen(false));
    }

    /// <summary>Whether a video can be shown for the action now.</summary>
    public bool IsRewardedVideoAvailable(AdActionType action) => IsRewardedVideoPlacementAvailable(GetPlacementId(action));

    /// <summary>Shows the video for an action, adding the player's user id to the parameters.</summary>
    public void ShowRewardedVideo(AdActionType action, params IEnumerable<(string Key, object Value)> parameters) =>
        ShowRewardedVideo(GetPlacementId(action), [("userid", Account?.Id ?? 0), .. parameters]);

    void OnAdPlacementsAvailable(AdPlacement[]? placements)
    {
        globalAdPlacements = placements ?? [];
        Debug.Log(this, $"Received {placements?.Length.ToString() ?? "(null)"} placements");
    }

    void SetOpen(bool isOpen)
    {
        RewardedVideoOpen = isOpen;
        (isOpen ? Ads.RewardedVideoOpened : Ads.RewardedVideoClosed)?.Invoke();
        Ads.RewardedVideoAvailable?.Invoke(!isOpen);
    }
}
