/*
 * Edits an existing item and shows a new look or layer in the room at once. OnEdit opens the
 * inherited panels with a layout of the entity, the two change handlers redraw it through
 * ShowItem, and Destroy closes the dialog and asks the editor to remove the entity.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game;

/// <summary>Edits an item of the room.</summary>
[method: SetsRequiredMembers]
public sealed class EditItemDialog(LayoutPanels panels) : LayoutDialog(panels)
{
    protected override void Created()
    {
        base.Created();
        Events<ItemDialogEvents>().Edit += OnEdit;
        Events<ItemDialogEvents>().Destroy += OnDestroySubentity;
    }

    protected override void OnViewClassChange(int viewClass)
    {
        // ShowItem reads editedLayout and not the argument, so the base call stands first.
        base.OnViewClassChange(viewClass);
        ShowItem();
        Events<EditorEvents>().ItemClassChanged?.Invoke();
    }

    protected override void OnLayerChange(int layer)
    {
        base.OnLayerChange(layer);
        ShowItem();
    }

    void OnEdit(EntityInstance entity)
    {
        if (entity.GetPresenterElement<Item>() is { } item) OnOpen(EntityUtility.CellOf(entity) with { ViewClass = item.Class }, entity);
    }

    void ShowItem()
    {
        // The room is the entity one level above the item; its account data is needed to create
        // the item anew.
        var room = editedEntity!.Owner.Parent!.Get<EntityInstance>().GetPresenterElement<AccountData>()!;
        EntityUtility.Show(editedEntity, AccountDataTestDataProvider.CreateItem(room, editedLayout), editedLayout);
    }

    void OnDestroySubentity()
    {
        Close();
        if (editedEntity is not null) Events<EditorEvents>().DestroySubentity?.Invoke(editedEntity);
    }
}
