namespace Game;

/// <summary>
/// Keeps the mission list in sync with the server's pushes. A null entry is an empty slot. The cards act at the first press, so none of them moves
/// until the window opens again.
/// </summary>
public sealed class MissionPanel : GameComponent
{
    List<UserMission?> missions = [];

    public required MissionPanelScrollView missionPanelScrollView { get; init; }

    public AdActionType accelerateMission { get; init; } = AdActionType.AccelerateMission;

    protected override void Created()
    {
        Events<SystemEvents>().AccountDataAvailable += _ => ClearMissions();
        Events<SystemEvents>().AccountDataUnavailable += ClearMissions;
        LocalHub.EvtOnMissionsAvailable += OnMissionsAvailable;
        LocalHub.EvtOnMissionCreated += CreateOrUpdateMission;
        LocalHub.EvtOnMissionAccepted += CreateOrUpdateMission;
        LocalHub.EvtOnMissionAccomplished += CreateOrUpdateMission;
        LocalHub.EvtOnMissionRewarded += OnMissionRewarded;
        Events<MissionEvents>().Accept += OnAccept;
        Events<MissionEvents>().ClaimReward += OnClaimReward;
        Events<MissionEvents>().Accomplish += OnAccomplish;
        Events<MissionWindowEvents>().OpenMissionWindow += () => missionPanelScrollView.Setup(missions);
    }

    void OnAccept(long missionId) => SendAsync(missionId, LocalHub.AcceptMission).Forget("Accepting a mission");

    void OnClaimReward(long missionId) => SendAsync(missionId, LocalHub.ClaimMissionReward).Forget("Claiming a mission reward");

    void OnAccomplish(long missionId) => Service<ISManager>().ShowRewardedVideo(accelerateMission, ("missionid", missionId));

    void OnMissionsAvailable(UserMission?[]? offered)
    {
        if (offered is { Length: > 0 })
        {
            foreach (var mission in offered.OfType<UserMission>()) StartTimer(mission, before: missions.Find(old => old?.Id == mission.Id));
            missions = [.. offered];
            missionPanelScrollView.SetupInPlace(missions);
        }
        RaiseAvailability();
    }

    /// <summary>For a known mission, updates only its duration and status.</summary>
    void CreateOrUpdateMission(UserMission? mission)
    {
        if (mission is not null)
        {
            if (missions.Find(old => old?.Id == mission.Id) is { } known)
            {
                (known.Duration, known.Status) = (mission.Duration, mission.Status);
                StartTimer(known, before: known);
            }
            else
            {
                StartTimer(mission, before: null);
                if (missions.IndexOf(null) is >= 0 and var free) missions[free] = mission;
                else missions.Add(mission);
            }
            missionPanelScrollView.SetupInPlace(missions);
        }
        RaiseAvailability();
    }

    void OnMissionRewarded(long missionId)
    {
        if (missions.FindIndex(mission => mission?.Id == missionId) is not (>= 0 and var place)) return;
        if (missions[place]!.Material is { } material)
            Events<RewardEvents>().ThingGained?.Invoke(Art.Find(EntityPaths.SpritePath(material)), (int)material.Amount, RewardPlace.Craft);
        missions[place] = null;
        missionPanelScrollView.SetupInPlace(missions);
    }

    void ClearMissions()
    {
        missions.Clear();
        RaiseAvailability();
    }

    /// <summary>On success the server's pushes update the list. On failure the list is refilled to enable the buttons again.</summary>
    async Task SendAsync(long missionId, Func<long, Task<bool>> call)
    {
        Events<MissionEvents>().MissionStatusChanged?.Invoke(missionId);
        if (!await BusyServerCall.GetAsync(call(missionId))) missionPanelScrollView.SetupInPlace(missions);
    }

    /// <summary>Sets the mission's end time on the real-time clock, which also runs while the window is closed.</summary>
    /// <param name="before">The mission's previous state, from whose remaining time the timer animates; null for a new mission.</param>
    void StartTimer(UserMission mission, UserMission? before)
    {
        var now = Scene.Clock.RealTime;
        mission.LastDuration = before is null ? mission.Duration : (long)Math.Max(0, before.EndsAt - now);
        mission.EndsAt = now + mission.Duration;
    }

    void RaiseAvailability()
    {
        var events = Events<MissionEvents>();
        events.SetMissionNotifier?.Invoke(
            missions.Exists(mission => mission is null or { Status: MissionStatus.Ready or MissionStatus.Accomplished }));
        events.SetMissionButtonActive?.Invoke(missions.Count > 0);
        events.SetMissionUpdateAvailability?.Invoke(missions.Exists(mission => mission is null or { Status: MissionStatus.Ready }));
    }
}
