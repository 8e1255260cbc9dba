namespace Game;

/// <summary>An item's slot for one extension class, with the installed extension or null.</summary>
public sealed record ItemExtensionWrapper(byte extensionClass, ItemExtension? extension);

/// <summary>An item's extension slots: one for each extension class that the server offers for the item.</summary>
public sealed class ItemExtensionsScrollView : GeneralEntityScrollView<Item, ItemExtensionWrapper, ItemExtensionCell>, IItemPanel
{
    Item? currentItem;
    int latestRequest;

    static ItemManipulationEvents Items => Events<ItemManipulationEvents>();

    protected override void Created()
    {
        base.Created();
        Items.AddItemExtensionButtonClicked += slot => Items.OpenExtensionShop?.Invoke(currentItem, slot.extensionClass);
        Items.ExistingItemExtensionButtonClicked += slot => Items.ShowExtensionDetails?.Invoke(currentItem, slot.extension);
    }

    void IItemPanel.Setup(Item? item) => LoadAsync(item, ++latestRequest).Forget("Loading extension slots");

    /// <summary>Shows an item's slots. The selected slot chooses the panel below the list; without slots both panels are hidden.</summary>
    public void Setup(Item? item, IEnumerable<ItemExtensionWrapper>? extensions, Action? postSetup = null)
    {
        latestRequest++;
        currentItem = item;
        SetupInner(extensions, postSetup: HidePanelsIfEmpty + postSetup);
    }

    public override async Task<IEnumerable<ItemExtensionWrapper>?> GetEntityListAsync(Item? item)
    {
        if (item is null) return null;
        var offers = await BusyServerCall.GetAsync(LocalHub.GetPurchaseableExtensions(item.Id));
        return offers?.Select(offer => offer.Class).Distinct().Order()
            .Select(slot => new ItemExtensionWrapper(slot, item.Extensions.Find(extension => extension.Class == slot)));
    }

    async Task LoadAsync(Item? item, int request)
    {
        var slots = await GetEntityListAsync(item);
        if (request != latestRequest || slots is null && item?.Id == currentItem?.Id) return; // without an answer the same item keeps its slots
        Setup(item, slots);
    }

    void HidePanelsIfEmpty()
    {
        if (EntityList.Count > 0) return;
        Items.OpenExtensionShop?.Invoke(currentItem, 0);
        Items.ShowExtensionDetails?.Invoke(currentItem, null);
    }
}

public sealed class ItemExtensionCell : GeneralEntityButton<ItemExtensionWrapper, ItemExtensionCell>
{
    public required EntityPresentationItemExtensionUI uiItemExtensionPresentation { get; init; }
    public required Frame sheet { get; init; }
    public required SceneObject addExtensionMark { get; init; }

    public override void Setup(ItemExtensionWrapper slot)
    {
        base.Setup(slot);
        uiItemExtensionPresentation.Create(slot.extension);
        sheet.Look = slot.extension is null ? Art.Ui.Kit.Row : Skin.Card(Rarity.Common);
        addExtensionMark.Active = slot.extension is null;
    }

    /// <summary>Opens the shop or the details for this slot. Also runs after each refill, so that the panel below matches the selection.</summary>
    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        if (trackableItem.extension is null) AddItemExtensionButtonClicked();
        else ExistingItemExtensionButtonClicked();
    }

    void AddItemExtensionButtonClicked() => Events<ItemManipulationEvents>().AddItemExtensionButtonClicked?.Invoke(trackableItem);

    void ExistingItemExtensionButtonClicked() => Events<ItemManipulationEvents>().ExistingItemExtensionButtonClicked?.Invoke(trackableItem);
}
