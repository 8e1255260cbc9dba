using Microsoft.AspNetCore.SignalR;

namespace Game;

/// <summary>Tells the server on which device, and in which language, the player can be reached, and follows the messages that come back.</summary>
public sealed class PushServiceProvider : ServiceProvider<PushServiceProvider>, IFirstStep
{
    string currentSystemLanguageCode = "", registrationToken = "";
    long currentUserId;
    bool pushTokenRegistered;

    /// <summary>Leads to what the last message was about. Null once it has run.</summary>
    Action? notificationAction;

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
        await RegisterPushToken(FollowMessage);
    }

    /// <summary>Runs when a login is complete. An earlier call would count as the use of an account whose login may still fail.</summary>
    async Task OnLoggedIn()
    {
        var userId = Account!.Id;
        if (userId == currentUserId && pushTokenRegistered) return;
        currentUserId = userId;
        await RegisterPushToken(FollowMessage);
    }

    async Task OnSystemLanguageChanged()
    {
        currentSystemLanguageCode = Language.Current;
        if (pushTokenRegistered) await CallServer();
    }

    /// <param name="next">Runs after the server has answered.</param>
    async Task RegisterPushToken(Action next)
    {
        if (currentUserId == 0) Debug.Log(this, "Could not register token: currentUserId is 0");
        if (registrationToken == "") Debug.Log(this, "Could not register token: registration token is empty");
        if (currentUserId == 0 || registrationToken == "") return;
        await CallServer();
        next();
    }

    /// <summary>A call that fails counts as refused, so the next login tries again. During the tutorial there is no server to call.</summary>
    async Task CallServer()
    {
        var call = LocalHub.RegisterPushNotificationToken(registrationToken, currentSystemLanguageCode);
        try { pushTokenRegistered = call is not null && await call; }
        catch (HubException) { pushTokenRegistered = false; }
        Debug.Log(this, $"Push token registered: {pushTokenRegistered}");
    }

    void OnMessageReceived(PushMessage message)
    {
        if (!long.TryParse(message.Data.GetValueOrDefault(idKey), out var id)) return;
        switch (message.Data.GetValueOrDefault(lkKey))
        {
            case nameof(PushNotificationLocalization.PushBrewedPotion_LK):
                notificationAction = () => Events<GatherWeedEvents>().CheckNotifiedPotion?.Invoke(id);
                break;
            case nameof(PushNotificationLocalization.PushTeamMonster_LK) or nameof(PushNotificationLocalization.PushMonsterAlmostGone_LK):
                notificationAction = () => Events<MonsterHuntEvents>().CheckNotifiedMonster?.Invoke(id);
                break;
            default: return;
        }
        FollowMessage();
    }

    void FollowMessage()
    {
        if (notificationAction is { } action) StartRoutine(SwitchContext(action));
        notificationAction = null;
    }

    IEnumerator<Wait> SwitchContext(Action action)
    {
        yield return Wait.Seconds(waitForContextSwitch);
        if (Account is { TutorialFinished: false }) yield break; // the message is for another player of this device
        yield return Wait.For(News.CloseAll(Scene));
        action();
    }
}
