namespace Game;

/// <summary>New errands for a video, when there is one and some errand can still be exchanged.</summary>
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
