namespace Game;

public sealed class SettingsWindowEvents : IEventProvider
{
    [AudioBinding] public EVEvent? OpenSettingsWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    [AudioBinding] public EVEvent? CloseSettingsWindow;

    /// <summary>Opens the dialog in which a registered player chooses to change the nickname, e-mail address or password.</summary>
    [AudioBinding] public EVEvent? OpenPersonalSettingsDialog;
    [AudioBinding] public EVEvent? ChangeNicknameOkButtonClicked;
    [AudioBinding] public EVEvent? ChangeEmailOkButtonClicked;
    [AudioBinding] public EVEvent? ChangePasswordOkButtonClicked;

    /// <summary>Opens the guest registration window.</summary>
    [AudioBinding] public EVEvent? ChangeGuestCredentials;
    public EVEvent? LogInAsAnotherUser;
    public EVEvent? CopyEhtereumAddress;
    public EVEvent? CopyReferralId;
    public EVEvent? ResendVerificationEmail;

    /// <summary>The player has let go of the sounds' slider, and now hears how loud they are.</summary>
    [AudioBinding] public EVEvent? SoundVolumeChosen;

    /// <summary>Shows or hides the badge on the settings button.</summary>
    public EVEvent<bool>? SetAccountNotifierActive;

    // The argument is the messenger's name.
    public EVEvent<string>? LinkMessenger;
    public EVEvent<string>? AskMessengerApproval;
    public EVEvent<string>? ApproveMessenger;
    public EVEvent<string>? UnlinkMessenger;
}

public sealed class SettingsWindowButton() : EventButton<SettingsWindowEvents>(settings => settings.OpenSettingsWindow?.Invoke());
public sealed class SettingsWindowCloseButton() : EventButton<SettingsWindowEvents>(settings => settings.CloseSettingsWindow?.Invoke());
public sealed class PersonalSettingsButton() : EventButton<SettingsWindowEvents>(settings => settings.OpenPersonalSettingsDialog?.Invoke());
public sealed class NewNicknameOkButton() : EventButton<SettingsWindowEvents>(settings => settings.ChangeNicknameOkButtonClicked?.Invoke());
public sealed class NewEmailOkButton() : EventButton<SettingsWindowEvents>(settings => settings.ChangeEmailOkButtonClicked?.Invoke());
public sealed class NewPasswordOkButton() : EventButton<SettingsWindowEvents>(settings => settings.ChangePasswordOkButtonClicked?.Invoke());
public sealed class ChangeGuestCredentialsButton() : EventButton<SettingsWindowEvents>(settings => settings.ChangeGuestCredentials?.Invoke());
public sealed class LogInAsAnotherUserButton() : EventButton<SettingsWindowEvents>(settings => settings.LogInAsAnotherUser?.Invoke());
public sealed class EthereumAddressCopyButton() : EventButton<SettingsWindowEvents>(settings => settings.CopyEhtereumAddress?.Invoke());
public sealed class ResendVerificationEmailButton() : EventButton<SettingsWindowEvents>(settings => settings.ResendVerificationEmail?.Invoke());
public sealed class LogoutButton() : EventButton<GlobalUIEvents>(ui => ui.AskLogout?.Invoke());
