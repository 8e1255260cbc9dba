namespace Game;

using Utility.Linq;

/// <summary>Lists the server's offers of common items, sorted and filtered by class, and handles their purchase.</summary>
public sealed class ShopItemPanelScrollView : GeneralEntityScrollView<byte, StoreItem, ShopItemButton>
{
    readonly SortedSet<byte> filterItemClasses = [];

    /// <summary>All offers from the server, unfiltered.</summary>
    StoreItem[] shopItems = [];

    /// <summary>The badge shown while a filter is active.</summary>
    public required SceneObject filterMark { get; init; }

    protected override void Created()
    {
        base.Created();
        filterMark.Active = false;
        var shop = Events<ShopWindowEvents>();
        shop.ItemClassChecked += itemClass => Resetup(filterItemClasses.Add(itemClass));
        shop.ItemClassUnchecked += itemClass => Resetup(filterItemClasses.Remove(itemClass));
        shop.FilterButtonPressed += () => shop.OpenItemClassFilterPanel?.Invoke([.. shopItems], [.. filterItemClasses]);
        shop.BuyStoreItem += OnBuyStoreItem;
    }

    public override async Task<IEnumerable<StoreItem>?> GetEntityListAsync(byte level)
    {
        shopItems = await BusyServerCall.GetAsync(Service<ILocalHub>().GetPurchaseableItems()) ?? [];
        Debug.Log(this, $"Got {shopItems.Length} items from server");
        return shopItems;
    }

    protected override List<StoreItem> BuildEntityList(IEnumerable<StoreItem>? offers) =>
        [.. offers.Where(IsShown).OrderBy(offer => offer.Class)];

    bool IsShown(StoreItem offer) => offer.Type == ItemType.Common && (filterItemClasses.Count == 0 || filterItemClasses.Contains(offer.Class));

    void Resetup(bool filterChanged)
    {
        if (!filterChanged) return;
        filterMark.Active = filterItemClasses.Count > 0;
        SetupInner(shopItems);
    }

    static void OnBuyStoreItem(StoreItem offer) => Events<GlobalUIEvents>().Ask(
        Terms.UI.ShopItem_BuyStoreItemMessage.With(offer.Price.ControlFormat()), () => BuyAsync(offer).Forget("Buying"));

    static async Task BuyAsync(StoreItem offer)
    {
        using (new Locked<ShopItemBuyButtonActivator>()) await BusyServerCall.GetAsync(Service<ILocalHub>().PurchaseItem(offer.Id));
    }
}
