namespace Game;

// Where the children of the edited entity stand. The presentation on the parent object chooses between working file and shipped layout.

public sealed class EntityInstanceContainer_Item_Editor : EntityInstanceContainer_Item
{
    public override string LayoutContainerPath =>
        Owner.ReadsWorkingFile && Element is { } room ? AccountDataTestDataProvider.GetOpenContainerPath(room) : base.LayoutContainerPath;

    public override EntityLayoutContainer LayoutContainer =>
        Element is not { } room ? new()
        : Owner.ReadsWorkingFile ? AccountDataTestDataProvider.GetOpenContainer(room)
        : AccountDataTestDataProvider.GetImportContainer(room);

    /// <summary>In the game an item takes all cells of its class. Here there is an item for each cell.</summary>
    public override bool TakesOneSlot(ushort slotClass) => true;

    public override ushort ClassOf(EntityLayout slot) => AccountDataTestDataProvider.ItemClassOf(slot);
}

public sealed class EntityInstanceContainer_ItemExtension_Editor : EntityInstanceContainer_ItemExtension
{
    public override string LayoutContainerPath =>
        Owner.ReadsWorkingFile && Element is { } item ? ItemTestDataProvider.GetOpenContainerPath(item) : base.LayoutContainerPath;

    public override EntityLayoutContainer LayoutContainer =>
        Owner.ReadsWorkingFile ? EntityUtility.EditorLayoutContainer(LayoutContainerPath) : base.LayoutContainer;
}

public sealed class EntityInstanceContainer_WorldmapSector_Editor : EntityInstanceContainer_WorldmapSector
{
    public override string LayoutContainerPath =>
        Owner.ReadsWorkingFile ? WorldmapTestDataProvider.GetOpenContainerPath(gameType) : base.LayoutContainerPath;

    /// <summary>The cells, each with the number of its game as its layer, whatever the file says.</summary>
    public override EntityLayoutContainer LayoutContainer
    {
        get
        {
            var layout = Owner.ReadsWorkingFile
                ? WorldmapTestDataProvider.GetOpenContainer(gameType)
                : WorldmapTestDataProvider.GetImportContainer(gameType);
            foreach (var cell in layout.Container) cell.Layer = (int)gameType;
            return layout;
        }
    }

    public override bool TakesOneSlot(ushort slotClass) => true;
}

static class LayoutSource
{
    extension(SceneObject entity)
    {
        /// <summary>False for an item that stands in a room: its extensions are placed as in the game.</summary>
        public bool ReadsWorkingFile => entity.Parent?.Find<IEditorPresentation>() is { EditorMode: true };
    }
}
