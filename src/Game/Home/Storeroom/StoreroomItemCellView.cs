namespace Game;

/// <summary>A thing in the chest, or a free place.</summary>
static class StoreroomItemCellView
{
    public static SceneObject Build() => Build(cell => new StoreroomItemCell { cell = cell });

    /// <param name="entry">What the list makes of it.</param>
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
