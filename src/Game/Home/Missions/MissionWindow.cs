namespace Game;

public sealed class MissionWindow() : EventWindow<MissionWindowEvents>(
    (mission, open) => mission.OpenMissionWindow += open, (mission, close) => mission.CloseMissionWindow += close)
{
    protected override void Open()
    {
        if (element.IsVisible) return;
        base.Open();
        Events<RoomEvents>().SwitchPanel(Terms.Screens.MissionWindow_Title);
    }
}

public sealed class MissionButton() : EventButton<MissionWindowEvents>(mission => mission.OpenMissionWindow?.Invoke());

public sealed class CloseMissionWindowButton() : EventButton<MissionWindowEvents>(mission => mission.CloseMissionWindow?.Invoke());

/// <summary>Hides the mission button while the player has no mission slots.</summary>
public sealed class MissionButtonHider() : EventHider<MissionEvents>((mission, show) => mission.SetMissionButtonActive += show);

public sealed class MissionNotifier() : EventNotifier<MissionEvents>((mission, show) => mission.SetMissionNotifier += show);

public sealed class MissionWindowContextCheck() : WindowContextCheck<MissionWindowEvents>(
    (mission, open) => mission.OpenMissionWindow += open, (mission, close) => mission.CloseMissionWindow += close);
