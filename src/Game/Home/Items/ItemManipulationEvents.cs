namespace Game;

/// <summary>The window about a thing of the room.</summary>
public sealed class ItemManipulationEvents : IEventProvider
{
    public EVEvent<Item>? OpenItemManipulationWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseItemWindow;

    // What has been chosen in it.
    public EVEvent<Item>? ItemSelected;
    public EVEvent<ItemExtension>? ItemExtensionSelected;
    public EVEvent<ItemModifier>? ItemModifierSelected;

    // The hooks of the thing. Below them stands what hangs on the chosen one, or what could hang there.
    public EVEvent<ItemExtensionWrapper>? ExistingItemExtensionButtonClicked;
    public EVEvent<ItemExtensionWrapper>? AddItemExtensionButtonClicked;
    public EVEvent<ItemExtensionWrapper>? ItemExtensionCellSelected;

    /// <summary>With the class of trimmings, or 0 for none.</summary>
    public EVEvent<Item?, byte>? OpenExtensionShop;
    public EVEvent<Item?, ItemExtension?>? ShowExtensionDetails;
    public EVEvent<StoreItemExtension>? StoreItemExtensionSelected;
    public EVEvent<StoreItemExtension>? BuyStoreItemExtension;
}
