using System.Numerics;

namespace Game;

/// <summary>Events of the home room, and the tab switching of all windows.</summary>
public sealed class RoomEvents : IEventProvider
{
    /// <summary>
    /// Switches a window to a page; also raised when a tab is pressed. Arguments: the category shared by the window's pages, and the page's
    /// name. <see cref="PanelSwitching"/> has shortcuts that take the tab's term.
    /// </summary>
    [AudioBinding] public EVEvent<string, string>? WindowPanelSwitched;

    // Buttons of the room.
    [AudioBinding] public EVEvent? HomeStarButtonPressed;
    public EVEvent? ChangePowerDisplay;
    public EVEvent? AddModifierCell;
    public EVEvent? AddPotionCell;

    /// <summary>True hides the interface over the room; false shows it again.</summary>
    public EVEvent<bool>? ClearView;

    // The panels that slide in from the side.
    public EVEvent? ToggleModifierPanel;
    [AudioBinding] public EVEvent? ModifierPanelExpanded;
    [AudioBinding] public EVEvent? ModifierPanelShrinked;
    public EVEvent? TogglePotionPanel;
    [AudioBinding] public EVEvent? PotionPanelExpanded;
    [AudioBinding] public EVEvent? PotionPanelShrinked;

    // Items. A long argument is the item's id.
    public EVEvent<long>? UpdateItemView;
    public EVEvent<long>? ItemRemovedFromRoom;
    public EVEvent<long>? ItemAddedToRoom;

    // Potions.
    public EVEvent<Potion>? PotionAddedToInventory;
    public EVEvent<long>? PotionRemovedFromInventory;
    public EVEvent<Potion>? PotionPressed;
    public EVEvent<long>? SellPotionButtonPressed;

    // Drag and drop. The last argument is the pointer's screen position.
    public EVEvent<Item, DragPhase, Vector3>? ItemDragged;
    public EVEvent<ItemModifier, DragPhase, Vector3>? ModifierDragged;
    public EVEvent<Potion, DragPhase, Vector3>? PotionDragged;

    /// <summary>Carries the room item on which a dragged object was dropped.</summary>
    public EVEvent<Item>? DropOnItem;
    public EVEvent? DropOnStoreroom;

    // Show or hide buttons during the tutorial.
    public EVEvent<bool>? SetLoungeNavigationInterfaceActive;
    public EVEvent<bool>? SetShopWindowButtonInterfaceActive;
    public EVEvent<bool>? SetStoreroomButtonInterfaceActive;
    public EVEvent<bool>? SetWorldMapButtonInterfaceActive;
    public EVEvent<bool>? SetClearViewInterfaceActive;

    // Unused.
    public EVEvent<long, ItemPowerStats>? UpdateItemPower;
    public EVEvent<Item, string>? WithdrawItem;
    public EVEvent<MultiCurrency, string>? WithdrawPremium;
}
