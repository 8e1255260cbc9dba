namespace Game;

// The game's own presentations, which read their layouts either from the game's files or from the editor's working files.

public interface IEditorPresentation
{
    /// <summary>Whether the children stand where the working file says, not the game's own.</summary>
    bool EditorMode { get; }
}

/// <summary>Shows a room in which each cell of the layout holds an item of its own.</summary>
public sealed class Editor_AccountDataEntityPresentation : AccountDataEntityPresentation, IEditorPresentation
{
    public bool EditorMode { get; private set; }

    public override void Create(AccountData? item, int layer = 0) => CreateMode(item, layer, editorMode: false);
    public void CreateFromEditor(AccountData? item, int layer = 0) => CreateMode(item, layer, editorMode: true);

    public void CreateMode(AccountData? item, int layer, bool editorMode)
    {
        CheckComponents(editorMode);
        base.Create(item, layer);
    }

    /// <summary>Chooses the layout that the next entity is built from.</summary>
    public void CheckComponents(bool editorMode) => EditorMode = editorMode;
}

/// <summary>Shows one item with its extensions.</summary>
public sealed class Editor_WorldItemEntityPresentation : WorldItemEntityPresentation, IEditorPresentation
{
    public bool EditorMode { get; private set; }

    public override void Create(Item? item, int layer = 0) => CreateMode(item, layer, editorMode: false);
    public void CreateFromEditor(Item? item, int layer = 0) => CreateMode(item, layer, editorMode: true);

    public void CreateMode(Item? item, int layer, bool editorMode)
    {
        CheckComponents(editorMode);
        base.Create(item, layer);
    }

    /// <inheritdoc cref="Editor_AccountDataEntityPresentation.CheckComponents"/>
    public void CheckComponents(bool editorMode) => EditorMode = editorMode;
}

/// <summary>Shows the world map with the sectors of all games.</summary>
public sealed class Editor_WorldmapEntityPresentation : WorldmapEntityPresentation, IEditorPresentation
{
    public bool EditorMode { get; private set; }

    public override void Create(Worldmap? item, int layer = 0) => CreateMode(item, layer, editorMode: false);
    public void CreateFromEditor(Worldmap? item, int layer = 0) => CreateMode(item, layer, editorMode: true);

    void CreateMode(Worldmap? item, int layer, bool editorMode)
    {
        CheckComponents(editorMode);
        base.Create(item, layer);
    }

    /// <inheritdoc cref="Editor_AccountDataEntityPresentation.CheckComponents"/>
    public void CheckComponents(bool editorMode) => EditorMode = editorMode;
}
