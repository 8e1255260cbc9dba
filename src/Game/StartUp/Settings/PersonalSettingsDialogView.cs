namespace Game;

static class PersonalSettingsDialogView
{
    public static SceneObject Build() =>
        Window(Terms.Screens.PersonalSettingsDialog_Title, new(940, 470))
        [
            Row(gap: 24).At(Middle, 0, 20)
            [
                Detail(Art.Ui.Icons.User, Terms.Screens.PersonalSettingsDialog_NicknameButton)[new SettingsDialogButton<NewNickname>()],
                Detail(Art.Ui.Icons.Mail, Terms.Screens.PersonalSettingsDialog_EmailButton)[new SettingsDialogButton<NewEmail>()],
                Detail(Art.Ui.Icons.Lock, Terms.Screens.PersonalSettingsDialog_PasswordButton)[new SettingsDialogButton<NewPassword>()]
            ],
            new PersonalSettingsDialog()
        ];

    static SceneObject Detail(Picture icon, Term name) =>
        Card(Rarity.Common, 250, 280)
        [
            Image(icon, 160).At(Top, 0, 34),
            FittedLabel(name, Skin.Heading, margin: 16).At(Bottom, 0, 34),
            new Button()
        ];
}
