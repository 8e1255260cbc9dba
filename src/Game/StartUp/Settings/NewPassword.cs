namespace Game;

/// <summary>The dialog that changes the password. Its fields are cleared on opening, closing, sending and logout.</summary>
public sealed class NewPassword() : CredentialsChangeDialog((settings, ok) => settings.ChangePasswordOkButtonClicked += ok)
{
    public required InputField oldPassword { get; init; }
    public required InputField newPassword { get; init; }
    public required InputField repeatNewPassword { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<SystemEvents>().AccountDataUnavailable += Clear;
    }

    public override void Setup(bool on)
    {
        base.Setup(on);
        Clear();
    }

    protected override void OnOkButtonClicked()
    {
        var (old, wanted) = (oldPassword.Content, newPassword.Content);
        if (repeatNewPassword.Content != wanted) Refusals.ShowMessage(Terms.UI.AuthScreen_PasswordMismatchMessage, repeatNewPassword);
        else if (!CredentialsCheck.IsValidPassword(wanted)) Refusals.ShowMessage(CredentialsCheck.PasswordRules, newPassword);
        else Ask(Terms.UI.SettingsWindow_NewPasswordMessage, () => ChangeAsync(old, wanted));
    }

    async Task ChangeAsync(string old, string wanted)
    {
        Clear();
        if (await LocalHub.ChangePassword(old, wanted).IsOkAsync(Terms.UI.SettingsWindow_NewPasswordChangeFailedMessage, oldPassword)) Setup(false);
    }

    void Clear() => Owner.ForgetPasswords();
}
