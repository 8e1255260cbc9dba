namespace Game;

/// <summary>The HUD shared by the screens of a game level: its name, the balances and the button back to the world map.</summary>
static class LevelHudView
{
    public static SceneObject Build() => Build(2);

    public static SceneObject Build(int level) =>
        Box("LevelHud").Fill()
        [
            Label(PlaceName.Of(level), Skin.Title).At(TopLeft, 122, 20)[new PlaceName()],
            ScreenHelpLeaf(),
            BalancesView.Build().At(Top, 185, 26),
            Plaque(Terms.Screens.HomeRoom_WorldMapButton, Art.Ui.Icons.Map).At(BottomLeft, 24, 56).PressedBy(EditKey.Escape)
                [new MinigameCloseButton(), new MinigameCloseButtonInterfaceActivator()]
        ];
}

public sealed class MinigameCloseButton() : ContextButton<WorldmapGameContext>;

public sealed class MinigameCloseButtonInterfaceActivator()
    : EventHider<WorldMapEvents>((map, show) => map.SetMinigameCloseButtonInterfaceActive += show);

/// <summary>Sets the object's text to the name of the game level whenever the enclosing screen is activated.</summary>
public sealed class PlaceName : GameComponent
{
    public static Term Of(long level) => new($"Entities/PlaceLK_{level:00}");

    protected override void Created() => Events<GameContextEvents>().GameContextActivated += (name, level) =>
    {
        if (level > 0 && Owner.FindUpwards<GameContext>()?.GetType().Name == name) Owner.Get<Text>().Content = Of(level);
    };
}
