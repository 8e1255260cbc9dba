namespace Game;

/// <summary>Makes a new account.</summary>
public sealed class RegistrationPresenter : GameComponent
{
    /// <summary>The device gets its key when the server lets the new player in.</summary>
    bool generateNewKey;

    public required CredentialsForm form { get; init; }
    public required InputField referralLinkField { get; init; }
    public required Button signupButton { get; init; }

    static AuthorizationEvents Road => Events<AuthorizationEvents>();

    protected override void Created()
    {
        Road.PrivacyPolicyAccepted += accepted => signupButton.Interactable = accepted;
        Road.PrivacyPolicyCheckboxSet += accepted => signupButton.Interactable = accepted;
        Road.ExternalReferralCodeAvailable += referralLinkField.Set;
        Road.SwitchToRegistration += () => form.Nickname.Focus();
        signupButton.Click.AddListener(() => SignUpAsync().Forget("Signing up"));

        var hub = Service<ILocalHub>();
        hub.EvtOnAuthorizationSuccess += _ => GenerateKey();
        hub.EvtOnTutorialFinished += (_, _, _, finished) =>
        {
            if (!finished) GenerateKey();
        };
        Events<SystemEvents>().AccountDataAvailable += _ => form.Clear();
    }

    async Task SignUpAsync()
    {
        if (!form.Check()) return;
        var email = form.Email.Content;
        signupButton.Interactable = false;
        generateNewKey = true;
        Road.SignUpButtonClicked?.Invoke();
        var call = Service<ILocalHub>().RegisterUser(form.Nickname.Content, email, form.Password.Content, referralLinkField.Content);
        var isOk = await call.IsOkAsync(form.FieldFor);
        signupButton.Interactable = true;
        if (isOk) AuthorizationPlayerPrefs.LastLoginKey = email;
        else generateNewKey = false;
    }

    void GenerateKey()
    {
        if (generateNewKey) Service<AuthorizationKeyProvider>().GenerateAuthorizationKey(null);
        generateNewKey = false;
    }
}
