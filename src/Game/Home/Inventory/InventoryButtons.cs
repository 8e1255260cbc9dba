/*
 * Buttons that only raise an event of the room and leave the work to the panel that listens,
 * together with two activators and a context check that follows the modifier panel.
 */
namespace Game;

// Buttons and helpers of the potion and modifier panels.

public sealed class ModifiersButton() : EventButton<RoomEvents>(room => room.ToggleModifierPanel?.Invoke());

public sealed class AddModifierCellButton() : EventButton<RoomEvents>(room => room.AddModifierCell?.Invoke());

public sealed class AddPotionCellButton() : EventButton<RoomEvents>(room => room.AddPotionCell?.Invoke());

/// <summary>
/// ExtraCell.BuyAsync takes this type as its argument to lock the button during the server calls.
/// </summary>
public sealed class AddModifierCellButtonActivator : ButtonActivationController;

public sealed class AddPotionCellButtonActivator : ButtonActivationController;

public sealed class ModifierPanelContextCheck() : WindowContextCheck<RoomEvents>(
    (room, open) => room.ModifierPanelExpanded += open, (room, close) => room.ModifierPanelShrinked += close);
