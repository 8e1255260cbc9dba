using static Game.GlobalUIEvents;

namespace Game;

/// <summary>Registers a guest account with a name, an e-mail address and a password, then logs out so that the player logs in with them.</summary>
public sealed class GuestRegistrationWindow() : EventWindow<SettingsWindowEvents>(
    (settings, open) => settings.ChangeGuestCredentials += open, (settings, close) => settings.CloseSettingsWindow += close)
{
    public required CredentialsForm form { get; init; }
    public required Button registerButton { get; init; }

    static AuthorizationEvents Authorization => Events<AuthorizationEvents>();

    protected override void Created()
    {
        base.Created();
        Authorization.PrivacyPolicyAccepted += accepted => registerButton.Interactable = accepted;
        Authorization.PrivacyPolicyCheckboxSet += accepted => registerButton.Interactable = accepted;
        registerButton.Click.AddListener(OnClick);
        Events<SystemEvents>().AccountDataUnavailable += form.Clear;
    }

    protected override void Open()
    {
        if (Element.IsVisible) return;
        base.Open();
        Authorization.CheckPrivacyPolicyAcception?.Invoke();
        form.Nickname.Focus();
    }

    void OnClick()
    {
        Debug.Log(this, "Register button pressed");
        if (!form.Check(needsEmail: true)) return;
        Events<GlobalUIEvents>().OpenGeneralYesNoDialog?.Invoke(GeneralYesNoDialogType.YesNo,
            Terms.UI.SettingsWindow_ChangeGuestCredentialsMessage, null, () => RegisterAsync().Forget("Registering a guest"));
    }

    async Task RegisterAsync()
    {
        registerButton.Interactable = false;
        var email = form.Email.Content;
        var call = Service<ILocalHub>().ChangeGuestCredentials(form.Nickname.Content, email, form.Password.Content);
        var isRegistered = await call.IsOkAsync(Terms.UI.SettingsWindow_ChangeCredentialsFailedMessage, form.Email);
        registerButton.Interactable = true;
        if (!isRegistered) return;

        Events<SettingsWindowEvents>().CloseSettingsWindow?.Invoke();
        Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(LogoutScreenGameContext), 0);
        Events<GlobalUIEvents>().OpenGeneralMessageDialog?.Invoke( // leads past the start menu, which offers a new guest account
            Terms.Screens.GuestRegistrationWindow_DoneText.With(Term.Plain(email)), null, () => Authorization.SwitchToAuthorization?.Invoke());
    }
}
