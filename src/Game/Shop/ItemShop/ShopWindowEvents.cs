namespace Game;

public sealed class ShopWindowEvents : IEventProvider
{
    public EVEvent? OpenShopWindow;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseShopWindow;
    public EVEvent? ShopWindowClosed;

    // Sorts of things that are to be shown; without any it is all of them.
    public EVEvent<byte>? ItemClassSelected;
    public EVEvent<byte>? ItemClassChecked;
    public EVEvent<byte>? ItemClassUnchecked;
    public EVEvent? FilterButtonPressed;

    /// <summary>With everything that is for sale, and the sorts that are chosen already.</summary>
    public EVEvent<List<StoreItem>, List<byte>>? OpenItemClassFilterPanel;

    [CloseWindowOnDeactivateContext(nameof(HomeRoomGameContext))]
    public EVEvent? CloseItemClassFilterPanel;

    public EVEvent<StoreItem>? StoreItemSelected;
    public EVEvent<StoreItemModifier>? StoreItemModifierSelected;

    /// <summary>The selected offer answers with <see cref="BuyStoreItem"/>.</summary>
    public EVEvent? StoreItemPurchaseButtonClicked;
    public EVEvent<StoreItem>? BuyStoreItem;

    /// <summary>The same for polishes.</summary>
    public EVEvent? StoreItemModifierButtonClicked;
    public EVEvent<StoreItemModifier>? BuyStoreItemModifier;

    /// <summary>The first steps hold it back.</summary>
    public EVEvent<bool>? SetShopInterfaceActive;
}
