namespace Game;

static class GuestRegistrationWindowView
{
    public static SceneObject Build() =>
        Notice(Terms.Screens.GuestRegistrationWindow_Title, new(1260, 760))
        [
            CloseButton()[new ClosePasswordFormButton()],
            Speech(Terms.Screens.GuestRegistrationWindow_MessageText, 600).At(Top, 0, 84),
            CredentialRulesView.Build().At(Bottom, 45, 346),
            Row(gap: 136).At(Bottom, 45, 162)
            [
                Column(gap: 20)
                [
                    NameInput.Build(Terms.Screens.GuestRegistrationWindow_NicknameField).As(out InputField nicknameField),
                    IconInput(Art.Ui.Icons.Mail, Terms.Screens.GuestRegistrationWindow_EmailField).As(out InputField emailField)
                ],
                Column(gap: 20)
                [
                    PasswordInput(Terms.Screens.GuestRegistrationWindow_PasswordField).As(out InputField passwordField),
                    PasswordInput(Terms.Screens.GuestRegistrationWindow_RepeatPasswordField).As(out InputField repeatPasswordField)
                ]
            ],
            Button(Terms.Screens.GuestRegistrationWindow_RegisterButton, Skin.Green).Size(340, 84).At(Bottom, 0, 50).As(out Button registerButton),
            new UINavigationOnTabPress(nicknameField, emailField, passwordField, repeatPasswordField),
            new UINavigationOnEnterPress(registerButton),
            new GuestRegistrationWindow { form = new(nicknameField, emailField, passwordField, repeatPasswordField), registerButton = registerButton }
        ];
}
