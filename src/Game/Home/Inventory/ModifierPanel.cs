/*
 * Shows the account's modifiers in the panel's grid and keeps them current. Server pushes change
 * the account's list first and then refill the grid from it through Fill. The scroll view pads the
 * modifiers with nulls up to the capacity, and each cell's button shows either a modifier or an
 * empty cell. The toggle event opens or closes the panel.
 */
using System.Numerics;

namespace Game;

/// <summary>Shows the player's modifiers, and applies the server's pushes to that list.</summary>
public sealed class ModifierPanel() : InventoryPanel(room => room.ModifierPanelExpanded?.Invoke(), room => room.ModifierPanelShrinked?.Invoke())
{
    public required ModifierPanelScrollView modifierPanelScrollView { get; init; }

    protected override void Created()
    {
        base.Created();
        var room = Events<RoomEvents>();
        room.ToggleModifierPanel += Toggle;
        room.PotionPanelExpanded += Shrink;
        room.AddModifierCell += () => ExtraCell.BuyAsync<AddModifierCellButtonActivator>(
            LocalHub.GetExtraModifierCellPrice, Terms.UI.ModifierPanel_AddModifierCellMessage,
            LocalHub.PurchaseExtraModifierCell, Terms.UI.ModifierPanel_ModifierCellSuccessMessage).Forget("Buying a modifier cell");

        LocalHub.EvtOnModifierAddedToStorage += modifier => ChangeAndRefresh(account => account.Modifiers.Add(modifier));
        LocalHub.EvtOnModifierRemovedFromStorage += modifierId =>
            ChangeAndRefresh(account => account.Modifiers.RemoveAll(modifier => modifier.Id == modifierId));
        // The pushed value is ignored: Fill reads the capacity from the account, so the grid shows
        // what MaxModifierStorage holds at that moment.
        LocalHub.EvtOnModifierStorageChanged += _ => Refresh();
    }

    protected override bool Fill()
    {
        modifierPanelScrollView.Setup(Account?.Modifiers, Account?.MaxModifierStorage ?? 0);
        // Modifiers come before the nulls, so the first cell alone tells whether anything is
        // stored: [modifier, null] gives true, while [null, null] and an empty list give false.
        return modifierPanelScrollView.EntityList is [not null, ..];
    }
}

public sealed class ModifierPanelScrollView : GeneralEntityScrollView<List<ItemModifier>, ItemModifier?, DraggableModifierButton>
{
    ushort maxModifierStorage;

    public void Setup(List<ItemModifier>? modifiers, ushort capacity)
    {
        // GetEntityList reads this field, so it must be set before the list goes to the base
        // Setup.
        maxModifierStorage = capacity;
        Setup(modifiers);
    }

    /// <summary>
    /// Three modifiers with a capacity of 5 give three entries sorted by kind and two nulls.
    /// Modifiers beyond the capacity are still listed, without any nulls.
    /// </summary>
    public override IEnumerable<ItemModifier?> GetEntityList(List<ItemModifier>? modifiers) =>
        StorageCells.Of(modifiers ?? [], modifier => modifier.Kind, maxModifierStorage);
}

/// <summary>A modifier that can be dragged onto an item.</summary>
public sealed class DraggableModifierButton : GenericDraggableButton<ItemModifier?, DraggableModifierButton>
{
    public required EntityPresentationItemModifierUI uiItemModifierPresentation { get; init; }

    /// <summary>Always shows 1, because modifiers do not stack.</summary>
    public required Text modifierCountText { get; init; }

    /// <summary>
    /// Null stands for an empty cell: the count is hidden, and the picture component is given the
    /// null too.
    /// </summary>
    public override void Setup(ItemModifier? modifier)
    {
        base.Setup(modifier);
        uiItemModifierPresentation.Create(modifier);
        modifierCountText.Content = "1";
        modifierCountText.Owner.Active = modifier is not null;
    }

    protected override void DraggingNotification(ItemModifier? modifier, DragPhase phase, Vector3 pointerPosition) =>
        Events<RoomEvents>().ModifierDragged?.Invoke(modifier!, phase, pointerPosition);
}
