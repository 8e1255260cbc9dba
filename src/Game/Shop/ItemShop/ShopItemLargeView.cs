namespace Game;

/// <summary>The large view in the shop's item tab.</summary>
public sealed class ShopItemLargeView : GenericShopItemLargeView
{
    protected override void Created()
    {
        base.Created();
        Events<ShopWindowEvents>().StoreItemSelected += UpdateView;
    }

    protected override void EnablePurchaseButton(bool on) => Locked<ShopItemBuyButtonActivator>.Set(on);
}
