namespace Game;

/// <summary>The dialog that changes the e-mail address. The server validates the address and sends a confirmation e-mail.</summary>
public sealed class NewEmail() : CredentialsChangeDialog((settings, ok) => settings.ChangeEmailOkButtonClicked += ok)
{
    public required InputField newEmail { get; init; }

    public override void Setup(bool on)
    {
        if (on) newEmail.Set(Account?.Email ?? "");
        base.Setup(on);
    }

    protected override void OnOkButtonClicked()
    {
        var email = newEmail.Content;
        if (email != Account?.Email) Ask(Terms.UI.SettingsWindow_NewEmailMessage.With(Term.Plain(email)), () => ChangeAsync(email));
    }

    async Task ChangeAsync(string email)
    {
        if (await LocalHub.ChangeEmail(email).IsOkAsync(Terms.UI.SettingsWindow_NewEmailChangeFailedMessage, newEmail)) Setup(false);
    }
}
