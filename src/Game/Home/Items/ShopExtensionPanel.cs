/*
 * Handles the area below the extension slots: the shop for an empty slot and the details for a
 * filled one. Selecting a slot raises either OpenExtensionShop or ShowExtensionDetails, and both
 * panels listen to both events, so one closes as the other opens. ShopExtensionsScrollView loads
 * the offers, announces the selected one, and answers a buy request with a question and a server
 * call. ExtensionDescriptionPanel remembers the last empty slot in order to celebrate when an
 * extension appears in it.
 */
namespace Game;

using Utility.Linq;

/// <summary>The offers for an empty extension slot, with the selected offer's details and the buy button.</summary>
public sealed class ShopExtensionPanel : GameComponent
{
    public required ShopExtensionsScrollView shopExtensionsScrollView { get; init; }

    protected override void Created()
    {
        Events<ItemManipulationEvents>().OpenExtensionShop += Open;
        Events<ItemManipulationEvents>().ShowExtensionDetails += (_, _) => Owner.Active = false;
    }

    void Open(Item? item, byte extensionClass)
    {
        // Class 0 only hides the panel. The list then keeps its slot and its offers until the next
        // Setup or until the window closes.
        Owner.Active = extensionClass > 0;
        if (Owner.Active) shopExtensionsScrollView.Setup(item, extensionClass);
    }
}

public sealed class ShopExtensionsScrollView : GeneralEntityScrollView<byte, StoreItemExtension, ShopExtensionButton>
{
    /// <summary>
    /// Kept in a field because GetEntityListAsync receives only the extension class but needs the
    /// item's id for its request.
    /// </summary>
    Item? currentItem;
    byte currentExtensionClass;

    protected override void Created()
    {
        base.Created();
        var items = Events<ItemManipulationEvents>();
        items.BuyStoreItemExtension += OnBuyStoreItemExtension;
        items.CloseItemWindow += Unload;
        // Buttons announce only that they are selected. The null that hides the offer's details
        // and the buy button comes from here.
        WhenDeselected(() => items.StoreItemExtensionSelected?.Invoke(null));
    }

    /// <summary>Loads the offers for a slot. Those of another slot are removed at once, so that they cannot be bought meanwhile.</summary>
    public void Setup(Item? item, byte extensionClass)
    {
        // Compares ids rather than references, so a newer copy of the same item keeps its offers
        // visible while they load again. It must run before the fields are overwritten, since it
        // needs the previous slot.
        if (item?.Id != currentItem?.Id || extensionClass != currentExtensionClass) Unload();
        (currentItem, currentExtensionClass) = (item, extensionClass);
        // The load reads currentItem, so it starts only after the fields are set.
        SetupAsync(extensionClass).Forget("Loading extension offers");
    }

    public override async Task<IEnumerable<StoreItemExtension>?> GetEntityListAsync(byte extensionClass)
    {
        if (currentItem is null) return null;
        var offers = await BusyServerCall.GetAsync(LocalHub.GetPurchaseableExtensions(currentItem.Id));
        // The answer covers the item's other slots too. Of offers with classes 1, 2 and 2, class 2
        // keeps the last two. A missing answer stays null, distinct from an empty list.
        return offers?.Where(offer => offer.Class == extensionClass);
    }

    void OnBuyStoreItemExtension(StoreItemExtension offer)
    {
        // The local copy is what the confirmation captures, so the purchase goes to the item the
        // question was about, even if another one is shown by then.
        if (currentItem is not { } item) return;
        Debug.Log(this, $"Trying to buy extension {offer.Class}/{offer.Kind} for item {item.Id}");
        Events<GlobalUIEvents>().Ask(
            Terms.UI.ShopExtensions_BuyStoreItemExtensionMessage.With(offer.Price.ControlFormat()),
            () => BuyAsync(offer, item.Id).Forget("Buying an item extension"));
    }

    /// <summary>Leaves the buy button disabled, because the slot is now filled; selecting the next offer enables it again.</summary>
    static async Task BuyAsync(StoreItemExtension offer, long itemId)
    {
        // Comes before the await, so the button is already disabled while the request runs.
        Events<GlobalUIEvents>().SetControlInteractivity?.Invoke(nameof(BuyExtensionButtonActivator), false);
        await BusyServerCall.GetAsync(LocalHub.PurchaseExtension(offer.Id, itemId));
    }
}

public sealed class ShopExtensionButton : GeneralEntityButton<StoreItemExtension, ShopExtensionButton>
{
    public required EntityPresentationStoreItemExtensionUI uiStoreItemExtensionPresentation { get; init; }

    public override void Setup(StoreItemExtension offer)
    {
        base.Setup(offer);
        uiStoreItemExtensionPresentation.Create(offer);
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        if (SelectedStatus) Events<ItemManipulationEvents>().StoreItemExtensionSelected?.Invoke(trackableItem);
    }
}

/// <summary>Shows the extension installed in the selected slot.</summary>
public sealed class ExtensionDescriptionPanel : GameComponent
{
    /// <summary>The empty slot that was selected last. What appears in it has just been bought.</summary>
    (long? Item, byte Class) emptySlot;

    public required EntityPresentationItemExtensionUI uiItemExtensionPresentation { get; init; }
    public required Text extensionClassText { get; init; }
    public required Text extensionNameText { get; init; }

    /// <summary>An offer only names a range for it.</summary>
    public required Text extensionPowerText { get; init; }
    public required ParticleSystem sparks { get; init; }

    protected override void Created()
    {
        // Notes the slot before anything can be bought for it; Show compares against this note
        // later.
        Events<ItemManipulationEvents>().OpenExtensionShop += (item, extensionClass) =>
        {
            emptySlot = (item?.Id, extensionClass);
            Owner.Active = false;
        };
        Events<ItemManipulationEvents>().ShowExtensionDetails += Show;
    }

    void Show(Item? item, ItemExtension? extension)
    {
        Owner.Active = extension is not null;
        // A call without an extension hides the panel but leaves emptySlot as it was.
        if (item is null || extension is null) return;
        uiItemExtensionPresentation.Create(extension);
        // The class name depends on the item's class as well: item class 1 with extension class 2
        // reads Entities/ExtensionClassLK_01_02.
        extensionClassText.Content = new Term($"Entities/ExtensionClassLK_{item.Class:00}_{extension.Class:00}");
        extensionNameText.Content = extension.NameOn(item);
        extensionPowerText.Content = Power.Gain(extension.PowerDelta.Value);
        // If slot 2 of item 7 was opened empty, the note is (7, 2), and an extension of class 2 on
        // item 7 counts as new. An item id of null matches nothing.
        var isNew = emptySlot == (item.Id, extension.Class);
        // Cleared whether it matched or not, so the effects below play once per purchase. Looking
        // at another filled slot in between also drops the note.
        emptySlot = default;
        if (!isNew) return;
        sparks.Play();
        uiItemExtensionPresentation.Owner.Wobble();
        Events<RewardEvents>().LookChanged?.Invoke();
    }
}
