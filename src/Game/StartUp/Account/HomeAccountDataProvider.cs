namespace Game;

/// <summary>Holds the account data of the logged-in player, and chooses the screen that follows a login.</summary>
public sealed partial class HomeAccountDataProvider : ServiceProvider<HomeAccountDataProvider>
{
    AuthorizationScreenGameContextCheck authorizationScreenGameContextCheck = null!;
    LogoutScreenGameContextCheck logoutScreenGameContextCheck = null!;

    /// <summary>Null while nobody is logged in. Each login brings a new object. Modify it through <see cref="Change"/>.</summary>
    public AccountData? Data { get; set; }

    /// <summary>
    /// Raised once per login, after <see cref="Game.SystemEvents.AccountDataAvailable"/>, when all pushes of that login have been handled.
    /// Not raised if a logout, a newer login or a lost connection comes first.
    /// </summary>
    public event Action? CaughtUp;

    static SystemEvents SystemEvents => Events<SystemEvents>();

    protected override void Created()
    {
        authorizationScreenGameContextCheck = new();
        logoutScreenGameContextCheck = new();
        LocalHub.EvtOnAuthorizationSuccess += OnAuthorizationSuccess;
        LocalHub.EvtOnLoggedOut += OnLoggedOut;
        LocalHub.EvtOnLevelChanged += OnLevelChanged;
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        SubscribeToTutorial();
    }

    /// <summary>Modifies the account and raises <see cref="Game.SystemEvents.AccountDataChanged"/>.</summary>
    /// <param name="userId">For pushes that may be about another player: the user that the push names.</param>
    /// <returns>False, with nothing done, if nobody is logged in or <paramref name="userId"/> is another player.</returns>
    public bool Change(Action<AccountData> change, long? userId = null)
    {
        if (Data is not { } account || (userId ?? account.Id) != account.Id) return false;
        change(account);
        SystemEvents.AccountDataChanged?.Invoke();
        return true;
    }

    /// <summary>The item with this id in the lounge or among the decorations; null if there is none.</summary>
    public Item? FindRoomItem(long itemId) =>
        Data is { } account ? account.LoungeItems.Concat(account.DecorationItems).FirstOrDefault(item => item.Id == itemId) : null;

    /// <summary>Waits until all pushes sent so far have been handled. Messages arrive in order, so the answer to any call proves that.</summary>
    /// <returns>False if the call failed, or if the login has ended or been replaced meanwhile.</returns>
    public async Task<bool> WaitForPushesAsync()
    {
        if (Data is not { } account) return false;
        return await BusyServerCall.TryGetAsync(LocalHub.WhoAmI()) is not null && ReferenceEquals(Data, account);
    }

    void OnAuthorizationSuccess(AccountData data)
    {
        SetBusy(false, "Reauthorize");
        Data = data;
        if (data.ShaftProfitNotClaimed || data.ShaftEventActive) CompleteLogin(data, nameof(ShaftEventGameContext));
        else if (data.TutorialFinished) CompleteLogin(data, nameof(HomeRoomGameContext));
        else OnSwitchToTutorial();
    }

    /// <summary>Switches to the context only from the start screen: a login after a reconnection leaves the current screen open.</summary>
    void CompleteLogin(AccountData data, string context)
    {
        RaiseAccountAvailable(data);
        if (authorizationScreenGameContextCheck.ContextActive || logoutScreenGameContextCheck.ContextActive)
            Events<GameContextEvents>().ActivateGameContext?.Invoke(context, 0);
    }

    void RaiseAccountAvailable(AccountData data)
    {
        SystemEvents.AccountDataChanged?.Invoke();
        SystemEvents.AccountDataAvailable?.Invoke(data);
        RaiseCaughtUpAsync().Forget("Waiting for the pushes of the login");
    }

    async Task RaiseCaughtUpAsync()
    {
        if (await WaitForPushesAsync()) CaughtUp?.Invoke();
    }

    void OnGameContextActivated(string name, long arg)
    {
        if (name == nameof(LogoutScreenGameContext)) OnLoggedOut();
    }

    /// <summary>Also resets the tutorial flags, so that the next player's tutorial waits for that player's own key.</summary>
    void OnLoggedOut()
    {
        ReturnToServer();
        Tutorial.SetTutorialElementsActive?.Invoke(true);
        SystemEvents.AccountDataUnavailable?.Invoke();
        Data = null;
        tutorialMode = authKeyGenerated = false;
    }

    void OnLevelChanged(byte level)
    {
        if (Change(account => account.Level = level)) SystemEvents.LevelChanged?.Invoke(level);
    }

    static void SetBusy(bool on, string name) => Events<BusyScreenEvents>().Busy?.Invoke(on, name, 0, true);
}

public sealed class AuthorizationScreenGameContextCheck : GameContextCheck<AuthorizationScreenGameContext>;
public sealed class LogoutScreenGameContextCheck : GameContextCheck<LogoutScreenGameContext>;
