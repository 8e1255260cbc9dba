namespace Game;

/// <summary>Cards for what the next level unlocks, or a message at the maximum level.</summary>
static class LevelInfoWindowView
{
    public static SceneObject Build() =>
        Dialog("LevelInfoWindow", new(1340, 660)).At(Middle, 0, 34)
        [
            Box("GeneralPanel").Fill()
            [
                new WindowElement().As(out var generalPanel),
                Ribbon(Terms.UI.LevelInfoWindow_Title.With(5), 1340).Saying(out var title),
                LevelStar("5", 150).At(TopLeft, 216, -82).Saying(out var levelNumber),
                CardGrid(4, 286, 456, gap: 22).At(Top, 0, 108)[new CapabilityScrollView().As(out var capabilityScrollView)]
            ],
            Box("MaxLevelPanel").Fill()
            [
                new WindowElement().As(out var maxLevelPanel),
                TurningRays(900).At(Top, 0, -214),
                LevelStar("10", 420).At(Top, 0, 36).Saying(out var maxLevelNumber),
                Label(Terms.Screens.LevelInfoWindow_MaxLevelText, Skin.Message, width: 760).At(Bottom, 0, 76)
            ],
            CloseButton()[new CloseLevelInfoWindowButton()],
            new LevelInfoWindow
            {
                generalPanel = generalPanel,
                maxLevelPanel = maxLevelPanel,
                levelNumber = levelNumber,
                maxLevelNumber = maxLevelNumber,
                title = title,
                capabilityScrollView = capabilityScrollView
            },
            new Samples(window => window.Get<LevelInfoWindow>().Setup(4))
        ];
}
