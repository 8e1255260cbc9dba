namespace Game;

static class PromocodeSettingsPanelView
{
    public static SceneObject Build() =>
        Column(gap: 28).At(Middle)
        [
            Image(Art.Ui.Icons.Gift, 200),
            Label(Terms.Screens.SettingsWindow_PromocodeText, Skin.Message),
            Input(460, Terms.Screens.SettingsWindow_PromocodeField).As(out InputField promocodeInputField),
            Button(Terms.Screens.SettingsWindow_SendPromocodeButton, Skin.Green).Size(300, 84).As(out Button send)
                [new SendPromocodeButton(), new SendPromocodeButtonActivator()],
            new UINavigationOnEnterPress(send),
            new PromocodeSettingsPanel { promocodeInputField = promocodeInputField }
        ];
}
