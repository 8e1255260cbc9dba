namespace Game;

static class NewEmailView
{
    public static SceneObject Build() =>
        Window(Terms.Screens.NewEmail_Title, new(860, 400))
        [
            IconInput(Art.Ui.Icons.Mail, Terms.Screens.NewEmail_EmailField, 560).At(Top, 45, 116).As(out InputField newEmail),
            Button(Terms.Screens.NewEmail_OkButton, Skin.Green).At(Bottom, 0, 56).As(out Button ok)[new NewEmailOkButton()],
            new UINavigationOnEnterPress(ok),
            new NewEmail { newEmail = newEmail }
        ];
}
