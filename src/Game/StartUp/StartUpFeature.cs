/*
 * Registers what the start-up area adds to the program: services, the start screen, a pooled
 * messenger panel and the account windows.
 */
namespace Game;

sealed class StartUpFeature : Feature
{
    public override IPart[] Services() => [new StoredLanguage(), new HomeAccountDataProvider(), new AccountPushes()];

    public override SceneObject[] Screens() => [StartView.Build()];

    /// <summary>
    /// Passes the build method itself, so no panel is built by this line.
    /// </summary>
    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<MessengerPanel>(MessengerPanelView.Build);

    /// <summary>
    /// The last entry is a box without visuals of its own, there to hold two notifier components.
    /// </summary>
    public override SceneObject[] Windows() =>
    [
        SettingsWindowView.Build(),
        PersonalSettingsDialogView.Build(),
        NewNicknameView.Build(),
        NewEmailView.Build(),
        NewPasswordView.Build(),
        GuestRegistrationWindowView.Build(),
        AccountInfoWindowView.Build(),
        MessengerApproveDialogView.Build(),
        Box("AccountNews")[new NotifierConditionsChecker(), new VerifyEmailNotifier()]
    ];
}
