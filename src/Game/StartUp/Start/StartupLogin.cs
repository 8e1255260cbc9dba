/*
 * Leads the player from connecting to being logged in. Activating the authorization context starts
 * WaitForConnect; a compatible server leads on to the greeting, then CheckPrivacyPolicy, then
 * OnPrivacyPolicyFormClose, which tries the stored login or shows the start menu. The logout
 * context enters at the greeting and goes to the menu. A guest start is a separate path, begun by
 * an event. The steps share the values in AuthorizationPlayerPrefs, and NoAnswer.HasAccountArrived
 * tells them whether a login has taken effect even if its answer was lost.
 */
using static Game.AuthorizationEvents;

namespace Game;

/// <summary>
/// Runs the start-up sequence: connection, greeting, privacy policy, login. <see cref="HomeAccountDataProvider"/> chooses the screen that
/// follows.
/// </summary>
public sealed class StartupLogin : GameComponent
{
    /// <summary>
    /// Stays empty unless a code arrives from outside; sent when a guest is registered.
    /// </summary>
    string referralCode = "";

    public required WindowElement loginForm { get; init; }

    // For developers: makes every start behave like the first.
    public bool resetPrivacyPolicyAcception { get; init; }
    public bool resetLastLogin { get; init; }

    static AuthorizationEvents Authorization => Events<AuthorizationEvents>();
    static AuthorizationKeyProvider authorizationKeyProvider => Service<AuthorizationKeyProvider>();
    static PrivacyPolicySettings Policy => Service<UniversalSOProvider>().Get<PrivacyPolicySettings>();
    /// <summary>
    /// Compares for equality: with "v1" stored and "v2" in the settings, the policy counts as not
    /// accepted.
    /// </summary>
    static bool IsPrivacyPolicyAccepted => AuthorizationPlayerPrefs.LastPrivacyPolicyAcceptedVersion == Policy.privacyPolicyVersion;

    protected override void Created()
    {
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        // Answers the question with another event, which also reaches the registration form's
        // sign-up button.
        Authorization.CheckPrivacyPolicyAcception += () => Authorization.PrivacyPolicyAccepted?.Invoke(IsPrivacyPolicyAccepted);
        Authorization.PrivacyPolicyFormClose += OnPrivacyPolicyFormClose;
        Authorization.RedirectToPrivacyPolicy += () => Events<GlobalUIEvents>().ShowPage(Policy.AddressFor(Language.Current));
        Authorization.StartAsGuest += () => OnStartAsGuest().Forget("Starting as a guest");
        Authorization.Reauthorize += () => AuthorizeWithKey(ShowLogoutScreen);
        Authorization.ExternalReferralCodeAvailable += code => referralCode = code;
        // With an empty value, the next start goes to the menu instead of trying a key login.
        LocalHub.EvtOnEmailChanged += (_, _) => AuthorizationPlayerPrefs.LastLoginKey = "";
        if (resetPrivacyPolicyAcception) AuthorizationPlayerPrefs.LastPrivacyPolicyAcceptedVersion = "";
        if (resetLastLogin) AuthorizationPlayerPrefs.LastLoginKey = "";
    }

    void OnGameContextActivated(string name, long arg)
    {
        if (name == nameof(AuthorizationScreenGameContext)) StartRoutine(WaitForConnect());
        else if (name == nameof(LogoutScreenGameContext)) Authorization.CheckGreeting?.Invoke(ShowStartMenu);
    }

    IEnumerator<Wait> WaitForConnect()
    {
        Debug.Log(this, "Waiting for connection");
        // Null means no answer yet and keeps the loop going; true or false ends it. An unanswered
        // call is repeated after a second, once the connection is back.
        for (bool? isCompatible = null; isCompatible is null;)
        {
            yield return Wait.Until(() => LocalHub.Connected);
            var answer = BusyServerCall.TryGetAsync(LocalHub.CheckCompatibility(APIVersion.Version));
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
            Authorization.CheckGreeting?.Invoke(CheckPrivacyPolicy);
            return;
        }
        // This path skips CheckGreeting, so the greeting is set here. The start-up sequence ends
        // with the compatibility message.
        Authorization.SetGreeting?.Invoke(GreetingType.Normal);
        Events<GlobalUIEvents>().ServerCompatibilityIssue?.Invoke();
    }

    static void CheckPrivacyPolicy()
    {
        // Raised first, so that the checkbox and buttons match the stored state before a form is
        // shown.
        Authorization.CheckPrivacyPolicyAcception?.Invoke();
        Authorization.NavigateToStartMenu?.Invoke(true);
        // An accepted policy takes the same path as pressing the form's proceed button.
        if (IsPrivacyPolicyAccepted) OnPrivacyPolicyFormClose();
        else Authorization.SwitchToPrivacyPolicyAcception?.Invoke();
    }

