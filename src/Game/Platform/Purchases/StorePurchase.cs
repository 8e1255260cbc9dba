using System.Runtime.CompilerServices;

namespace Game;

/// <summary>Buys a product for real money.</summary>
static class StorePurchase
{
    /// <summary>Asks the player, and then the store. While an earlier purchase of the product is unsettled, only says so.</summary>
    /// <param name="shop">The caller, whose name stands in the log.</param>
    /// <param name="gain">What the product brings.</param>
    public static void Ask(GameComponent shop, PremiumShopItem item, MultiCurrency gain, [CallerMemberName] string method = "")
    {
        var (ui, productId) = (EVGlobal.Events<GlobalUIEvents>(), item.StoreProduct.ProductId);
        if (EVGlobal.Instance.Get<IAPManager>().IsPurchaseInProgress(productId))
        {
            ui.ShowMessage(Terms.Screens.PremiumShopWindow_PendingText);
            return;
        }
        var question = Terms.UI.PremiumShop_BuyPremiumShopItemMessage.With(gain.ControlFormat(), item.LocalizedPriceString);
        Debug.Log(shop, $"Attempting to buy premium shop item {productId} (\"{question}\")", method);
        ui.Ask(question, () => EVGlobal.Events<IAPEvents>().BuyProduct?.Invoke(productId));
    }
}
