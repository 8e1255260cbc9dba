namespace Game;

/// <summary>The login form: logs in with e-mail address and password, and offers a password reset.</summary>
public sealed class AuthorizationPresenter : GameComponent
{
    const string mailtoURL = "mailto:";

    int invalidPasswordsCount;

    public required InputField emailField { get; init; }
    public required InputField passwordField { get; init; }
    public required Button loginButton { get; init; }
    public required SceneObject resetPasswordButton { get; init; }

    /// <summary>Number of refused logins after which the reset password button appears.</summary>
    public int invalidPasswordToResetPassword { get; init; } = 1;

    protected override void Created()
    {
        var authorization = Events<AuthorizationEvents>();
        authorization.PrivacyPolicyAccepted += accepted => loginButton.Interactable = accepted;
        authorization.PrivacyPolicyCheckboxSet += accepted => loginButton.Interactable = accepted;
        authorization.SwitchToAuthorization += OnSwitchToAuthorization;
        authorization.ResetPasswordButtonClicked += OnResetPasswordButtonClicked;
        LocalHub.EvtOnEmailChanged += (_, email) => emailField.Set(email);
        loginButton.Click.AddListener(() => OnClick().Forget("Logging in"));
        Events<SystemEvents>().AccountDataAvailable += _ => Clear();
        Clear();
    }

    void Clear()
    {
        passwordField.Set("");
        invalidPasswordsCount = 0;
        resetPasswordButton.Active = false;
    }

    /// <summary>Fills in the last login, if it was not a guest's, and focuses the first field to be typed in.</summary>
    void OnSwitchToAuthorization()
    {
        if (GuestLogin.FilterGuest(AuthorizationPlayerPrefs.LastLoginKey) is { Length: > 0 } known) emailField.Set(known);
        (emailField.Content == "" ? emailField : passwordField).Focus();
    }

    async Task OnClick()
    {
        if (emailField.Content == "" || passwordField.Content == "")
        {
            (emailField.Content == "" ? emailField : passwordField).Focus();
            return;
        }
        var login = emailField.Content;
        loginButton.Interactable = false;
        var call = LocalHub.Authorize(login, passwordField.Content);
        var isOk = await call.IsOkAsync(reason => reason == ReasonCode.InvalidEmail ? emailField : passwordField);
        loginButton.Interactable = true;
        if (isOk)
        {
            Debug.Log(this, "Logged in, generating a key");
            Service<AuthorizationKeyProvider>().GenerateAuthorizationKey(null, login.ToLowerInvariant());
        }
        else if (call.IsCompletedSuccessfully) resetPasswordButton.Active = ++invalidPasswordsCount >= invalidPasswordToResetPassword;
    }

    void OnResetPasswordButtonClicked()
    {
        var email = emailField.Content.ToLowerInvariant();
        if (email == "") emailField.Focus();
        else Events<GlobalUIEvents>().Ask(
            Terms.UI.AuthScreen_ResetPasswordQuery.With(Term.Plain(email)), () => ResetPasswordAsync(email).Forget("Resetting the password"));
    }

    async Task ResetPasswordAsync(string email)
    {
        if (await LocalHub.ResetPassword(email).IsOkAsync(_ => emailField))
            Events<GlobalUIEvents>().Ask(Terms.UI.AuthScreen_ResetPasswordOK.With(Term.Plain(email)), () => Browser.Open(mailtoURL));
    }
}
