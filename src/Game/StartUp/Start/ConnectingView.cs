namespace Game;

/// <summary>The overlay on the start screen while the game connects.</summary>
static class ConnectingView
{
    public static SceneObject Build() =>
        Box("Connecting").Fill()
        [
            Box("Dark").Fill()[new Patch(Skin.Dimmed)],
            Image(Art.Ui.Common.Rays, 900).At(Bottom, 0, -150),
            Image(Art.Ui.Creatures.Keeper, 340).At(Bottom, 0, 130),
            Label(Terms.Screens.StartScreen_ConnectingText, Skin.Subtitle).At(Bottom, 0, 50)
                [new ConnectionTextFader
                {
                    slowConnectionText = Terms.Screens.StartScreen_StillConnectingText, silentServerText = Terms.Screens.StartScreen_SilentServerText
                }]
        ];
}
