using System.Numerics;

namespace Game;

/// <summary>What the pieces of the home room ask of each other, and what the tabs of all windows say.</summary>
public sealed class RoomEvents : IEventProvider
{
    /// <summary>
    /// Opens a page of a window, or tells that its tab has been pressed: the category that all its pages share, and its name.
    /// Whoever knows the tab says it shorter, see <see cref="PanelSwitching"/>.
    /// </summary>
    public EVEvent<string, string>? WindowPanelSwitched;

    // Buttons of the room.
    public EVEvent? HomeStarButtonPressed;
    public EVEvent? ChangePowerDisplay;
    public EVEvent? AddModifierCell;
    public EVEvent? AddPotionCell;

    /// <summary>Sends everything that lies over the room away, or calls it back.</summary>
    public EVEvent<bool>? ClearView;

    // The panels that slide in from the side.
    public EVEvent? ToggleModifierPanel;
    public EVEvent? ModifierPanelExpanded;
    public EVEvent? ModifierPanelShrinked;
    public EVEvent? TogglePotionPanel;
    public EVEvent? PotionPanelExpanded;
    public EVEvent? PotionPanelShrinked;

    // Things, by their ids.
    public EVEvent<long>? UpdateItemView;
    public EVEvent<long, ItemPowerStats>? UpdateItemPower;
    public EVEvent<long>? ItemRemovedFromRoom;
    public EVEvent<long>? ItemAddedToRoom;
    public EVEvent<Item, string>? WithdrawItem;
    public EVEvent<MultiCurrency, string>? WithdrawPremium;

    // Potions.
    public EVEvent<Potion>? PotionAddedToInventory;
    public EVEvent<long>? PotionRemovedFromInventory;
    public EVEvent<Potion>? PotionPressed;
    public EVEvent<long>? SellPotionButtonPressed;

    // Drag and drop. The last argument is where the pointer is on the screen.
    public EVEvent<Item, DragPhase, Vector3>? ItemDragged;
    public EVEvent<ItemModifier, DragPhase, Vector3>? ModifierDragged;
    public EVEvent<Potion, DragPhase, Vector3>? PotionDragged;

    /// <summary>Something was dropped on a thing of the room.</summary>
    public EVEvent<Item>? DropOnItem;
    public EVEvent? DropOnStoreroom;

    // Buttons that the first steps hold back.
    public EVEvent<bool>? SetLoungeNavigationInterfaceActive;
    public EVEvent<bool>? SetShopWindowButtonInterfaceActive;
    public EVEvent<bool>? SetStoreroomButtonInterfaceActive;
    public EVEvent<bool>? SetWorldMapButtonInterfaceActive;
    public EVEvent<bool>? SetClearViewInterfaceActive;
}
