namespace Game;

/// <summary>Holds the record of the player who is logged in, and decides where a login leads.</summary>
public sealed partial class HomeAccountDataProvider : ServiceProvider<HomeAccountDataProvider>
{
    GameContextCheck<AuthorizationScreenGameContext> authorizationScreenGameContextCheck = null!;
    GameContextCheck<LogoutScreenGameContext> logoutScreenGameContextCheck = null!;

    /// <summary>Null while nobody is logged in. Whoever changes something in it raises <see cref="SystemEvents.AccountDataChanged"/>.</summary>
    public AccountData? Data { get; set; }

    static SystemEvents News => Events<SystemEvents>();

    protected override void Created()
    {
        authorizationScreenGameContextCheck = new();
        logoutScreenGameContextCheck = new();
        var hub = Service<ILocalHub>();
        hub.EvtOnAuthorizationSuccess += OnAuthorizationSuccess;
        hub.EvtOnLoggedOut += Forget;
        hub.EvtOnLevelChanged += OnLevelChanged;
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        HearOfTutorial(hub);
    }

    void OnAuthorizationSuccess(AccountData data)
    {
        SetBusy(false, "Reauthorize");
        Data = data;
        if (data.ShaftProfitNotClaimed || data.ShaftEventActive) Welcome(data, nameof(ShaftEventGameContext));
        else if (data.TutorialFinished) Welcome(data, nameof(HomeRoomGameContext));
        else OnSwitchToTutorial();
    }

    /// <summary>Who logs in again in the middle of the game stays where he is.</summary>
    void Welcome(AccountData data, string context)
    {
        Announce(data);
        if (authorizationScreenGameContextCheck.ContextActive || logoutScreenGameContextCheck.ContextActive)
            Events<GameContextEvents>().ActivateGameContext?.Invoke(context, 0);
    }

    static void Announce(AccountData data)
    {
        News.AccountDataChanged?.Invoke();
        News.AccountDataAvailable?.Invoke(data);
    }

    void OnGameContextActivated(string name, long arg)
    {
        if (name == nameof(LogoutScreenGameContext)) Forget();
    }

    /// <summary>The next player's first steps are that player's own, and wait for that player's key.</summary>
    void Forget()
    {
        News.AccountDataUnavailable?.Invoke();
        Data = null;
        tutorialMode = authKeyGenerated = false;
    }

    void OnLevelChanged(byte level)
    {
        if (Data is null) return;
        Data.Level = level;
        News.AccountDataChanged?.Invoke();
        News.LevelChanged?.Invoke(level);
    }

    static void SetBusy(bool on, string name) => Events<BusyScreenEvents>().Busy?.Invoke(on, name, 0, true);
}
