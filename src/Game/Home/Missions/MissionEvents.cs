namespace Game;

/// <summary>Events of missions. A long argument is the mission's id.</summary>
public sealed class MissionEvents : IEventProvider
{
    // Buttons of a mission entry.
    [AudioBinding] public EVEvent<long>? Accept;
    public EVEvent<long>? Accomplish;
    public EVEvent<long>? ClaimReward;

    /// <summary>A request for this mission is pending: its buttons stay disabled until the list is refilled.</summary>
    public EVEvent<long>? MissionStatusChanged;

    /// <summary>True if a mission can be accepted or claimed, or a slot is empty.</summary>
    public EVEvent<bool>? SetMissionNotifier;
    public EVEvent<bool>? SetMissionButtonActive;

    /// <summary>True if refreshing could bring new missions: a mission is not yet accepted, or a slot is empty.</summary>
    public EVEvent<bool>? SetMissionUpdateAvailability;

    /// <summary>The place that shows a mission's reward or timer was tapped.</summary>
    [AudioBinding] public EVEvent? FaderClicked;

    // Unused.
    public EVEvent<bool>? SetAdUpdateButtonInteractivity;
}

public sealed class MissionWindowEvents : IEventProvider
{
    [AudioBinding] public EVEvent? OpenMissionWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    [AudioBinding] public EVEvent? CloseMissionWindow;
}
