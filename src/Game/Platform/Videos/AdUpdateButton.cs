namespace Game;

/// <summary>Refreshes the missions in return for a video. Enabled while a video is available and a mission can be replaced.</summary>
public sealed class AdUpdateButton : UIButtonActor
{
    bool updateIsAvailable;

    protected override void Created()
    {
        base.Created();
        Refresh();
        Events<AdEvents>().RewardedVideoAvailable += _ => Refresh();
        Service<ILocalHub>().EvtOnAdPlacementsAvailable += _ => Refresh();
        Events<MissionEvents>().SetMissionUpdateAvailability += on =>
        {
            updateIsAvailable = on;
            Refresh();
        };
    }

    protected override void OnClick() => Service<ISManager>().ShowRewardedVideo(AdActionType.RefreshMissions);

    void Refresh() => button.Interactable = updateIsAvailable && Service<ISManager>().IsRewardedVideoAvailable(AdActionType.RefreshMissions);
}
