namespace Game;

/// <summary>Opens the shop, unless the button has been disabled by <see cref="GlobalUIEvents.SetShopWindowButtonInteractivity"/>.</summary>
public sealed class ShopWindowButton : UIButtonActor
{
    bool interactivityEnabled = true;

    protected override void Created()
    {
        base.Created();
        Events<GlobalUIEvents>().SetShopWindowButtonInteractivity += on => interactivityEnabled = on;
    }

    protected override void OnClick()
    {
        if (interactivityEnabled) Events<SeasonedManagerEvents>().OpenSeasonedShopWindow?.Invoke();
    }
}

public sealed class ShopWindowButtonInterfaceActivator() : EventHider<RoomEvents>((room, show) => room.SetShopWindowButtonInterfaceActive += show);

public sealed class ShopInterfaceActivator() : EventHider<ShopWindowEvents>((shop, show) => shop.SetShopInterfaceActive += show);

public sealed class ShopWindowCloseButton() : EventButton<ShopWindowEvents>(shop => shop.CloseShopWindow?.Invoke());

public sealed class SearchFilterButton() : EventButton<ShopWindowEvents>(shop => shop.FilterButtonPressed?.Invoke());

public sealed class ItemClassFilterPanelCloseButton() : EventButton<ShopWindowEvents>(shop => shop.CloseItemClassFilterPanel?.Invoke());

/// <summary>Buys the selected offer.</summary>
public sealed class ShopItemPurchaseButton() : EventButton<ShopWindowEvents>(shop => shop.StoreItemPurchaseButtonClicked?.Invoke());

public sealed class ShopItemBuyButtonActivator : ButtonActivationController;

public sealed class ShopWindowContextCheck() : WindowContextCheck<ShopWindowEvents>(
    (shop, open) => shop.OpenShopWindow += open, (shop, close) => shop.CloseShopWindow += close);
