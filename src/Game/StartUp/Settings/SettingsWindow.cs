namespace Game;

/// <summary>The settings window. It also handles logging out and switching to another user.</summary>
public sealed class SettingsWindow() : EventWindow<SettingsWindowEvents>(
    (settings, open) => settings.OpenSettingsWindow += open, (settings, close) => settings.CloseSettingsWindow += close)
{
    Term initialPanel = Terms.Screens.SettingsWindow_PersonalTab;

    public required PersonalSettingsPanel personalSettingsPanel { get; init; }
    public required GeneralSettingsPanel generalSettingsPanel { get; init; }
    public required SocialSettingsPanel socialSettingsPanel { get; init; }
    public required SceneObject socialSettingsTabSelectButton { get; init; }
    public required SceneObject promocodeSettingsTabSelectButton { get; init; }

    static SettingsWindowEvents Settings => Events<SettingsWindowEvents>();

    protected override void Created()
    {
        base.Created();
        var features = Service<ConfigurationManager>().Get<ReleaseFeatures>();
        socialSettingsTabSelectButton.Active = features.SocialNetworksFeature;
        promocodeSettingsTabSelectButton.Active = features.PromocodeFeature;

        Events<TutorialEvents>().SetTutorialElementsActive += OnTutorialElementsSet;
        Events<SystemEvents>().AccountDataAvailable += account => Settings.SetAccountNotifierActive?.Invoke(account.Guest);
        Settings.ChangeGuestCredentials += Close;
        var ui = Events<GlobalUIEvents>();
        ui.AskLogout += () => ui.Ask(Terms.UI.GameContextSelector_AskLogoutMessage, LogOut);
        Settings.LogInAsAnotherUser += () => ui.Ask(Terms.UI.SettingsWindow_AskLogInAsAnotherUserMessage1,
            () => ui.Ask(Terms.UI.SettingsWindow_AskLogInAsAnotherUserMessage2, LogOut));
    }

    protected override void Open()
    {
        if (element.IsVisible) return;
        base.Open();
        Events<RoomEvents>().SwitchPanel(initialPanel);
        personalSettingsPanel.Setup();
        generalSettingsPanel.Setup();
        if (socialSettingsTabSelectButton.Active) socialSettingsPanel.Setup();
    }

    /// <summary>In the tutorial the window opens on the general tab, because the tutorial account has no personal settings.</summary>
    void OnTutorialElementsSet(bool isNormalPlay) =>
        initialPanel = isNormalPlay ? Terms.Screens.SettingsWindow_PersonalTab : Terms.Screens.SettingsWindow_GeneralTab;

    static void LogOut()
    {
        Settings.CloseSettingsWindow?.Invoke();
        Events<GameContextEvents>().ActivateGameContext?.Invoke(nameof(LogoutScreenGameContext), 0);
    }
}
