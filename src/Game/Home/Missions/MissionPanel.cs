namespace Game;

/// <summary>Keeps the errand board as the server says it is. Null is a place where something new will hang.</summary>
public sealed class MissionPanel : GameComponent
{
    List<UserMission?> missions = [];

    public required MissionPanelScrollView missionPanelScrollView { get; init; }

    static ILocalHub Hub => Service<ILocalHub>();

    protected override void Created()
    {
        Events<SystemEvents>().AccountDataAvailable += _ => Forget();
        Events<SystemEvents>().AccountDataUnavailable += Forget;
        Hub.EvtOnMissionsAvailable += OnMissionsAvailable;
        Hub.EvtOnMissionCreated += CreateOrUpdateMission;
        Hub.EvtOnMissionAccepted += CreateOrUpdateMission;
        Hub.EvtOnMissionAccomplished += CreateOrUpdateMission;
        Hub.EvtOnMissionRewarded += OnMissionRewarded;
        Events<MissionEvents>().Accept += id => AskAsync(id, Hub.AcceptMission).Forget("Accepting an errand");
        Events<MissionEvents>().ClaimReward += id => AskAsync(id, Hub.ClaimMissionReward).Forget("Being paid for an errand");
        Events<MissionEvents>().Accomplish += id => Service<ISManager>().ShowRewardedVideo(AdActionType.AccelerateMission, ("missionid", id));
    }

    void OnMissionsAvailable(UserMission?[]? offered)
    {
        if (offered is { Length: > 0 })
        {
            foreach (var mission in offered.OfType<UserMission>()) Begin(mission, before: missions.Find(old => old?.Id == mission.Id));
            missions = [.. offered];
            missionPanelScrollView.Setup(missions);
        }
        Tell();
    }

    /// <summary>Of an errand that hangs there already, only the state is new.</summary>
    void CreateOrUpdateMission(UserMission? mission)
    {
        if (mission is not null)
        {
            if (missions.Find(old => old?.Id == mission.Id) is { } known)
            {
                (known.Duration, known.Status) = (mission.Duration, mission.Status);
                Begin(known, before: known);
            }
            else
            {
                Begin(mission, before: null);
                if (missions.IndexOf(null) is >= 0 and var free) missions[free] = mission;
                else missions.Add(mission);
            }
            missionPanelScrollView.Setup(missions);
        }
        Tell();
    }

    void OnMissionRewarded(long missionId)
    {
        if (missions.FindIndex(mission => mission?.Id == missionId) is not (>= 0 and var place)) return;
        missions[place] = null;
        missionPanelScrollView.Setup(missions);
    }

    void Forget()
    {
        missions.Clear();
        Tell();
    }

    /// <summary>An answer changes nothing, pushes do. Without one the note has to get its buttons back.</summary>
    async Task AskAsync(long missionId, Func<long, Task<bool>> call)
    {
        Events<MissionEvents>().MissionStatusChanged?.Invoke(missionId);
        if (!await BusyServerCall.GetAsync(call(missionId))) missionPanelScrollView.Setup(missions);
    }

    /// <summary>Its time runs from now on, whatever happens on the screen.</summary>
    /// <param name="before">The errand as it was shown, to go on from there.</param>
    void Begin(UserMission mission, UserMission? before)
    {
        var now = Scene.Clock.RealTime;
        mission.LastDuration = before is null ? mission.Duration : (long)Math.Max(0, before.EndsAt - now);
        mission.EndsAt = now + mission.Duration;
    }

    void Tell()
    {
        var news = Events<MissionEvents>();
        news.SetMissionNotifier?.Invoke(missions.Exists(mission => mission is null or { Status: MissionStatus.Ready or MissionStatus.Accomplished }));
        news.SetMissionButtonActive?.Invoke(missions.Count > 0);
        news.SetMissionUpdateAvailability?.Invoke(missions.Exists(mission => mission is null or { Status: MissionStatus.Ready }));
    }
}
