namespace Game;

static class NewNicknameView
{
    public static SceneObject Build() =>
        Window(Terms.Screens.NewNickname_Title, new(860, 400))
        [
            IconInput(Art.Ui.Icons.User, Terms.Screens.NewNickname_NicknameField, 560).At(Top, 45, 116).As(out InputField newNickname),
            Button(Terms.Screens.NewNickname_OkButton, Skin.Green).At(Bottom, 0, 56).As(out Button ok)[new NewNicknameOkButton()],
            new UINavigationOnEnterPress(ok),
            new NewNickname { newNickname = newNickname }
        ];
}
