namespace Game;

/// <summary>A storeroom cell, empty or with an item.</summary>
static class StoreroomItemCellView
{
    public static SceneObject Build() => Build(cell => new StoreroomItemCell { cell = cell })[new ArrowTarget(Landmark.StoredItem)];

    /// <param name="entry">Creates the list entry component for the cell.</param>
    public static SceneObject Build(Func<ItemCell, IPart> entry) =>
        Box("ItemCell")
        [
            Sheet(Art.Ui.Kit.Row).Fill().As(out Frame sheet),
            Box("Picture").Fill(20)[new EntityPresentationItemUI().As(out var picture)],
            SelectedBorder(),
            new Button(),
            new ItemCell { sheet = sheet, uiItemPresentation = picture }.As(out var cell),
            entry(cell)
        ];
}
