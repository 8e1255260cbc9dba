namespace Game;

static class NewPasswordView
{
    public static SceneObject Build() =>
        Notice(Terms.Screens.NewPassword_Title, new(860, 560))
        [
            CloseButton()[new ClosePasswordFormButton()],
            Column(gap: 20).At(Top, 45, 106)
            [
                PasswordInput(Terms.Screens.NewPassword_OldPasswordField, 560).As(out InputField oldPassword),
                PasswordInput(Terms.Screens.NewPassword_NewPasswordField, 560).As(out InputField newPassword),
                PasswordInput(Terms.Screens.NewPassword_RepeatNewPasswordField, 560).As(out InputField repeatNewPassword)
            ],
            Button(Terms.Screens.NewPassword_OkButton, Skin.Green).At(Bottom, 0, 56).As(out Button ok)[new NewPasswordOkButton()],
            new UINavigationOnEnterPress(ok),
            new NewPassword { oldPassword = oldPassword, newPassword = newPassword, repeatNewPassword = repeatNewPassword }
        ];
}
