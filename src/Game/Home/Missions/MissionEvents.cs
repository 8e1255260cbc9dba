namespace Game;

/// <summary>What happens to errands, which are known by their ids.</summary>
public sealed class MissionEvents : IEventProvider
{
    // Buttons of a note.
    public EVEvent<long>? Accept;
    public EVEvent<long>? Accomplish;
    public EVEvent<long>? ClaimReward;

    /// <summary>The server is asked about this errand: its buttons are locked until the list is filled anew.</summary>
    public EVEvent<long>? MissionStatusChanged;

    /// <summary>There is something to do at the board.</summary>
    public EVEvent<bool>? SetMissionNotifier;
    public EVEvent<bool>? SetMissionButtonActive;

    /// <summary>Some errand is still only offered, or some place is free, so there could be others.</summary>
    public EVEvent<bool>? SetMissionUpdateAvailability;

    // Only for what is bound by name; no code raises them.
    public EVEvent? FaderClicked;
    public EVEvent<bool>? SetAdUpdateButtonInteractivity;
}

public sealed class MissionWindowEvents : IEventProvider
{
    public EVEvent? OpenMissionWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseMissionWindow;
}
