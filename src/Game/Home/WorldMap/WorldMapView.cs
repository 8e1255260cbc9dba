using static Game.WorldMap;

namespace Game;

static class WorldMapView
{
    /// <summary>The collect game of each game level, cycling through metal, wood and cotton. Must match the server's table.</summary>
    static readonly CraftSector[] CraftSectors =
        [.. Enumerable.Range(1, 10).Select(level => new CraftSector((byte)level, (level % 3) switch
        {
            1 => CraftGameType.CollectMetal,
            2 => CraftGameType.CollectWood,
            _ => CraftGameType.CollectCotton
        }))];

    public static SceneObject Build()
    {
        var closeButton = CloseButtonCanvas(out var element);
        return Build(element)[closeButton];
    }

    /// <summary>The button that leads home. In the game it stands outside the map's screen, so that it can be shown over another one.</summary>
    public static SceneObject CloseButtonCanvas(out WindowElement element) =>
        Canvas(Layer.Screens + 1)
        [
            Box("WorldMapClose").Size(132, 132).At(BottomLeft, 24, 56)
            [
                Plaque(Terms.Screens.Worldmap_CloseButton, Art.Ui.Icons.Home, spill: 8).At(Bottom).PressedBy(EditKey.Escape)
                    [new WorldMapCloseButton(), new WorldMapCloseButtonInterfaceActivator(), new ArrowTarget(Landmark.WayHome)],
                new WindowElement().As(out element),
                new WorldMapCloseButtonInterface()
            ]
        ];

    /// <param name="closeButton">Shown and hidden together with the map.</param>
    public static SceneObject Build(WindowElement closeButton) =>
        Screen("WorldMap")
        [
            Box("Map")[new WorldmapEntityPresentation().As(out var map)],
            Canvas(Layer.Screens)
            [
                Box("WorldMapHud").Fill()
                [
                    BalancesView.Build().At(Top, 185, 26),
                    Label("", Skin.Caption).At(Bottom, 0, 30)[new AccountLabel(CloudsText)],
                    ImageButton(Art.Ui.Kit.Plaque, 124).At(BottomRight, 24, 56)
                        [Image(Art.Ui.Icons.Zoom, 82).At(Middle), new WorldMapZoomButton(), new TutorialElementHider()]
                ]
            ],
            new WorldMapMarks { craftSectors = CraftSectors }.As(out var marks),
            new WorldMapZoom { worldmapPresentation = map }.As(out var zoom),
            new WorldMapRouter { craftSectors = CraftSectors },
            new WorldMap { worldmapPresentation = map, marks = marks, zoom = zoom }.As(out var worldMap),
            new ArrowTarget(Landmark.FirstField, () => worldMap.FirstField),
            new WorldmapGameContextNavigator(),
            new WorldmapGameContext { contextSet = new() { relatedElements = [new(closeButton)] } },
            new Samples(_ => ShowSampleMarks())
        ];

    /// <summary>The hint about the level that clears the next clouds; empty at the maximum level.</summary>
    static Term CloudsText(AccountData account)
    {
        var highest = EVGlobal.Instance.Get<ConfigurationManager>().Get<ReleaseFeatures>().maxAvailableGameLevel;
        return account.Level < highest ? Terms.Screens.Worldmap_CloudsText.With(account.Level + 1) : "";
    }

    static void ShowSampleMarks()
    {
        var hub = EVGlobal.Instance.Get<ILocalHub>();
        foreach (byte level in (byte[])[2, 5]) hub.OnPotionBrewed(new() { GameLevel = level });
        hub.OnCraftAttemptsChanged([new() { GameLevel = 3, Attempts = 1 }]);
        hub.OnMonsterStatusChanged(new() { OwnerId = 1, GameLevel = 6, Status = MonsterStatus.ActivePersonal });
    }
}

/// <summary>Routes taps and drags to the world map.</summary>
public sealed class WorldmapGameContextNavigator : GameContextNavigator;
