namespace Game;

/// <summary>
/// Keeps the game connected and the player logged in, retrying without limit. Polls the server with WhoAmI, because a connection can look open
/// long after the server has dropped the session.
/// </summary>
public sealed class Reconnector : GameComponent, IFirstStep, IPauseListener
{
    NetworkSettings settings = null!;

    /// <summary>True after the first connection; from then on, reconnecting shows the loading overlay.</summary>
    bool alreadyConnected;

    /// <summary>Whether to log in again after a reconnect: null before the first login, false after a logout.</summary>
    bool? authorizationRequired;

    /// <summary>Forces a login after the next reconnect, regardless of <see cref="authorizationRequired"/>.</summary>
    bool forceAuthorization;

    bool reconnecting;

    /// <summary>Requests a probe ahead of its schedule.</summary>
    bool immediateReconnect;

    /// <summary>The previous probe's answer; null if it had none. A probe that only confirms it is not logged.</summary>
    long? lastUserId;

    /// <summary>
    /// The account's e-mail address, or else the stored one. The account comes first, as changing the address clears the stored one.
    /// </summary>
    static string CurrentLogin => Account?.Email ?? AuthorizationPlayerPrefs.LastLoginKey;

    protected override void Created()
    {
        settings = Configuration.Get<NetworkSettings>();
        LocalHub.Disconnect += OnDisconnect;
        LocalHub.Reconnected += OnReconnected;
        LocalHub.EvtOnMaintenance += OnMaintenance;
        Events<SystemEvents>().Disconnect += OnDisconnectFast;
        Events<SystemEvents>().AccountDataAvailable += OnAccountDataAvailable;
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
    }

    void IFirstStep.FirstStep()
    {
        LogFrom("Start", "Running connect checker");
        StartRoutine(ConnectChecker());
    }

    /// <summary>Checks the connection on resume, because it may have been lost while the game was in the background.</summary>
    public void OnApplicationPause(bool paused)
    {
        if (paused || !alreadyConnected) return;
        LogFrom(nameof(OnApplicationPause), "Immediate reconnect from pause");
        immediateReconnect = true;
    }

    void OnDisconnect()
    {
        LogFrom(nameof(OnDisconnect), "Disconnect occured, reconnecting");
        BeginRecovery(Reconnect(immediate: false));
    }

    void OnDisconnectFast()
    {
        LogFrom(nameof(OnDisconnect), "Performing fast reconnect");
        forceAuthorization = true;
        BeginRecovery(Reconnect(immediate: true));
    }

    /// <summary>Logs in again after an automatic reconnect, since the new connection has no session, unless the player had logged out.</summary>
    void OnReconnected()
    {
        LogFrom(nameof(OnReconnected), "Reconnected, re-authorizing");
        forceAuthorization |= authorizationRequired != false && AuthorizationPlayerPrefs.LastLoginKey != "";
        BeginRecovery(connecting: null);
    }

    static void OnMaintenance() => Events<TechincalMaintenanceWindowEvents>().OpenTechnicalMaintenanceWindow?.Invoke();

    void OnAccountDataAvailable(AccountData account)
    {
        LogFrom(nameof(OnAccountDataAvailable), "Authorized");
        authorizationRequired = alreadyConnected = true;
        Events<TechincalMaintenanceWindowEvents>().CloseTechnicalMaintenanceWindow?.Invoke();
    }

    void OnAccountDataUnavailable()
    {
        LogFrom(nameof(OnAccountDataUnavailable), "Unauthorized");
        authorizationRequired = false;
    }

    IEnumerator<Wait> ConnectChecker()
    {
        while (!alreadyConnected && !LocalHub.Connected)
        {
            LogFrom(nameof(ConnectChecker), "Waiting for initial connect");
            yield return Wait.Seconds(settings.PingInterval);
        }
        LogFrom(nameof(ConnectChecker), "Connection established");
        alreadyConnected = true;
        while (true)
        {
            if (!reconnecting) yield return Wait.For(Probe());
            var next = Scene.Clock.RealTime + settings.PingInterval;
            yield return Wait.Until(() => immediateReconnect || Scene.Clock.RealTime >= next);
        }
    }

