namespace Game;

static class AuthorizationPanelView
{
    public static SceneObject Build() =>
        StartPanel.Build(Terms.Screens.AuthorizationPanel_Title, 820)
        [
            Image(Art.Ui.Creatures.Keeper, 310).At(BottomLeft, -290, -40),
            Column(gap: 20).At(Top, 45, 100)
            [
                IconInput(Art.Ui.Icons.Mail, Terms.Screens.AuthorizationPanel_EmailField, 530).As(out InputField emailField),
                PasswordInput(Terms.Screens.AuthorizationPanel_PasswordField, 530).As(out InputField passwordField),
                Row(gap: 8).As(out SceneObject resetPasswordButton)
                [
                    Image(Art.Ui.Icons.Help, 48),
                    Label(Terms.Screens.AuthorizationPanel_ResetPasswordButton, Skin.Heading),
                    new Button(),
                    new ResetPasswordButton()
                ]
            ],
            Row(gap: 32).At(Bottom, 0, 56)
            [
                Button(Terms.Screens.StartScreen_SwitchToRegistrationButton).Size(260, 84).Off().As(out Button regular)
                    [new SwitchToRegistrationButton()],
                Button(Terms.Screens.AuthorizationPanel_BackToStartMenuButton).Size(260, 84).PressedBy(EditKey.Escape).As(out Button back)
                    [new BackToStartMenuButton()],
                Button(Terms.Screens.AuthorizationPanel_LoginButton, Skin.Green).Size(328, 84).As(out Button loginButton)
            ],
            new NavigateToStartMenuSwitcher { regularButton = regular, backToStartMenuButton = back },
            new UINavigationOnTabPress(emailField, passwordField),
            new UINavigationOnEnterPress(loginButton),
            new AuthorizationPresenter
            {
                emailField = emailField,
                passwordField = passwordField,
                loginButton = loginButton,
                resetPasswordButton = resetPasswordButton
            }
        ];
}
