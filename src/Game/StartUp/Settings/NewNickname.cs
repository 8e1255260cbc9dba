namespace Game;

public sealed class NewNickname() : CredentialsChangeDialog((settings, ok) => settings.ChangeNicknameOkButtonClicked += ok)
{
    public required InputField newNickname { get; init; }

    public override void Setup(bool on)
    {
        if (on) newNickname.Set(Account?.Name ?? "");
        base.Setup(on);
    }

    protected override void OnOkButtonClicked()
    {
        var name = newNickname.Content;
        if (name == Account?.Name) return;
        if (CredentialsCheck.IsValidName(name)) Ask(Terms.UI.SettingsWindow_NewNicknameMessage.With(Term.Plain(name)), () => ChangeAsync(name));
        else Refusals.ShowMessage(CredentialsCheck.NameRefusal(name), newNickname);
    }

    async Task ChangeAsync(string name)
    {
        if (await LocalHub.ChangeNickname(name).IsOkAsync(Terms.UI.SettingsWindow_NewNicknameChangeFailedMessage, newNickname))
            Events<GlobalUIEvents>().ShowMessage(Terms.UI.SettingsWindow_NickNameChangedOKMessage);
    }
}
