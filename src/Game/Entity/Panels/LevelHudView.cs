namespace Game;

/// <summary>What every place on the map has: its name, the way back to the map, and what the player owns.</summary>
static class LevelHudView
{
    public static SceneObject Build() => Build(2);

    public static SceneObject Build(int level) =>
        Box("LevelHud").Fill()
        [
            Label(PlaceName.Of(level), Skin.Title).At(TopLeft, 40, 20)[new PlaceName()],
            BalancesView.Build().At(Top, 185, 26),
            Plaque(Terms.Screens.HomeRoom_WorldMapButton, Art.Ui.Icons.Map).At(BottomLeft, 24, 56)
                [new MinigameCloseButton(), new MinigameCloseButtonInterfaceActivator()]
        ];
}

public sealed class MinigameCloseButton() : ContextButton<WorldmapGameContext>;

public sealed class MinigameCloseButtonInterfaceActivator()
    : EventHider<WorldMapEvents>((map, show) => map.SetMinigameCloseButtonInterfaceActive += show);

/// <summary>Keeps the text on its object at the name of the place that its screen shows.</summary>
public sealed class PlaceName : GameComponent
{
    public static Term Of(long level) => new($"Entities/PlaceLK_{level:00}");

    protected override void Created() => Events<GameContextEvents>().GameContextActivated += (name, level) =>
    {
        if (level > 0 && Owner.FindUpwards<GameContext>()?.GetType().Name == name) Owner.Get<Text>().Content = Of(level);
    };
}
