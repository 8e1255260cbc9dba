/*
 * Lays out the registration form and wires it to its presenter. Fields and buttons are captured as
 * out variables while the rows are built, then passed to the components at the end of the list,
 * which handle Tab, Enter, the choice of back button and the sign-up itself.
 */
namespace Game;

static class RegistrationPanelView
{
    /// <summary>
    /// Tab runs down the columns, not along the rows: nickname, email, password, repeated password,
    /// then referral link. CredentialsForm takes the first four in that same order, by position, so
    /// moving a field on screen must not change its arguments. The regular button starts hidden and
    /// the back button visible; NavigateToStartMenuSwitcher swaps them when its event says so.
    /// </summary>
    public static SceneObject Build() =>
        StartPanel.Build(Terms.Screens.RegistrationPanel_Title, 1260)
        [
            Column(gap: 18).At(Middle, 45, 16)
            [
                CredentialRulesView.Build(),
                Row(gap: 136)
                [
                    NameInput.Build(Terms.Screens.RegistrationPanel_NicknameField).As(out InputField nicknameField),
                    PasswordInput(Terms.Screens.RegistrationPanel_PasswordField).As(out InputField passwordField)
                ],
                Row(gap: 136)
                [
                    IconInput(Art.Ui.Icons.Mail, Terms.Screens.RegistrationPanel_EmailField).As(out InputField emailField),
                    PasswordInput(Terms.Screens.RegistrationPanel_RepeatPasswordField).As(out InputField repeatPasswordField)
                ],
                Row(gap: 136)
                [
                    IconInput(Art.Ui.Icons.Gift, Terms.Screens.RegistrationPanel_ReferralLinkField).As(out InputField referralLinkField),
                    Row(gap: 20)
                    [
                        Button(Terms.Screens.StartScreen_SwitchToAuthorizationButton).Size(180, 84).Off().As(out Button regular)
                            [new SwitchToAuthorizationButton()],
                        Button(Terms.Screens.RegistrationPanel_BackToStartMenuButton).Size(180, 84).PressedBy(EditKey.Escape).As(out Button back)
                            [new BackToStartMenuButton()],
                        Button(Terms.Screens.RegistrationPanel_SignupButton, Skin.Green).Size(260, 84).As(out Button signupButton)
                    ]
                ]
            ],
            new NavigateToStartMenuSwitcher { regularButton = regular, backToStartMenuButton = back },
            new UINavigationOnTabPress(nicknameField, emailField, passwordField, repeatPasswordField, referralLinkField),
            new UINavigationOnEnterPress(signupButton),
            new RegistrationPresenter
            {
                form = new(nicknameField, emailField, passwordField, repeatPasswordField),
                referralLinkField = referralLinkField,
                signupButton = signupButton
            }
        ];
}
