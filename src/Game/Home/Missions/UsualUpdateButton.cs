namespace Game;

/// <summary>New errands for nothing, as often as the server allows. It says itself when the time has come.</summary>
public sealed class UsualUpdateButton : UIButtonActor
{
    bool updateIsAvailable;
    bool isCooldownActive = true;

    /// <summary>Shown while there is something to wait for.</summary>
    public required SceneObject cooldown { get; init; }

    protected override void Created()
    {
        base.Created();
        cooldown.Active = false;
        Service<ILocalHub>().EvtOnMissionRefreshCooldown += OnMissionRefreshCooldown;
        Events<SystemEvents>().AccountDataUnavailable += () => cooldown.Active = false;
        Events<MissionEvents>().SetMissionUpdateAvailability += on =>
        {
            updateIsAvailable = on;
            SetButtonInteractive();
        };
        SetButtonInteractive();
    }

    protected override void OnClick() => BusyServerCall.GetAsync(Service<ILocalHub>().RefreshUnacceptedMissions()).Forget("Asking for other errands");

    void OnMissionRefreshCooldown(long readyAfter)
    {
        isCooldownActive = cooldown.Active = readyAfter > 0;
        cooldown.All<Countdown>().First().Set(readyAfter);
        SetButtonInteractive();
    }

    void SetButtonInteractive() => button.Interactable = !isCooldownActive && updateIsAvailable;
}
