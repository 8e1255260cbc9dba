using Microsoft.AspNetCore.SignalR;

namespace Game;

/// <summary>Tells the server on which device, and in which language, the player can be reached, and follows the messages that come back.</summary>
public sealed class PushServiceProvider : ServiceProvider<PushServiceProvider>, IFirstStep
{
    string currentSystemLanguageCode = "", registrationToken = "";
    long currentUserId;
    bool pushTokenRegistered;
    Routine? leading;

    // The keys of a message's data: its kind, and the id of the object that it is about.
    public string lkKey { get; init; } = "lk";
    public string idKey { get; init; } = "id";

    /// <summary>Seconds between the press on a message and the switch of the screen.</summary>
    public float waitForContextSwitch { get; init; } = 1;

    public bool PushActivated { get; private set; }
    public MessagingService? PushApplication { get; private set; }

    protected override void Created()
    {
        currentSystemLanguageCode = Language.Current;
        Service<HomeAccountDataProvider>().CaughtUp += () => OnLoggedIn().Forget("Registering the device");
        Events<SystemEvents>().SystemLanguageChanged += _ => OnSystemLanguageChanged().Forget("Registering the language");
    }

    void IFirstStep.FirstStep() => StartRoutine(Initialize());

    IEnumerator<Wait> Initialize()
    {
        yield return Wait.Until(() => LocalHub.Connected);
        var messaging = Service<MessagingService>();
        if (!messaging.IsAvailable)
        {
            Debug.Log(this, "This server sends no messages to this device");
            yield break;
        }
        PushApplication = messaging;
        PushActivated = true;
        messaging.MessageReceived += OnMessageReceived;
        OnTokenReceived(messaging.Token).Forget("Registering the device");
    }

    async Task OnTokenReceived(string token)
    {
        registrationToken = token;
        await RegisterPushToken();
    }

    /// <summary>Runs when a login is complete. An earlier call would count as the use of an account whose login may still fail.</summary>
    async Task OnLoggedIn()
    {
        var userId = Account!.Id;
        if (userId == currentUserId && pushTokenRegistered) return;
        currentUserId = userId;
        await RegisterPushToken();
    }

    async Task OnSystemLanguageChanged()
    {
        currentSystemLanguageCode = Language.Current;
        if (pushTokenRegistered) await CallServer();
    }

    async Task RegisterPushToken()
    {
        if (currentUserId == 0) Debug.Log(this, "Could not register token: currentUserId is 0");
        if (registrationToken == "") Debug.Log(this, "Could not register token: registration token is empty");
        if (currentUserId != 0 && registrationToken != "") await CallServer();
    }

    /// <summary>A call that fails counts as refused, so the next login tries again. During the tutorial there is no server to call.</summary>
    async Task CallServer()
    {
        var call = LocalHub.RegisterPushNotificationToken(registrationToken, currentSystemLanguageCode);
        try { pushTokenRegistered = call is not null && await call; }
        catch (HubException) { pushTokenRegistered = false; }
        Debug.Log(this, $"Push token registered: {pushTokenRegistered}");
    }

    /// <summary>Whoever knows the thing that the message is about answers with <see cref="LeadTo"/>. All other news are shown at home.</summary>
    void OnMessageReceived(PushMessage message)
    {
        if (Account is not { TutorialFinished: true }) return; // the message is for another player of this device
        _ = long.TryParse(message.Data.GetValueOrDefault(idKey), out var id);
        switch (message.Data.GetValueOrDefault(lkKey))
        {
            case nameof(PushNotificationLocalization.PushBrewedPotion_LK):
                Events<GatherWeedEvents>().CheckNotifiedPotion?.Invoke(id);
                break;
            case nameof(PushNotificationLocalization.PushTeamMonster_LK) or nameof(PushNotificationLocalization.PushMonsterAlmostGone_LK):
                Events<MonsterHuntEvents>().CheckNotifiedMonster?.Invoke(id);
                break;
            default:
                LeadTo(static () => (nameof(HomeRoomGameContext), 0));
                break;
        }
    }

    /// <summary>Leads to what a pressed message is about. The newest request counts.</summary>
    /// <param name="find">The screen and its argument; null if the thing is not there, or is on the screen already.</param>
    public void LeadTo(Func<(string Screen, long Argument)?> find)
    {
        leading?.Stop();
        leading = StartRoutine(Lead(find));
    }

    /// <summary>Another field or hunt is reached over the map, because the selector ignores a request for the screen that is open.</summary>
    IEnumerator<Wait> Lead(Func<(string Screen, long Argument)?> find)
    {
        var (account, selector) = (Account?.Id, Service<GameContextSelector>());
        yield return Wait.Seconds(waitForContextSwitch);
        yield return Wait.Until(() => !selector.ActivationInProgress);
        if (find() is null) yield return Wait.Until(Service<HomeAccountDataProvider>().WaitForPushesAsync()); // a login may be under way
        if (Account?.Id != account || find() is not var (screen, argument)) yield break;

        if (selector.CurrentContextName == screen && selector.CurrentContextArgument != argument)
        {
            Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(WorldmapGameContext), 0);
            yield return Wait.Until(() => !selector.ActivationInProgress);
        }
        Events<GameContextEvents>().ActivateGameContext?.Invoke(screen, argument);
        LeaveWindows();
    }

    /// <summary>By their crosses, and an open question with "no". What has no cross, such as a message, is still to be read and stays.</summary>
    void LeaveWindows()
    {
        foreach (var cross in Service<ArrowTargets>().all.FindAll(target => target.Landmark == Landmark.CloseWindow).Select(target => target.Owner))
            if (cross is { IsShown: true, Canvas.Order: Layer.Windows } && cross.FindUpwards<WindowElement>() is { IsVisible: true })
                cross.Get<Button>().Press();
        var question = Scene.Root.All<GeneralYesNoDialog>().First();
        if (question.Owner.Get<WindowElement>().IsVisible) question.negativeButton.Press();
    }
}
