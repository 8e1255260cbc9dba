namespace Game;

public sealed class ShopWindowEvents : IEventProvider
{
    [AudioBinding] public EVEvent? OpenShopWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    [AudioBinding] public EVEvent? CloseShopWindow;
    public EVEvent? ShopWindowClosed;

    // The item class filter. With no class checked, all classes are shown.
    [AudioBinding] public EVEvent<byte>? ItemClassSelected;
    public EVEvent<byte>? ItemClassChecked;
    public EVEvent<byte>? ItemClassUnchecked;
    [AudioBinding] public EVEvent? FilterButtonPressed;

    /// <summary>Opens the filter. The arguments are all offers and the classes already checked.</summary>
    public EVEvent<List<StoreItem>, List<byte>>? OpenItemClassFilterPanel;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseItemClassFilterPanel;

    // The selected offer of each tab; null when there is none.
    public EVEvent<StoreItem?>? StoreItemSelected;
    public EVEvent<StoreItemModifier?>? StoreItemModifierSelected;

    /// <summary>The item buy button was pressed; the selected entry then raises <see cref="BuyStoreItem"/>.</summary>
    [AudioBinding] public EVEvent? StoreItemPurchaseButtonClicked;
    public EVEvent<StoreItem>? BuyStoreItem;

    /// <summary>The modifier buy button was pressed; the selected entry then raises <see cref="BuyStoreItemModifier"/>.</summary>
    [AudioBinding] public EVEvent? StoreItemModifierButtonClicked;
    public EVEvent<StoreItemModifier>? BuyStoreItemModifier;

    /// <summary>Shows or hides the shop's tabs, filter button and close button, so that the tutorial can leave only buying.</summary>
    public EVEvent<bool>? SetShopInterfaceActive;
}
