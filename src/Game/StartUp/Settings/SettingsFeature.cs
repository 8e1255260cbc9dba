namespace Game;

sealed class SettingsFeature : Feature
{
    public override SceneObject[] Windows() =>
    [
        SettingsWindowView.Build(),
        PersonalSettingsDialogView.Build(),
        NewNicknameView.Build(),
        NewEmailView.Build(),
        NewPasswordView.Build(),
        GuestRegistrationWindowView.Build(),
        MessengerApproveDialogView.Build()
    ];

    public override void AddTemplates(UniversalObjectPool pool) => pool.AddTemplate<MessengerPanel>(MessengerPanelView.Build);
}
