namespace Game;

/// <summary>An offer in the shop's item tab.</summary>
public sealed class ShopItemButton : GenericShopItemButton<ShopItemButton>
{
    protected override void SubscribeTrackableItemSelected()
    {
        base.SubscribeTrackableItemSelected();
        Events<ShopWindowEvents>().StoreItemPurchaseButtonClicked += OnPurchaseButtonClicked;
    }

    protected override void UnsubscribeTrackableItemSelected()
    {
        base.UnsubscribeTrackableItemSelected();
        Events<ShopWindowEvents>().StoreItemPurchaseButtonClicked -= OnPurchaseButtonClicked;
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        if (SelectedStatus) Events<ShopWindowEvents>().StoreItemSelected?.Invoke(trackableItem);
    }

    void OnPurchaseButtonClicked()
    {
        if (SelectedStatus) Events<ShopWindowEvents>().BuyStoreItem?.Invoke(trackableItem);
    }
}
