namespace Game;

public sealed class ShopWindowEvents : IEventProvider
{
    public EVEvent? OpenShopWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseShopWindow;
    public EVEvent? ShopWindowClosed;

    // The item class filter. With no class checked, all classes are shown.
    public EVEvent<byte>? ItemClassSelected;
    public EVEvent<byte>? ItemClassChecked;
    public EVEvent<byte>? ItemClassUnchecked;
    public EVEvent? FilterButtonPressed;

    /// <summary>Opens the filter. The arguments are all offers and the classes already checked.</summary>
    public EVEvent<List<StoreItem>, List<byte>>? OpenItemClassFilterPanel;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseItemClassFilterPanel;

    // The selected offer of each tab; null when there is none.
    public EVEvent<StoreItem?>? StoreItemSelected;
    public EVEvent<StoreItemModifier?>? StoreItemModifierSelected;

    /// <summary>The item buy button was pressed; the selected entry then raises <see cref="BuyStoreItem"/>.</summary>
    public EVEvent? StoreItemPurchaseButtonClicked;
    public EVEvent<StoreItem>? BuyStoreItem;

    /// <summary>The modifier buy button was pressed; the selected entry then raises <see cref="BuyStoreItemModifier"/>.</summary>
    public EVEvent? StoreItemModifierButtonClicked;
    public EVEvent<StoreItemModifier>? BuyStoreItemModifier;

    /// <summary>Shows or hides the shop's tabs, filter button and close button, so that the tutorial can leave only buying.</summary>
    public EVEvent<bool>? SetShopInterfaceActive;
}
