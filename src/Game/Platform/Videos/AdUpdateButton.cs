namespace Game;

/// <summary>Refreshes the missions in return for a video. Enabled while a video is available and a mission can be replaced.</summary>
public sealed class AdUpdateButton : UIButtonActor
{
    bool updateIsAvailable;

    /// <summary>The button with its explanation.</summary>
    public required SceneObject offer { get; init; }

    protected override void Created()
    {
        base.Created();
        offer.Active = Service<ISManager>().HasVideos;
        Refresh();
        Events<AdEvents>().RewardedVideoAvailable += _ => Refresh();
        LocalHub.EvtOnAdPlacementsAvailable += _ => Refresh();
        Events<MissionEvents>().SetMissionUpdateAvailability += on =>
        {
            updateIsAvailable = on;
            Refresh();
        };
    }

    protected override void OnClick() => Service<ISManager>().ShowRewardedVideo(AdActionType.RefreshMissions);

    void Refresh() => button.Interactable = updateIsAvailable && Service<ISManager>().IsRewardedVideoAvailable(AdActionType.RefreshMissions);
}
