namespace Game;

/// <summary>Replaces the unaccepted missions for free. The server pushes the cooldown, and pushes again when it has ended.</summary>
public sealed class UsualUpdateButton : UIButtonActor
{
    bool _updateIsAvailable;
    bool _isCooldownActive = true;

    /// <summary>The timer, shown only during the cooldown.</summary>
    public required SceneObject cooldown { get; init; }

    protected override void Created()
    {
        base.Created();
        cooldown.Active = false;
        LocalHub.EvtOnMissionRefreshCooldown += OnMissionRefreshCooldown;
        Events<SystemEvents>().AccountDataUnavailable += () => cooldown.Active = false;
        Events<MissionEvents>().SetMissionUpdateAvailability += OnSetMissionUpdateAvailability;
        SetButtonInteractive();
    }

    protected override void OnClick() => BusyServerCall.GetAsync(LocalHub.RefreshUnacceptedMissions()).Forget("Refreshing missions");

    void OnSetMissionUpdateAvailability(bool on)
    {
        _updateIsAvailable = on;
        SetButtonInteractive();
    }

    void OnMissionRefreshCooldown(long readyAfter)
    {
        _isCooldownActive = cooldown.Active = readyAfter > 0;
        cooldown.All<Countdown>().First().Set(readyAfter);
        SetButtonInteractive();
    }

    void SetButtonInteractive() => button.Interactable = !_isCooldownActive && _updateIsAvailable;
}
