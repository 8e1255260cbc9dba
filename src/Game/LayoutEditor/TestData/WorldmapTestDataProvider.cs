namespace Game;

/// <summary>Invents the world maps that the layout editor shows. They have no clouds.</summary>
public static class WorldmapTestDataProvider
{
    static SimpleLayoutEditorSettings Settings => EVGlobal.Instance.Get<UniversalSOProvider>().Get<SimpleLayoutEditorSettings>();

    public static Worldmap GetCreateTest() => new();

    /// <summary>A map with one sector for each cell of the shipped layouts, by level.</summary>
    public static Worldmap GetImportTest()
    {
        var map = Filled(GetImportContainer);
        map.gameSectors.Sort(static (a, b) => (a.level, a.gameType).CompareTo((b.level, b.gameType)));
        return map;
    }

    /// <summary>A map with one sector for each cell of the working files, by game.</summary>
    public static Worldmap GetOpenTest() => Filled(GetOpenContainer);

    public static EntityLayoutContainer GetImportContainer(WorldmapGameType game) =>
        EntityUtility.StandardLayoutContainer(EntityPaths.LayoutPath(game));

    public static string GetOpenContainerPath(WorldmapGameType game) =>
        EVGlobal.Instance.Get<WorkingFiles>().PathOf(Settings.savedWorldmapLayoutFolder, $"{game:D}");

    public static EntityLayoutContainer GetOpenContainer(WorldmapGameType game) => EntityUtility.EditorLayoutContainer(GetOpenContainerPath(game));

    static Worldmap Filled(Func<WorldmapGameType, EntityLayoutContainer> layoutOf)
    {
        var map = new Worldmap();
        foreach (var game in WorldmapEntityInstance.Games)
            map.gameSectors.AddRange(layoutOf(game).Container.Select(cell => new WorldmapSector(game, cell.Class)));
        return map;
    }
}
