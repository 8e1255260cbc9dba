namespace Game;

/// <summary>The registration form: creates a new account.</summary>
public sealed class RegistrationPresenter : GameComponent
{
    /// <summary>True from sending the registration until the new account's login arrives; then the device's key is generated.</summary>
    bool generateNewKey;

    /// <summary>The address that was sent. It is stored as the last login together with the key.</summary>
    string email = "";

    public required CredentialsForm form { get; init; }
    public required InputField referralLinkField { get; init; }
    public required Button signupButton { get; init; }

    static AuthorizationEvents Authorization => Events<AuthorizationEvents>();

    protected override void Created()
    {
        Authorization.PrivacyPolicyAccepted += accepted => signupButton.Interactable = accepted;
        Authorization.PrivacyPolicyCheckboxSet += accepted => signupButton.Interactable = accepted;
        Authorization.ExternalReferralCodeAvailable += referralLinkField.Set;
        Authorization.SwitchToRegistration += () => form.Nickname.Focus();
        signupButton.Click.AddListener(() => OnClick().Forget("Signing up"));

        LocalHub.EvtOnAuthorizationSuccess += _ => GenerateKey();
        LocalHub.EvtOnTutorialFinished += (_, _, _, finished) =>
        {
            if (!finished) GenerateKey();
        };
        Events<SystemEvents>().AccountDataAvailable += _ => form.Clear();
    }

    async Task OnClick()
    {
        if (!form.Check()) return;
        email = form.Email.Content;
        signupButton.Interactable = false;
        generateNewKey = true;
        Authorization.SignUpButtonClicked?.Invoke();
        var call = LocalHub.RegisterUser(form.Nickname.Content, email, form.Password.Content, referralLinkField.Content);
        var isOk = await call.IsOkAsync(form.FieldFor);
        signupButton.Interactable = true;
        if (!isOk) generateNewKey = false;
    }

    void GenerateKey()
    {
        if (generateNewKey) Service<AuthorizationKeyProvider>().GenerateAuthorizationKey(null, email);
        generateNewKey = false;
    }
}