    /// <summary>If the server was slow, the player may be in the login form already. It stays, and takes the focus now that it can be seen.</summary>
    void ShowStartMenu()
    {
        Authorization.NavigateToStartMenu?.Invoke(true);
        if (loginForm.IsVisible) Authorization.SwitchToAuthorization?.Invoke();
        else Authorization.SwitchToStartMenu?.Invoke();
    }

    static void ShowLogoutScreen() => Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(LogoutScreenGameContext), 0);

    static void OnPrivacyPolicyFormClose()
    {
        if (AuthorizationPlayerPrefs.LastLoginKey == "") Authorization.SwitchToStartMenu?.Invoke();
        else AuthorizeWithKey(() => Authorization.SwitchToAuthorization?.Invoke());
    }

    static void AuthorizeWithKey(Action onFailure)
    {
        SetBusy(true, nameof(AuthorizeWithKey));
        Debug.Log(typeof(StartupLogin), "Authorizing with key");
        // Noted before the call, so that the callback can tell an account that arrived meanwhile
        // from one that was already there.
        var hadAccount = NoAnswer.HasAccountArrived;
        authorizationKeyProvider.AuthorizeWithKey(AuthorizationPlayerPrefs.LastLoginKey, success =>
        {
            SetBusy(false, nameof(AuthorizeWithKey));
            // If no account was there before and one is now, the login worked even if the answer
            // says false. When reauthorizing with an account already present, only the answer
            // counts.
            success |= !hadAccount && NoAnswer.HasAccountArrived;
            Debug.Log(typeof(StartupLogin), success ? "Successfully authorized with key" : "Authorization with key failed, yielding to manual");
            if (success) return;
            // The fallback screen is requested before the message about the lost connection.
            onFailure();
            if (!LocalHub.Connected) NoAnswer.ShowMessage();
        });
    }

    async Task OnStartAsGuest()
    {
        // Held until the method ends, so the menu stays locked through every await.
        using var locked = new Locked<StartMenuActivator>();
        SetBusy(true, nameof(OnStartAsGuest));
        Debug.Log(this, "Starting as guest");
        await StartAsGuestAsync();
        SetBusy(false, nameof(OnStartAsGuest));
    }

    /// <summary>Resumes this device's last guest. Registers a new one only if there is none, or the server refuses the key.</summary>
    async Task StartAsGuestAsync()
    {
        AuthorizationPlayerPrefs.RestoreGuestKey();
        if (GuestLogin.Is(AuthorizationPlayerPrefs.LastLoginKey))
        {
            var login = authorizationKeyProvider.AuthorizeWithKeyAsync(AuthorizationPlayerPrefs.LastLoginKey);
            // An account that has arrived outweighs a missing answer; going on would register a
            // second guest.
            if (await login.IsGrantedAsync() || NoAnswer.HasAccountArrived) return;
            NoAnswer.ShowMessageIfUnanswered(login);
            // Only a refusal, a call that completed with false, goes on to registration. A failed
            // call stops here, so the device keeps its present guest for the next try.
            if (!login.IsCompletedSuccessfully) return;
        }
        var registration = LocalHub.RegisterGuestAccount(referralCode);
        var guest = await BusyServerCall.GetAsync(registration);
        NoAnswer.ShowMessageIfUnanswered(registration);
        // Without a login in the answer there is nothing to store.
        if (!string.IsNullOrEmpty(guest)) await SaveGuestLoginAsync(guest);
    }

    /// <summary>Stores the guest as the last login only once it has a key, because a guest cannot log in without one.</summary>
    static async Task SaveGuestLoginAsync(string guest)
    {
        Debug.Log(typeof(StartupLogin), "A new guest account is registered", nameof(OnStartAsGuest));
        // Turns the callback into something to await. SetResult throws if called twice, so the
        // callback must run only once.
        var key = new TaskCompletionSource<bool>();
        if (LocalHub.Connected) authorizationKeyProvider.GenerateAuthorizationKey(key.SetResult, guest);
        else key.SetResult(false); // the next connection is not the guest's, and may be logged in to another account
        if (!await key.Task && !NoAnswer.HasAccountArrived) NoAnswer.ShowMessage();
    }

    /// <summary>
    /// The caller's name is part of the text, as in "StartupLogin.AuthorizeWithKey"; the calls for
    /// on and off must pass the same one.
    /// </summary>
    static void SetBusy(bool on, string method) => Events<BusyScreenEvents>().Busy?.Invoke(on, $"{nameof(StartupLogin)}.{method}", 0, false);
}
