using static Game.AuthorizationEvents;

namespace Game;

/// <summary>
/// Leads from the first screen into an account: connection, greeting, privacy policy, login. Where a login then leads is the
/// business of <see cref="HomeAccountDataProvider"/>.
/// </summary>
public sealed class StartupLogin : GameComponent
{
    string referralCode = "";

    // For those who work on this screen: every start is like the first.
    public bool resetPrivacyPolicyAcception { get; init; }
    public bool resetLastLogin { get; init; }

    static AuthorizationEvents Road => Events<AuthorizationEvents>();
    static ILocalHub Hub => Service<ILocalHub>();
    static PrivacyPolicySettings Policy => Service<UniversalSOProvider>().Get<PrivacyPolicySettings>();
    static bool IsPrivacyPolicyAccepted => AuthorizationPlayerPrefs.LastPrivacyPolicyAcceptedVersion == Policy.privacyPolicyVersion;

    protected override void Created()
    {
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        Road.CheckPrivacyPolicyAcception += () => Road.PrivacyPolicyAccepted?.Invoke(IsPrivacyPolicyAccepted);
        Road.PrivacyPolicyFormClose += OnPrivacyPolicyFormClose;
        Road.RedirectToPrivacyPolicy += () => Browser.Open(Policy.AddressFor(Language.Current));
        Road.StartAsGuest += () => StartAsGuestAsync().Forget("Starting as a guest");
        Road.Reauthorize += () => AuthorizeWithKey(ShowLogoutScreen);
        Road.ExternalReferralCodeAvailable += code => referralCode = code;
        Hub.EvtOnEmailChanged += (_, _) => AuthorizationPlayerPrefs.LastLoginKey = "";
        if (resetPrivacyPolicyAcception) AuthorizationPlayerPrefs.LastPrivacyPolicyAcceptedVersion = "";
        if (resetLastLogin) AuthorizationPlayerPrefs.LastLoginKey = "";
    }

    void OnGameContextActivated(string name, long arg)
    {
        if (name == nameof(AuthorizationScreenGameContext)) StartRoutine(WaitForConnect());
        else if (name == nameof(LogoutScreenGameContext)) Road.CheckGreeting?.Invoke(ShowStartMenu);
    }

    IEnumerator<Wait> WaitForConnect()
    {
        Note(nameof(WaitForConnect), "Waiting for connection");
        for (bool? isCompatible = null; isCompatible is null;)
        {
            yield return Wait.Until(() => Hub.Connected);
            var answer = BusyServerCall.TryGetAsync(Hub.CheckCompatibility(APIVersion.Version));
            yield return Wait.Until(answer);
            isCompatible = answer.Result;
            if (isCompatible is { } result) PrepareForAuthorization(result);
            else yield return Wait.Seconds(1);
        }
    }

    static void PrepareForAuthorization(bool isCompatible)
    {
        if (isCompatible)
        {
            Road.CheckGreeting?.Invoke(CheckPrivacyPolicy);
            return;
        }
        Road.SetGreeting?.Invoke(GreetingType.Normal);
        Events<GlobalUIEvents>().ServerCompatibilityIssue?.Invoke();
    }

    static void CheckPrivacyPolicy()
    {
        Road.CheckPrivacyPolicyAcception?.Invoke();
        Road.NavigateToStartMenu?.Invoke(true);
        if (IsPrivacyPolicyAccepted) OnPrivacyPolicyFormClose();
        else Road.SwitchToPrivacyPolicyAcception?.Invoke();
    }

    static void ShowStartMenu()
    {
        Road.NavigateToStartMenu?.Invoke(true);
        Road.SwitchToStartMenu?.Invoke();
    }

    static void ShowLogoutScreen() => Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(LogoutScreenGameContext), 0);

    static void OnPrivacyPolicyFormClose()
    {
        if (AuthorizationPlayerPrefs.LastLoginKey == "") Road.SwitchToStartMenu?.Invoke();
        else AuthorizeWithKey(() => Road.SwitchToAuthorization?.Invoke());
    }

    static void AuthorizeWithKey(Action onFailure) => AuthorizeWithKeyAsync(onFailure).Forget("Logging in with the key");

    static async Task AuthorizeWithKeyAsync(Action onFailure)
    {
        Note(nameof(AuthorizeWithKey), "Authorizing with key");
        var login = Service<AuthorizationKeyProvider>().AuthorizeWithKeyAsync(AuthorizationPlayerPrefs.LastLoginKey);
        var isAuthorized = await login.IsGrantedAsync();
        Note(nameof(AuthorizeWithKey), isAuthorized ? "Successfully authorized with key" : "Authorization with key failed, yielding to manual");
        if (isAuthorized) return;
        onFailure();
        NoAnswer.TellAfter(login);
    }

    /// <summary>Who was the last one to play here, and as a guest, goes on as that guest.</summary>
    async Task StartAsGuestAsync()
    {
        using var locked = new Locked<StartMenuActivator>();
        Note(nameof(StartAsGuestAsync), "Starting as guest");
        if (GuestLogin.Is(AuthorizationPlayerPrefs.LastLoginKey))
        {
            var login = Service<AuthorizationKeyProvider>().AuthorizeWithKeyAsync(AuthorizationPlayerPrefs.LastLoginKey);
            var isBack = await login.IsGrantedAsync();
            NoAnswer.TellAfter(login);
            if (isBack || !login.IsCompletedSuccessfully) return;
        }
        var registration = Hub.RegisterGuestAccount(referralCode);
        var guest = await BusyServerCall.GetAsync(registration);
        NoAnswer.TellAfter(registration);
        if (!string.IsNullOrEmpty(guest)) await KeepGuestAsync(guest);
    }

    /// <summary>Without a key there is no way back to a guest; then whoever was here before stays the last one.</summary>
    static async Task KeepGuestAsync(string guest)
    {
        Note(nameof(StartAsGuestAsync), "A new guest account is registered");
        var key = new TaskCompletionSource<bool>();
        Service<AuthorizationKeyProvider>().GenerateAuthorizationKey(key.SetResult);
        if (await key.Task) AuthorizationPlayerPrefs.LastLoginKey = guest;
        else NoAnswer.Tell();
    }

    static void Note(string method, string text) => Log.Info($"[{nameof(StartupLogin)}.{method}] {text}");
}
