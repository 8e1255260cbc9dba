namespace Game;

/// <summary>Holds the record of the player who is logged in, and decides where a login leads.</summary>
public sealed partial class HomeAccountDataProvider : ServiceProvider<HomeAccountDataProvider>
{
    GameContextCheck<AuthorizationScreenGameContext> authorizationScreenGameContextCheck = null!;
    GameContextCheck<LogoutScreenGameContext> logoutScreenGameContextCheck = null!;

    /// <summary>Null while nobody is logged in. Each login brings a new object. Modify it through <see cref="Change"/>.</summary>
    public AccountData? Data { get; set; }

    /// <summary>
    /// Raised once per login, after <see cref="SystemEvents.AccountDataAvailable"/>, when all pushes of that login have been handled.
    /// Not raised if a logout, a newer login or a lost connection comes first.
    /// </summary>
    public event Action? CaughtUp;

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

    /// <summary>Modifies the account and raises <see cref="SystemEvents.AccountDataChanged"/>.</summary>
    /// <param name="userId">For pushes that may be about another player: the user that the push names.</param>
    /// <returns>False, with nothing done, if nobody is logged in or <paramref name="userId"/> is another player.</returns>
    public bool Change(Action<AccountData> change, long? userId = null)
    {
        if (Data is not { } account || (userId ?? account.Id) != account.Id) return false;
        change(account);
        News.AccountDataChanged?.Invoke();
        return true;
    }

    /// <summary>Waits until all pushes sent so far have been handled. Messages arrive in order, so the answer to any call proves that.</summary>
    /// <returns>False if the call failed, or if the login has ended or been replaced meanwhile.</returns>
    public async Task<bool> WaitForPushesAsync()
    {
        if (Data is not { } account) return false;
        return await BusyServerCall.TryGetAsync(Service<ILocalHub>().WhoAmI()) is not null && ReferenceEquals(Data, account);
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

    void Announce(AccountData data)
    {
        News.AccountDataChanged?.Invoke();
        News.AccountDataAvailable?.Invoke(data);
        RaiseCaughtUpAsync().Forget("Waiting for the pushes of the login");
    }

    async Task RaiseCaughtUpAsync()
    {
        if (await WaitForPushesAsync()) CaughtUp?.Invoke();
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
        if (Change(account => account.Level = level)) News.LevelChanged?.Invoke(level);
    }

    static void SetBusy(bool on, string name) => Events<BusyScreenEvents>().Busy?.Invoke(on, name, 0, true);
}
