namespace Game;

static class LevelCongratulationWindowView
{
    public static SceneObject Build() =>
        Box("LevelCongratulationWindow").Size(900, 440).At(Middle, 0, 236)
        [
            new WindowElement(),
            new Backdrop(Skin.Dimmed),
            CongratulationRays(1300).At(Top, 0, -890),
            Sparks(460).At(Top, 0, -240).As(out ParticleSystem sparks),
            Panel(900, 440),
            LevelStar("5", 450).At(Top, 0, -460).Saying(out var levelText).As(out SceneObject star),
            Ribbon(Terms.Screens.LevelCongratulationWindow_Title, 900),
            Living(Art.Ui.Creatures.Keeper, 230).At(TopLeft, -84, -208),
            Label(Terms.UI.LevelWindow_CongratulationMessage, Skin.Message, width: 740).At(Top, 0, 96),
            Pill(Art.Ui.Icons.Gift, "", 340).At(Top, 0, 204)
                [new LevelGift(), new Samples(pill => (pill.All<Text>().First().Content, pill.Active) = ("{coin} 250  {gem} 6", true))],
            Button(Terms.Screens.LevelCongratulationWindow_OkButton, Skin.Green).Size(320, 84).At(Bottom, 0, 50).ThatLeadsOn()
                [new LevelCongratulationOKButton()],
            new LevelCongratulationWindow { levelText = levelText, star = star, sparks = sparks }
        ];
}
