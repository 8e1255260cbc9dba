namespace Game;

/// <summary>A hook for one class of trimmings, and what hangs on it.</summary>
public sealed record ItemExtensionWrapper(byte extensionClass, ItemExtension? extension);

/// <summary>The hooks of a thing: one for each class of trimmings that the server offers for it.</summary>
public sealed class ItemExtensionsScrollView : GeneralEntityScrollView<Item, ItemExtensionWrapper, ItemExtensionCell>, IItemPanel
{
    Item? currentItem;

    static ItemManipulationEvents Items => Events<ItemManipulationEvents>();

    protected override void Created()
    {
        base.Created();
        Items.AddItemExtensionButtonClicked += hook => Items.OpenExtensionShop?.Invoke(currentItem, hook.extensionClass);
        Items.ExistingItemExtensionButtonClicked += hook => Items.ShowExtensionDetails?.Invoke(currentItem, hook.extension);
    }

    void IItemPanel.Setup(Item? item)
    {
        currentItem = item;
        SetupAsync(item, postSetup: CloseWithoutHooks).Forget("Asking what can hang on a thing");
    }

    public override async Task<IEnumerable<ItemExtensionWrapper>?> GetEntityListAsync(Item? item)
    {
        if (item is null) return null;
        var offers = await BusyServerCall.GetAsync(Service<ILocalHub>().GetPurchaseableExtensions(item.Id));
        return offers?.Select(offer => offer.Class).Distinct().Order()
            .Select(hook => new ItemExtensionWrapper(hook, item.Extensions.Find(extension => extension.Class == hook)));
    }

    /// <summary>Any selected hook has already said what is to be seen below it.</summary>
    void CloseWithoutHooks()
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

    public override void Setup(ItemExtensionWrapper hook)
    {
        base.Setup(hook);
        uiItemExtensionPresentation.Create(hook.extension);
        sheet.Look = hook.extension is null ? Art.Ui.Kit.Row : Skin.Card(Rarity.Common);
        addExtensionMark.Active = hook.extension is null;
    }

    /// <summary>Also after the list has been filled anew: what is below it belongs to the selected hook.</summary>
    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        var items = Events<ItemManipulationEvents>();
        (trackableItem.extension is null ? items.AddItemExtensionButtonClicked : items.ExistingItemExtensionButtonClicked)?.Invoke(trackableItem);
    }
}
