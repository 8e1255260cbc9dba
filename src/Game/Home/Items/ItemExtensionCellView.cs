/*
 * Builds the cell that represents one extension slot, and hands its sheet, plus mark and picture
 * to the ItemExtensionCell, which switches them between the filled and the empty look at each
 * Setup.
 */
namespace Game;

/// <summary>A slot for one class of item extension, filled or empty.</summary>
static class ItemExtensionCellView
{
    public static SceneObject Build() =>
        Box("ItemExtensionCell")
        [
            Sheet(Art.Ui.Kit.Row).Fill().As(out Frame sheet),
            Image(Art.Ui.Icons.Plus, 70).At(Middle).As(out SceneObject addExtensionMark),
            Box("Picture").Fill(20)[new EntityPresentationItemExtensionUI().As(out var picture)],
            SelectedBorder(),
            new Button(),
            new ItemExtensionCell { sheet = sheet, addExtensionMark = addExtensionMark, uiItemExtensionPresentation = picture }
        ];
}
