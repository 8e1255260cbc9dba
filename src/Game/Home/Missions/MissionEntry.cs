namespace Game;

/// <summary>Lists the missions by id, followed by the empty slots (null).</summary>
public sealed class MissionPanelScrollView() : GeneralEntityScrollView<List<UserMission?>, UserMission?, MissionEntry>(
    missions => missions.OrderBy(mission => mission?.Id ?? long.MaxValue))
{
    protected override object? IdOf(UserMission? mission) => mission?.Id;
}

/// <summary>One slot of the mission list: an offered, running or accomplished mission, or empty.</summary>
public sealed class MissionEntry : GeneralEntityButton<UserMission?, MissionEntry>
{
    /// <summary>Seconds that the timer takes to animate a large drop in the remaining time.</summary>
    const float animationDuration = 1;

    /// <summary>A drop in the remaining time above this many seconds is animated.</summary>
    const long minAnimationDurationDelta = 600;

    public required SceneObject availableMissionContainer { get; init; }
    public required SceneObject unavailableMissionContainer { get; init; }
    public required EntityPresentationUserMissionUI picture { get; init; }
    public required Text missionName { get; init; }
    public required Text reward { get; init; }
    public required SceneObject material { get; init; }
    public required EntityPresentationUserMaterialUI materialPicture { get; init; }
    public required Text materialAmount { get; init; }
    public required MissionInfoFader infoFader { get; init; }
    public required Text missionTimer { get; init; }
    public required Frame missionTimerFiller { get; init; }
    public required SceneObject doneMark { get; init; }
    public required Button acceptButton { get; init; }
    public required Button accomplishButton { get; init; }
    public required Button rewardButton { get; init; }

    /// <summary>The reward as the timer pad shows it.</summary>
    public required Text plainReward { get; init; }

    /// <summary>The remaining time as the reward pad shows it.</summary>
    public required Text plainTimer { get; init; }

    /// <summary>The clock beside <see cref="plainTimer"/>.</summary>
    public required SceneObject duration { get; init; }

    static bool IsVideoAvailable => Service<ISManager>().IsRewardedVideoAvailable(AdActionType.AccelerateMission);

    protected override void Created()
    {
        base.Created();
        acceptButton.Click.AddListener(AcceptMission);
        accomplishButton.Click.AddListener(AccomplishMission);
        rewardButton.Click.AddListener(ClaimReward);
    }

    protected override void SubscribeTrackableItemSelected()
    {
        base.SubscribeTrackableItemSelected();
        Events<MissionEvents>().MissionStatusChanged += OnMissionStatusChanged;
        Events<AdEvents>().RewardedVideoAvailable += OnRewardedVideoAvailable;
        LocalHub.EvtOnAdPlacementsAvailable += OnAdPlacementsAvailable;
    }

    protected override void UnsubscribeTrackableItemSelected()
    {
        base.UnsubscribeTrackableItemSelected();
        Events<MissionEvents>().MissionStatusChanged -= OnMissionStatusChanged;
        Events<AdEvents>().RewardedVideoAvailable -= OnRewardedVideoAvailable;
        LocalHub.EvtOnAdPlacementsAvailable -= OnAdPlacementsAvailable;
    }

    public override void Setup(UserMission? mission)
    {
        base.Setup(mission);
        StopRoutines();
        availableMissionContainer.Active = mission is not null;
        unavailableMissionContainer.Active = mission is null;
        if (mission is null) return;

        availableMissionContainer.Transform.Angle = (mission.Id % 5 - 2) * 0.5f; // a slight tilt that differs by mission
        picture.Create(mission);
        missionName.Content = new Term($"Mission/{mission.Name}");
        reward.Content = plainReward.Content = mission.Reward.Shown;
        material.Active = mission.Material is not null;
        materialPicture.Create(mission.Material);
        materialAmount.Content = $"+{mission.Material?.Amount}";

        infoFader.Init(mission.Status);
        doneMark.Active = mission.Status == MissionStatus.Accomplished;
        duration.Active = !doneMark.Active;
        ShowButton(acceptButton, mission.Status == MissionStatus.Ready);
        ShowButton(accomplishButton, mission.Status == MissionStatus.Accepted && Service<ISManager>().HasVideos, IsVideoAvailable);
        ShowButton(rewardButton, mission.Status == MissionStatus.Accomplished);
        if (mission.Status == MissionStatus.Ready) Show(mission.FullDuration, filled: 0);
        else StartRoutine(MissionTimer(mission));
    }

    public void AcceptMission() => Events<MissionEvents>().Accept?.Invoke(trackableItem!.Id);

    public void AccomplishMission() => Events<MissionEvents>().Accomplish?.Invoke(trackableItem!.Id);

    public void ClaimReward() => Events<MissionEvents>().ClaimReward?.Invoke(trackableItem!.Id);

    static void ShowButton(Button button, bool isShown, bool isPossible = true) => (button.Owner.Active, button.Interactable) = (isShown, isPossible);

    /// <summary>Counts the remaining time down. A large drop, such as after a video, is animated first.</summary>
    IEnumerator<Wait> MissionTimer(UserMission mission)
    {
        if (mission.LastDuration - Left() > minAnimationDurationDelta || (mission.Status == MissionStatus.Accomplished && mission.LastDuration > 0))
        {
            infoFader.Init(MissionStatus.Accepted); // the timer stays in front until it has run down
            while (Service<ISManager>().RewardedVideoOpen) yield return Wait.Frame;
            var speed = (mission.LastDuration - Left()) / animationDuration;
            for (double shown = mission.LastDuration; shown > Left(); shown -= speed * Scene.Clock.Delta)
            {
                ShowLeft(shown);
                yield return Wait.Frame;
            }
            mission.LastDuration = (long)Left();
            infoFader.Init(mission.Status);
        }
        for (var left = Left(); left > 0; left = Left())
        {
            ShowLeft(left);
            mission.LastDuration = (long)left; // a refilled list does not animate time that has been seen to pass
            yield return Wait.Seconds((float)(left - Math.Ceiling(left) + 1));
        }
        Show(0, filled: 1);

        double Left() => Math.Max(0, mission.EndsAt - Scene.Clock.RealTime);
        void ShowLeft(double seconds) => Show(seconds, filled: 1 - seconds / mission.FullDuration);
    }

    void Show(double seconds, double filled)
    {
        missionTimer.Content = plainTimer.Content = new TimeFormat().Of((long)Math.Ceiling(seconds));
        missionTimerFiller.FillAmount = (float)filled;
    }

    void OnMissionStatusChanged(long id)
    {
        if (trackableItem?.Id == id) acceptButton.Interactable = accomplishButton.Interactable = rewardButton.Interactable = false;
    }

    void OnAdPlacementsAvailable(AdPlacement[] _) => OnRewardedVideoAvailable(IsVideoAvailable);

    void OnRewardedVideoAvailable(bool on)
    {
        if (trackableItem?.Status == MissionStatus.Accepted) accomplishButton.Interactable = on && IsVideoAvailable;
    }
}
