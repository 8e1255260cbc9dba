namespace Game;

/// <summary>Events of the separate window for special items (the shaft event's pickaxes).</summary>
public sealed class SpecialItemManipulationEvents : IEventProvider
{
    [AudioBinding] public EVEvent<Item>? OpenItemManipulationWindow;
    [AudioBinding] public EVEvent? CloseItemWindow;

    // Unused.
    public EVEvent<Item>? ItemSelected;
    public EVEvent<ItemExtension>? ItemExtensionSelected;
    public EVEvent<ItemModifier>? ItemModifierSelected;
    public EVEvent<ItemExtensionWrapper>? ExistingItemExtensionButtonClicked;
    public EVEvent<ItemExtensionWrapper>? AddItemExtensionButtonClicked;
    public EVEvent<ItemExtensionWrapper>? ItemExtensionCellSelected;
    public EVEvent<Item?, byte>? OpenExtensionShop;
    public EVEvent<Item?, ItemExtension?>? ShowExtensionDetails;
    public EVEvent<StoreItemExtension?>? StoreItemExtensionSelected;
    public EVEvent<StoreItemExtension>? BuyStoreItemExtension;
}
