namespace Game;

/// <summary>Events of the window that upgrades an item of the room.</summary>
public sealed class ItemManipulationEvents : IEventProvider
{
    [AudioBinding] public EVEvent<Item>? OpenItemManipulationWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    [AudioBinding] public EVEvent? CloseItemWindow;

    // The item's extension slots.
    public EVEvent<ItemExtensionWrapper>? ExistingItemExtensionButtonClicked;
    public EVEvent<ItemExtensionWrapper>? AddItemExtensionButtonClicked;

    /// <summary>Carries the item and the extension class to offer; class 0 hides the shop.</summary>
    public EVEvent<Item?, byte>? OpenExtensionShop;
    public EVEvent<Item?, ItemExtension?>? ShowExtensionDetails;

    /// <summary>Null when no offer is selected.</summary>
    public EVEvent<StoreItemExtension?>? StoreItemExtensionSelected;
    public EVEvent<StoreItemExtension>? BuyStoreItemExtension;

    // Unused.
    public EVEvent<Item>? ItemSelected;
    public EVEvent<ItemExtension>? ItemExtensionSelected;
    public EVEvent<ItemModifier>? ItemModifierSelected;
    public EVEvent<ItemExtensionWrapper>? ItemExtensionCellSelected;
}
