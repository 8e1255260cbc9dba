namespace Game;

using Utility.Linq;

/// <summary>Lists the server's offers of common items, sorted and filtered by class, and handles their purchase.</summary>
public sealed class ShopItemPanelScrollView : GeneralEntityScrollView<byte, StoreItem, ShopItemButton>
{
    readonly SortedSet<byte> filterItemClasses = [];

    /// <summary>All offers from the server, unfiltered; null until they have been loaded.</summary>
    StoreItem[]? shopItems;

    /// <summary>The badge shown while a filter is active.</summary>
    public required SceneObject filterMark { get; init; }

    protected override void Created()
    {
        base.Created();
        filterMark.Active = false;
        var shop = Events<ShopWindowEvents>();
        shop.ItemClassChecked += OnItemClassChecked;
        shop.ItemClassUnchecked += OnItemClassUnchecked;
        shop.FilterButtonPressed += OnFilterButtonPressed;
        shop.BuyStoreItem += OnBuyStoreItem;
        WhenDeselected(() => shop.StoreItemSelected?.Invoke(null));
    }

    public override IEnumerable<StoreItem>? GetEntityList(byte level) => shopItems;

    public override async Task<IEnumerable<StoreItem>?> GetEntityListAsync(byte level)
    {
        var offers = await BusyServerCall.GetAsync(LocalHub.GetPurchaseableItems());
        Debug.Log(this, $"Got {offers?.Length ?? 0} items from server");
        return shopItems = offers ?? shopItems;
    }

    /// <summary>Applies the filter to the offers that have been loaded, if any.</summary>
    public void Resetup(Action? postSetup = null)
    {
        filterMark.Active = filterItemClasses.Count > 0;
        if (shopItems is not null) SetupInner(shopItems, postSetup: postSetup);
    }

    protected override List<StoreItem> BuildEntityList(IEnumerable<StoreItem>? offers) =>
        [.. offers.Where(IsShown).OrderBy(offer => offer.Class)];

    bool IsShown(StoreItem offer) => offer.Type == ItemType.Common && (filterItemClasses.Count == 0 || filterItemClasses.Contains(offer.Class));

    void OnItemClassChecked(byte itemClass)
    {
        if (filterItemClasses.Add(itemClass)) Resetup();
    }

    void OnItemClassUnchecked(byte itemClass)
    {
        if (filterItemClasses.Remove(itemClass)) Resetup();
    }

    void OnFilterButtonPressed() => Events<ShopWindowEvents>().OpenItemClassFilterPanel?.Invoke([.. shopItems ?? []], [.. filterItemClasses]);

    static void OnBuyStoreItem(StoreItem offer) => ShopPurchase.Ask<ShopItemBuyButtonActivator>(
        Terms.UI.ShopItem_BuyStoreItemMessage.With(offer.Price.ControlFormat()), hub => hub.PurchaseItem(offer.Id),
        EntityPaths.SpritePath(offer), RewardPlace.Storeroom);
}
