namespace Game;

using Utility.Linq;

/// <summary>A modifier offer in the shop's list.</summary>
public sealed class ShopModifierButton : ShopOfferButton<StoreItemModifier, ShopModifierButton>
{
    public required EntityPresentationStoreItemModifierUI uiStoreItemModifierPresentation { get; init; }
    public required Text powerValue { get; init; }

    protected override void SubscribeTrackableItemSelected()
    {
        base.SubscribeTrackableItemSelected();
        Events<ShopWindowEvents>().StoreItemModifierButtonClicked += OnPurchaseButtonClicked;
    }

    protected override void UnsubscribeTrackableItemSelected()
    {
        base.UnsubscribeTrackableItemSelected();
        Events<ShopWindowEvents>().StoreItemModifierButtonClicked -= OnPurchaseButtonClicked;
    }

    public override void Setup(StoreItemModifier offer)
    {
        base.Setup(offer);
        uiStoreItemModifierPresentation.Create(offer);
        powerValue.Content = $"{{power}} {offer.PowerUpPercentString}";
    }

    protected override void InvokeTrackableItemSelected()
    {
        base.InvokeTrackableItemSelected();
        if (SelectedStatus) Events<ShopWindowEvents>().StoreItemModifierSelected?.Invoke(trackableItem);
    }

    void OnPurchaseButtonClicked()
    {
        if (SelectedStatus) Events<ShopWindowEvents>().BuyStoreItemModifier?.Invoke(trackableItem);
    }
}

/// <summary>Lists the server's modifier offers by kind, regardless of the player's level, and handles their purchase.</summary>
public sealed class ShopModifierPanelScrollView : GeneralEntityScrollView<byte, StoreItemModifier, ShopModifierButton>
{
    protected override void Created()
    {
        base.Created();
        var shop = Events<ShopWindowEvents>();
        shop.BuyStoreItemModifier += OnBuyStoreItemModifier;
        shop.ShopWindowClosed += Unload;
        WhenDeselected(() => shop.StoreItemModifierSelected?.Invoke(null));
    }

    public override async Task<IEnumerable<StoreItemModifier>?> GetEntityListAsync(byte level) =>
        (await BusyServerCall.GetAsync(LocalHub.GetPurchaseableModifiers()))?.OrderBy(offer => offer.Kind);

    static void OnBuyStoreItemModifier(StoreItemModifier offer)
    {
        Debug.Log(typeof(ShopModifierPanelScrollView), $"Trying to buy modifier {offer.Kind}");
        ShopPurchase.Ask<ShopModifierBuyButtonActivator>(
            Terms.UI.ShopModifier_BuyStoreItemModifierMessage.With(offer.Price.ControlFormat()), hub => hub.PurchaseModifier(offer.Id),
            EntityPaths.SpritePath(offer), RewardPlace.Modifiers);
    }
}

/// <summary>The large view of the selected modifier offer, with the buy button.</summary>
public sealed class ShopModifierLargeView : ShopOfferLargeView<StoreItemModifier>
{
    public required EntityPresentationStoreItemModifierUI uiStoreItemModifierPresentation { get; init; }
    public required Text durationText { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<ShopWindowEvents>().StoreItemModifierSelected += UpdateView;
    }

    protected override void Show(StoreItemModifier offer)
    {
        uiStoreItemModifierPresentation.Create(offer);
        durationText.Content = Terms.Screens.ShopWindow_ModifierDurationText.With(offer.Duration.Value);
        kindName.Content = new Term($"Entities/ModifierKindLK_{offer.Kind:00}");
        powerValue.Content = $"{{power}} {offer.PowerUpPercentString}";
    }

    protected override void EnablePurchaseButton(bool on) => Locked<ShopModifierBuyButtonActivator>.Set(on);
}

public sealed class ShopModifierPurchaseButton() : EventButton<ShopWindowEvents>(shop => shop.StoreItemModifierButtonClicked?.Invoke());

public sealed class ShopModifierBuyButtonActivator : ButtonActivationController;
