/*
 * Runs the shop's seasonal tab, from loading the items to buying one. Selecting an entry raises
 * SeasonedItemSelected, which updates the large view. The purchase button does not know the item:
 * its click reaches the entries, the selected one raises BuySeasonedItem with its offer, and the
 * list then asks the player to confirm.
 */
namespace Game;

using Utility.Linq;

/// <summary>Lists the season's items, and handles their purchase.</summary>
public sealed class SeasonedItemPanelScrollView : GeneralEntityScrollView<byte, StoreItem, SeasonedItemButton>
{
    protected override void Created()
    {
        base.Created();
        Events<ShopWindowEvents>().ShopWindowClosed += Unload;
        Events<SeasonedManagerEvents>().BuySeasonedItem += OnBuySeasonedItem;
        // Null tells the large view that no item is selected any more.
        WhenDeselected(() => Events<SeasonedManagerEvents>().SeasonedItemSelected?.Invoke(null));
    }

    public override async Task<IEnumerable<StoreItem>?> GetEntityListAsync(byte accountLevel)
    {
        // Outside a season the list is empty and the server is not asked.
        if (Service<SeasonedManager>().CurrentSeasonedEventPhase == SeasonedEventPhase.None) return [];
        var items = await BusyServerCall.GetAsync(LocalHub.GetSeasonedPurchasableItems());
        Debug.Log(this, $"Got {items?.Length ?? 0} item (s) from server");
        // Common items are left out. A null answer stays null and does not become an empty list.
        return items?.Where(item => item.Type != ItemType.Common).OrderBy(item => item.Class);
    }

    /// <summary>
    /// Wraps the callback so that ForcePresentation is raised once the list is set up, and before
    /// the caller's own postSetup runs.
    /// </summary>
    public override void SetupInner(IEnumerable<StoreItem>? items, int selectIndex = -1, Action? postSetup = null) =>
        base.SetupInner(items, selectIndex, () =>
        {
            Events<SeasonedManagerEvents>().ForcePresentation?.Invoke(Service<SeasonedManager>().CurrentSeasonedEventCode);
            postSetup?.Invoke();
        });

    /// <summary>
    /// The question shows the price held in the offer, but only the item's id goes to the server.
    /// </summary>
    static void OnBuySeasonedItem(StoreItem item) => ShopPurchase.Ask<SeasonedItemPurchaseButtonActivator>(
        Terms.UI.ShopItem_BuyStoreItemMessage.With(item.Price.ControlFormat()), hub => hub.PurchaseItem(item.Id),
        EntityPaths.SpritePath(item), RewardPlace.Storeroom);
}

/// <summary>An offer in the shop's seasonal tab.</summary>
public sealed class SeasonedItemButton : GenericShopItemButton<SeasonedItemButton>
{
    public override void Setup(StoreItem offer)
    {
        base.Setup(offer);
        card.Look = Skin.Card(Rarity.Rare); // matches the snow; all seasonal items have the same rarity anyway
    }

    protected override void SubscribeTrackableItemSelected()
    {
        base.SubscribeTrackableItemSelected();
        Events<SeasonedManagerEvents>().SeasonedItemPurchaseButtonClicked += OnSeasonedItemPurchaseButtonClicked;
    }

    /// <summary>
    /// Must mirror the subscription above; an entry left subscribed would still answer the purchase
    /// button.
    /// </summary>
    protected override void UnsubscribeTrackableItemSelected()
    {
        base.UnsubscribeTrackableItemSelected();
        Events<SeasonedManagerEvents>().SeasonedItemPurchaseButtonClicked -= OnSeasonedItemPurchaseButtonClicked;
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        // Checked after the base call, so a tap that leaves the entry unselected does not update
        // the large view.
        if (SelectedStatus) Events<SeasonedManagerEvents>().SeasonedItemSelected?.Invoke(trackableItem);
    }

    void OnSeasonedItemPurchaseButtonClicked()
    {
        // Every subscribed entry hears the click, and this check lets only the selected one
        // answer.
        if (SelectedStatus) Events<SeasonedManagerEvents>().BuySeasonedItem?.Invoke(trackableItem);
    }
}

/// <summary>The large view in the shop's seasonal tab.</summary>
public sealed class SeasonedItemLargeView : GenericShopItemLargeView
{
    protected override void Created()
    {
        base.Created();
        Events<SeasonedManagerEvents>().SeasonedItemSelected += UpdateView;
    }

    /// <summary>
    /// Uses the same lock type that OnBuySeasonedItem passes to ShopPurchase, so both control the
    /// same button.
    /// </summary>
    protected override void EnablePurchaseButton(bool on) => Locked<SeasonedItemPurchaseButtonActivator>.Set(on);
}

public sealed class SeasonedItemPurchaseButton() : EventButton<SeasonedManagerEvents>(season => season.SeasonedItemPurchaseButtonClicked?.Invoke());

public sealed class SeasonedItemPurchaseButtonActivator : ButtonActivationController;
