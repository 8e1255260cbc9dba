using static Game.SeasonedEventSettings;

namespace Game;

/// <summary>The home room's button for the running season, with the time left of its phase.</summary>
static class SeasonedEventButtonView
{
    public static SceneObject Build()
    {
        var plaque = Plaque(Terms.Screens.HomeRoom_SeasonedEventButton, Art.Ui.Kit.Moon);
        _ = plaque.Children[0][new SeasonedEventImage { spriteCode = SpriteCode.SeasonedButtonImage }];
        return plaque
        [
            Box("Timer").Size(150, 40).At(Bottom, 0, 2)
            [
                new Frame(),
                new SeasonedEventImage { spriteCode = SpriteCode.SeasonedButtonTimerImage },
                FittedLabel("", Skin.Caption, margin: 10)[new Countdown().As(out var timer)],
                new SeasonedEventTimer { timerText = timer, showDays = true, showSeconds = false }
            ],
            new SeasonedEventButton(),
            new SeasonedEventButtonInterfaceActivator()
        ];
    }
}
