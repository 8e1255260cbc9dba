namespace Game;

static class GeneralSettingsPanelView
{
    public static SceneObject Build() =>
        Column(gap: 24).At(Middle)
        [
            Topic(
                Plaque(Terms.Screens.SettingsWindow_MuteLabel, Art.Ui.Icons.SoundOn).As(out Button muteButton),
                Field(Terms.Screens.SettingsWindow_MusicLabel, Slider().As(out Slider musicVolume)),
                Field(Terms.Screens.SettingsWindow_SFXLabel, Slider().As(out Slider sfxVolume))),
            Column(gap: 24).As(out SceneObject pushNotifications)
            [
                Line(960),
                Topic(
                    Image(Art.Ui.Icons.Horn, 100),
                    Field(Terms.Screens.SettingsWindow_PushNotificationsLabel, Toggle(isOn: true).As(out Toggle notifications)))
            ],
            Line(960),
            Topic(
                Image(Art.Ui.Icons.Language, 100),
                Field(Terms.Screens.SettingsWindow_LanguageLabel, Dropdown(360, LanguageDropdown.Names)[new LanguageDropdown()])),
            new GeneralSettingsPanel
            {
                musicVolume = musicVolume,
                sfxVolume = sfxVolume,
                muteButton = muteButton,
                muteButtonImage = muteButton.Owner.Children[0].Get<Image>(),
                pushNotificationsActivator = pushNotifications,
                pushNotificationsToggle = notifications
            }
        ];

    /// <summary>A row of settings: an icon and the fields beside it.</summary>
    static SceneObject Topic(SceneObject picture, params SceneObject[] fields) =>
        Row(gap: 44)
        [
            Box("Picture").Size(150, 100)[picture.At(Middle)],
            Column(gap: 0)[[.. fields]]
        ];
}
