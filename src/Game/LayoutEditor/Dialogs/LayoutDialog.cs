using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Edits one cell of a room's layout.</summary>
public abstract class LayoutDialog : PlaceDialog
{
    [SetsRequiredMembers]
    protected LayoutDialog(LayoutPanels panels)
    {
        (uiElement, positionPanel, sizePanel) = (panels.Dialog, panels.Position, panels.Size);
        (cellClassPanel, viewClassPanel, layerPanel) = (panels.CellClass, panels.ViewClass, panels.Layer);
    }

    public required DropdownPanel cellClassPanel { get; init; }
    public required DropdownPanel viewClassPanel { get; init; }
    public required LayerPanel layerPanel { get; init; }

    static SimpleLayoutEditorSettings Settings => Service<UniversalSOProvider>().Get<SimpleLayoutEditorSettings>();

    protected internal virtual void OnOpen(EntityLayout layout, EntityInstance? entity = null)
    {
        if (layout.ViewClass == 0) layout.ViewClass = 1;
        Open(layout, entity);
        cellClassPanel.Setup(layout.Class, CellClassList(), OnCellClassChange);
        SetupViewClassDropdown();
        layerPanel.Setup(layout.Layer, OnLayerChange);
    }

    protected virtual void SetupViewClassDropdown() => viewClassPanel.Setup(editedLayout.ViewClass, ViewClassList(), OnViewClassChange);

    /// <summary>A cell for one class shows that class.</summary>
    protected virtual void OnCellClassChange(int cellClass)
    {
        editedLayout.Class = (byte)cellClass;
        OnViewClassChange(cellClass == 0 ? editedLayout.ViewClass : cellClass);
        SetupViewClassDropdown();
    }

    protected virtual void OnViewClassChange(int viewClass) => editedLayout.ViewClass = (byte)viewClass;

    protected virtual void OnLayerChange(int layer) => editedLayout.Layer = layer;

    static IEnumerable<DropdownDataWrapper> CellClassList() =>
        ItemClassList(includeDecorations: true).Prepend(new(0, Terms.Editor.Editor_UniversalLabel));

    IEnumerable<DropdownDataWrapper> ViewClassList() =>
        editedLayout.Class == 0
            ? ItemClassList(includeDecorations: false)
            : ItemClassList(includeDecorations: true).Where(entry => entry.value == editedLayout.Class);

    static IEnumerable<DropdownDataWrapper> ItemClassList(bool includeDecorations) =>
        from label in Settings.itemClassLabels
        where includeDecorations || !label.Decoration
        select new DropdownDataWrapper(label.Class, new Term(label.Name));
}

/// <summary>The inputs of a <see cref="LayoutDialog"/>, which <see cref="EditorDialogs.CellDialog"/> builds.</summary>
public sealed record LayoutPanels(
    WindowElement Dialog, DropdownPanel CellClass, DropdownPanel ViewClass, Vector2Panel Position, Vector2Panel Size, LayerPanel Layer);
