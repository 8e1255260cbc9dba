/*
 * Presents the selected extension offer through three independent components: the picture, the
 * name with its power range, and the buy button. Each listens to StoreItemExtensionSelected, where
 * null means that nothing is selected. A click on the button only raises BuyStoreItemExtension;
 * ShopExtensionsScrollView then asks for confirmation and makes the purchase.
 */
namespace Game;

/// <summary>The large picture of the selected extension offer.</summary>
public sealed class EnlargedShopExtensionView : GameComponent
{
    /// <summary>
    /// Looked up on first use and then kept. The presentation must sit on the same object as this
    /// component.
    /// </summary>
    EntityPresentationStoreItemExtensionUI uiStoreItemExtensionPresentation => field ??= Owner.Get<EntityPresentationStoreItemExtensionUI>();

    protected override void Created() =>
        Events<ItemManipulationEvents>().StoreItemExtensionSelected += offer => uiStoreItemExtensionPresentation.Create(offer);
}

/// <summary>The name and the power range of the selected extension offer. Hidden while none is selected.</summary>
public sealed class ShopExtensionPanelBackground : GameComponent
{
    public required Text extensionNameText { get; init; }
    public required Text lowPowerRangeText { get; init; }
    public required Text hiPowerRangeText { get; init; }

    protected override void Created()
    {
        Events<ItemManipulationEvents>().StoreItemExtensionSelected += OnStoreItemExtensionSelected;
        // Starts in the unselected state, so the panel is hidden before the first event arrives.
        OnStoreItemExtensionSelected(null);
    }

    void OnStoreItemExtensionSelected(StoreItemExtension? offer)
    {
        Owner.Hidden = offer is null;
        extensionNameText.Content = offer?.Name ?? "";
        // Writes the bare number, since the view supplies the plus sign. The sample range from 6
        // to 9 gives "6" here and "9" below; an offer without a range gives 0 for both.
        lowPowerRangeText.Content = $"{offer?.PowerDelta.Range?.Down.Value ?? 0}";
        hiPowerRangeText.Content = $"{offer?.PowerDelta.Range?.Up.Value ?? 0}";
        if (offer is not null) Debug.Log(this, $"Class name id: {offer.Name.Name}, value: {offer.Name}");
    }
}

/// <summary>Buys the selected extension offer. Hidden while none is selected.</summary>
public sealed class BuyExtensionButton : GameComponent
{
    PriceAndBuyButton button => field ??= Owner.Get<PriceAndBuyButton>();

    public static void OnClick(StoreItemExtension offer) => Events<ItemManipulationEvents>().BuyStoreItemExtension?.Invoke(offer);

    protected override void Created()
    {
        Events<ItemManipulationEvents>().StoreItemExtensionSelected += OnStoreItemExtensionSelected;
        Owner.Active = false;
    }

    void OnStoreItemExtensionSelected(StoreItemExtension? offer)
    {
        Owner.Active = offer is not null;
        if (offer is null) return;
        // A purchase disables the button through this same activator, so each newly selected offer
        // has to enable it.
        Locked<BuyExtensionButtonActivator>.Set(isActive: true);
        button.Setup(offer.Price);
        // The listener captures this offer, so it must be set again at each selection, or a click
        // would still buy the previous one.
        button.SetListener(() => OnClick(offer));
    }
}

/// <summary>
/// Its type name is the key by which BuyAsync disables the button.
/// </summary>
public sealed class BuyExtensionButtonActivator : ButtonActivationController;
