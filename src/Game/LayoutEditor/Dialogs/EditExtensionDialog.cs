/*
 * Edits the place and layer of an item's extension and shows a new layer at once. OnEdit sets the
 * title and passes a layout made from the entity to Open, which also fills the layer panel.
 * OnLayerChange writes to the edited layout and draws the extension from it.
 */
namespace Game;

/// <summary>Edits an extension of the shown item.</summary>
public sealed class EditExtensionDialog : PlaceDialog
{
    public required Text title { get; init; }
    public required LayerPanel layerPanel { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<ExtensionDialogEvents>().Edit += OnEdit;
        Events<ExtensionDialogEvents>().FitButtonClicked += OnFitButtonClicked;
        Events<ItemControlsEvents>().ItemViewLevelChanged += _ => Close(); // the item is shown anew, with other extensions
    }

    /// <summary>The lists of looks and extensions are at the right edge.</summary>
    protected override bool IsInTheWay(EntityInstance entity) => false;

    void OnEdit(EntityInstance entity)
    {
        // An entity that shows no item extension is ignored, and the dialog stays as it was.
        if (entity.GetPresenterElement<ItemExtension>() is not { } extension) return;
        title.Content = ItemExtensionTestDataProvider.ExtensionName(extension.CompatibleItemClass, extension.Class) ?? "";
        Open(EntityUtility.CellOf(entity), entity);
    }

    protected internal override void Open(EntityLayout layout, EntityInstance? entity = null)
    {
        base.Open(layout, entity);
        // Setup replaces the listener and reports nothing, so opening doesn't redraw the
        // extension.
        layerPanel.Setup(layout.Layer, OnLayerChange);
    }

    void OnLayerChange(int layer)
    {
        editedLayout.Layer = layer;
        EntityUtility.Show(editedEntity!, editedEntity.GetPresenterElement<ItemExtension>()!, editedLayout);
    }

    void OnFitButtonClicked()
    {
        // Before an extension has been opened there is nothing to fit.
        if (editedEntity is not null) Events<ItemControlsEvents>().FitExtensionToItem?.Invoke(editedEntity);
    }
}
