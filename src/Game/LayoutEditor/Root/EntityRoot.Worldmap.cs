namespace Game;

public sealed partial class EntityRoot
{
    void OnCreateWorldmap() => ShowWorldmap(WorldmapTestDataProvider.GetCreateTest(), worldmapEntityPresentation.CreateFromEditor);
    void OnImportWorldmap() => ShowWorldmap(WorldmapTestDataProvider.GetImportTest(), worldmapEntityPresentation.Create);
    void OnOpenWorldmap() => ShowWorldmap(WorldmapTestDataProvider.GetOpenTest(), worldmapEntityPresentation.CreateFromEditor);

    void ShowWorldmap(Worldmap map, Action<Worldmap?, int> create)
    {
        ClearEntities();
        create(map, 0);
        worldmapEntityPresentation.SetInteractivity(click: false, drag: true, drop: false);
        worldmapEntityPresentation.SetInteractivity<WorldmapSector, WorldmapSectorEntityInstance>(click: true, drag: true, drop: false);
        worldmapEntityPresentation.PositionCamera();
        Announce<WorldmapGameContext>(0, Terms.Editor.Editor_WorldmapName);
    }

    /// <summary>Writes the files of all games, also of one that has lost its last sector. A cell's layer is the number of its game.</summary>
    void SaveWorldmapLayout()
    {
        if (worldmapEntityPresentation.Entity is not { } map) return;
        var sectors = map.GetFirstGeneric<EntityInstanceCollection<WorldmapSector, WorldmapSectorEntityInstance>>()!.Entities;
        Debug.Log(this, $"Entity has {sectors.Count} subentities");
        if (sectors.Count == 0) return; // a new map, to which nothing can be added
        var cells = sectors.Select(EntityUtility.CellOf).Select(cell => cell with { ViewClass = (byte)cell.Layer }).ToLookup(cell => cell.Layer);
        (string Path, IEnumerable<EntityLayout> Cells)[] files =
            [.. WorldmapEntityInstance.Games.Select(game => (WorldmapTestDataProvider.GetOpenContainerPath(game), cells[(int)game]))];
        foreach (var file in files)
            Debug.Log(this, $"Saving json \"{new EntityLayoutContainer { Container = [.. file.Cells] }.Write()}\" to file \"{file.Path}\"");
        Save(files);
    }
}
