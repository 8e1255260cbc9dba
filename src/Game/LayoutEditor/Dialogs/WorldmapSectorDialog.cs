namespace Game;

/// <summary>Edits a sector of the world map. In its cell, the layer is the number of the game and the class is the game level.</summary>
public sealed class WorldmapSectorDialog : PlaceDialog
{
    const int LastLevel = 10;

    public required DropdownPanel gameTypePanel { get; init; }
    public required DropdownPanel levelPanel { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<WorldmapSectorDialogEvents>().Open += entity => Open(EntityUtility.CellOf(entity), entity);
    }

    protected internal override void Open(EntityLayout layout, EntityInstance? entity = null)
    {
        base.Open(layout, entity);
        gameTypePanel.Setup(layout.Layer, GameTypesList(), OnGameTypeChange);
        SetupLevelDropdown();
    }

    void SetupLevelDropdown() => levelPanel.Setup(editedLayout.Class, LevelList(), OnLevelChange);

    static IEnumerable<DropdownDataWrapper> GameTypesList() =>
        WorldmapEntityInstance.Games.Select(game => new DropdownDataWrapper((int)game, $"{game}"));

    /// <summary>The levels from which on a game is played, and the sector's own even if it is lower.</summary>
    IEnumerable<DropdownDataWrapper> LevelList()
    {
        var first = Math.Max(1, editedLayout.Layer);
        var levels = Enumerable.Range(first, LastLevel - first + 1);
        if (editedLayout.Class < first) levels = levels.Prepend(editedLayout.Class);
        return levels.Select(level => new DropdownDataWrapper(level, $"{level}"));
    }

    void OnGameTypeChange(int gameType)
    {
        editedLayout.Layer = gameType;
        ShowSector();
        SetupLevelDropdown();
    }

    void OnLevelChange(int level)
    {
        editedLayout.Class = (byte)level;
        ShowSector();
    }

    void ShowSector() =>
        EntityUtility.Show(editedEntity!, new WorldmapSector((WorldmapGameType)editedLayout.Layer, editedLayout.Class), editedLayout);
}
