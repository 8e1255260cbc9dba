namespace Game;

/// <summary>
/// Keeps the game connected and the player logged in. It asks the server now and then, because a line can seem alive long
/// after the other end has forgotten the player, and it never gives up.
/// </summary>
public sealed class Reconnector : GameComponent, IFirstStep, IPauseListener
{
    NetworkSettings settings = null!;

    /// <summary>The game has been connected before: from now on the player is told when it is not.</summary>
    bool alreadyConnected;

    /// <summary>Whether a player must be logged in: null until there was one, false after a logout.</summary>
    bool? authorizationRequired;

    /// <summary>Somebody wants a new login, whatever the old one is worth.</summary>
    bool forceAuthorization;

    bool reconnecting;
    bool immediateProbe;

    static ILocalHub Hub => Service<ILocalHub>();

    /// <summary>After a change of the address the device remembers none, but whoever is playing can still be logged in again.</summary>
    static string CurrentLogin => Service<HomeAccountDataProvider>().Data?.Email ?? AuthorizationPlayerPrefs.LastLoginKey;

    protected override void Created()
    {
        settings = Service<ConfigurationManager>().Get<NetworkSettings>();
        Hub.Disconnect += OnDisconnect;
        Hub.Reconnected += OnReconnected;
        Hub.EvtOnMaintenance += () => Events<TechincalMaintenanceWindowEvents>().OpenTechnicalMaintenanceWindow?.Invoke();
        Events<SystemEvents>().Disconnect += OnDisconnectFast;
        Events<SystemEvents>().AccountDataAvailable += OnAccountDataAvailable;
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
    }

    void IFirstStep.FirstStep() => StartRoutine(ConnectChecker());

    /// <summary>While the game was in the background, the line may have died unnoticed.</summary>
    public void OnApplicationPause(bool paused)
    {
        if (paused || !alreadyConnected) return;
        Note(nameof(OnApplicationPause), "Immediate reconnect from pause");
        immediateProbe = true;
    }

    void OnDisconnect()
    {
        Note(nameof(OnDisconnect), "Disconnect occured, reconnecting");
        Begin(Reconnect(immediate: false));
    }

    void OnDisconnectFast()
    {
        Note(nameof(OnDisconnect), "Performing fast reconnect");
        forceAuthorization = true;
        Begin(Reconnect(immediate: true));
    }

    /// <summary>The line has come back by itself, but on it the server does not know the player. Who has logged out stays so.</summary>
    void OnReconnected()
    {
        Note(nameof(OnReconnected), "Reconnected, re-authorizing");
        forceAuthorization |= authorizationRequired != false && AuthorizationPlayerPrefs.LastLoginKey != "";
        Begin(connecting: null);
    }

    void OnAccountDataAvailable(AccountData account)
    {
        Note(nameof(OnAccountDataAvailable), "Authorized");
        authorizationRequired = alreadyConnected = true;
        Events<TechincalMaintenanceWindowEvents>().CloseTechnicalMaintenanceWindow?.Invoke();
    }

    void OnAccountDataUnavailable()
    {
        Note(nameof(OnAccountDataUnavailable), "Unauthorized");
        authorizationRequired = false;
    }

    IEnumerator<Wait> ConnectChecker()
    {
        while (!alreadyConnected && !Hub.Connected) yield return Wait.Seconds(settings.PingInterval);
        Note(nameof(ConnectChecker), "Connection established");
        alreadyConnected = true;
        while (true)
        {
            if (!reconnecting) yield return Wait.For(Probe());
            var next = Scene.Clock.RealTime + settings.PingInterval;
            yield return Wait.Until(() => immediateProbe || Scene.Clock.RealTime >= next);
        }
    }

    IEnumerator<Wait> Probe()
    {
        var (wasLoggedIn, isAfterPause, end) = (authorizationRequired, immediateProbe, Scene.Clock.RealTime + settings.WaitWhileReconnect);
        immediateProbe = false;
        var probe = Hub.WhoAmI();
        yield return Wait.Until(() => probe.IsCompleted || Scene.Clock.RealTime > end);

        long? player = probe.IsCompletedSuccessfully ? probe.Result : null;
        Note(nameof(ConnectChecker), $"whoami: IsCompleted={probe.IsCompleted}, Result={player?.ToString() ?? "(none)"}");
        var isForgotten = player < 0 && wasLoggedIn == true && authorizationRequired == true;
        if (player is null || isForgotten)
        {
            Note(nameof(ConnectChecker), "Disconnect detected, re-connecting");
            Begin(Reconnect(immediate: true));
        }
        else if (isAfterPause) Events<SystemEvents>().CleanReconnect?.Invoke();
    }

    void Begin(IEnumerator<Wait>? connecting)
    {
        if (!reconnecting) StartRoutine(Recover(connecting));
    }

    /// <summary>Brings back the line, and then the player. A line that is lost again meanwhile is where it begins anew.</summary>
    IEnumerator<Wait> Recover(IEnumerator<Wait>? connecting)
    {
        reconnecting = true;
        for (var isDone = false; !isDone; connecting = Reconnect(immediate: false))
        {
            if (connecting is not null) yield return Wait.For(connecting);
            if (!forceAuthorization && authorizationRequired != true) break;

            Note(nameof(Reconnect), $"Connected, authorizing: {authorizationRequired == true}");
            SetBusy(true);
            var login = Service<AuthorizationKeyProvider>().AuthorizeWithKeyAsync(CurrentLogin);
            yield return Wait.Until(login);
            isDone = login.Exception?.InnerException is not ConnectionLostException;
            if (isDone && login is not { IsCompletedSuccessfully: true, Result: true }) OnRefused();
        }
        SetBusy(false);
        forceAuthorization = reconnecting = false;
        Events<GlobalUIEvents>().ResetControlInteractivity?.Invoke();
    }

    /// <summary>As often as it takes.</summary>
    IEnumerator<Wait> Reconnect(bool immediate)
    {
        do
        {
            if (!immediate) yield return Wait.Seconds(settings.WaitBeforeReconnect);
            if (alreadyConnected) SetBusy(true);
            Note(nameof(Reconnect), "Waiting for connect");
            Hub.Reconnect();
            var end = Scene.Clock.Time + settings.WaitWhileReconnect;
            yield return Wait.Until(() => Hub.Connected || Scene.Clock.Time >= end);
        }
        while (!Hub.Connected);
        Note(nameof(Reconnect), "Connected");
    }

    /// <summary>Who was playing would sit in a game that no longer answers.</summary>
    void OnRefused()
    {
        if (authorizationRequired is null) return;
        authorizationRequired = false;
        Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(LogoutScreenGameContext), 0);
    }

    static void SetBusy(bool on) => Events<BusyScreenEvents>().Busy?.Invoke(on, "Reconnect", 0, false);

    static void Note(string method, string text) => Log.Info($"[{nameof(Reconnector)}.{method}] {text}");
}