    IEnumerator<Wait> Probe()
    {
        var (wasLoggedIn, isAfterPause, end) = (authorizationRequired, immediateReconnect, Scene.Clock.RealTime + settings.WaitWhileReconnect);
        var isRoutine = lastUserId is not null && !isAfterPause;
        immediateReconnect = false;
        if (!isRoutine) LogFrom(nameof(ConnectChecker), "Probing WhoAmI");
        var probe = AskWhoAmI();
        yield return Wait.Until(() => probe.IsCompleted || Scene.Clock.RealTime > end);

        var userId = probe.IsCompleted ? probe.Result : null;
        var isLost = userId is null || (userId < 0 && wasLoggedIn == true && authorizationRequired == true);
        if (isRoutine && !isLost && userId == lastUserId) yield break;

        lastUserId = userId;
        LogFrom(nameof(ConnectChecker), $"whoami: IsCompleted={probe.IsCompleted}, Result={userId?.ToString() ?? "(none)"}");
        if (isLost)
        {
            LogFrom(nameof(ConnectChecker), "Disconnect detected, re-connecting");
            BeginRecovery(Reconnect(immediate: true));
            yield break;
        }
        LogFrom(nameof(ConnectChecker), "Still connected");
        if (isAfterPause) Events<SystemEvents>().CleanReconnect?.Invoke();
    }

    /// <summary>Null if the server did not answer. The answer may come, or fail, after the probe has stopped waiting.</summary>
    async Task<long?> AskWhoAmI()
    {
        try { return await LocalHub.WhoAmI(); }
        catch (Exception) { return null; }
    }

    void BeginRecovery(IEnumerator<Wait>? connecting)
    {
        if (!reconnecting) StartRoutine(Recover(connecting));
    }

    /// <summary>Reconnects, then logs in again if required. Starts over if the connection is lost during the login.</summary>
    IEnumerator<Wait> Recover(IEnumerator<Wait>? connecting)
    {
        reconnecting = true;
        for (var isDone = false; !isDone; connecting = Reconnect(immediate: false))
        {
            if (connecting is not null) yield return Wait.For(connecting);
            if (!forceAuthorization && authorizationRequired != true) break;

            LogFrom(nameof(Reconnect), $"Connected, authorizing: {authorizationRequired == true}");
            SetBusy(true);
            var login = Service<AuthorizationKeyProvider>().AuthorizeWithKeyAsync(CurrentLogin);
            yield return Wait.Until(login);
            isDone = login.Exception?.InnerException is not ConnectionLostException;
            if (isDone && login is not { IsCompletedSuccessfully: true, Result: true }) OnLoginRefused();
        }
        SetBusy(false);
        forceAuthorization = reconnecting = false;
        Events<GlobalUIEvents>().ResetControlInteractivity?.Invoke();
    }

    /// <summary>Retries until connected.</summary>
    IEnumerator<Wait> Reconnect(bool immediate)
    {
        do
        {
            if (!immediate)
            {
                LogFrom(nameof(Reconnect), "Waiting before reconnect");
                yield return Wait.Seconds(settings.WaitBeforeReconnect);
            }
            if (alreadyConnected) SetBusy(true);
            LogFrom(nameof(Reconnect), "Waiting for connect");
            LocalHub.Reconnect();
            var end = Scene.Clock.Time + settings.WaitWhileReconnect;
            yield return Wait.Until(() => LocalHub.Connected || Scene.Clock.Time >= end);
        }
        while (!LocalHub.Connected);
        LogFrom(nameof(Reconnect), "Connected");
    }

    /// <summary>Sends a player who was logged in to the logout screen with a message, since the game cannot continue without a session.</summary>
    void OnLoginRefused()
    {
        if (authorizationRequired is null) return;
        if (authorizationRequired == true) Events<GlobalUIEvents>().ShowMessage(Terms.Screens.General_LogInAgainText);
        authorizationRequired = false;
        Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(LogoutScreenGameContext), 0);
    }

    static void SetBusy(bool on) => Events<BusyScreenEvents>().Busy?.Invoke(on, "Reconnect", 0, false);

    static void LogFrom(string method, string text) => Log.Info($"[{nameof(Reconnector)}.{method}] {text}");
}
