namespace Game;

/// <summary>Asks the player whether an account with a messenger is the player's own.</summary>
public sealed class MessengerApproveDialog : GameComponent
{
    public required Image messengerIcon { get; init; }
    public required Text messengerName { get; init; }
    public required Button yesButton { get; init; }
    public required Button noButton { get; init; }

    WindowElement dialog => field ??= Owner.Get<WindowElement>();

    static SettingsWindowEvents Settings => Events<SettingsWindowEvents>();

    protected override void Created()
    {
        Settings.AskMessengerApproval += Ask;
        Events<SystemEvents>().AccountDataUnavailable += () => dialog.Hide();
    }

    void Ask(string name)
    {
        if (Service<UniversalSOProvider>().Get<MessengerPanelSettings>().Find(name) is not { } cell) return;
        messengerIcon.Picture = cell.activeSprite;
        messengerName.Content = new Term(cell.printableName);
        Answer(yesButton, () => Settings.ApproveMessenger?.Invoke(name));
        Answer(noButton, () => Settings.UnlinkMessenger?.Invoke(name));
        Owner.SiblingIndex = int.MaxValue;
        dialog.Show();
    }

    void Answer(Button button, Action answer)
    {
        button.Click.RemoveAllListeners();
        button.Click.AddListener(() =>
        {
            dialog.Hide();
            answer();
        });
    }
}
