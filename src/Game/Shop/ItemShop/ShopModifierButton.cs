namespace Game;

using Utility.Linq;

/// <summary>A modifier offer in the shop's list.</summary>
public sealed class ShopModifierButton()
    : ShopOfferButton<StoreItemModifier, ShopModifierButton>((shop, buy) => shop.StoreItemModifierButtonClicked += buy)
{
    public required EntityPresentationStoreItemModifierUI uiStoreItemModifierPresentation { get; init; }
    public required Text powerValue { get; init; }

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

    protected override void Buy() => Events<ShopWindowEvents>().BuyStoreItemModifier?.Invoke(trackableItem);
}

/// <summary>Lists the server's modifier offers by kind, regardless of the player's level, and handles their purchase.</summary>
public sealed class ShopModifierPanelScrollView : GeneralEntityScrollView<byte, StoreItemModifier, ShopModifierButton>
{
    protected override void Created()
    {
        base.Created();
        Events<ShopWindowEvents>().BuyStoreItemModifier += OnBuyStoreItemModifier;
    }

    public override async Task<IEnumerable<StoreItemModifier>?> GetEntityListAsync(byte level) =>
        (await BusyServerCall.GetAsync(Service<ILocalHub>().GetPurchaseableModifiers())).OrderBy(offer => offer.Kind);

    static void OnBuyStoreItemModifier(StoreItemModifier offer)
    {
        Log.Info($"[{nameof(ShopModifierPanelScrollView)}.{nameof(OnBuyStoreItemModifier)}] Trying to buy modifier {offer.Kind}");
        Events<GlobalUIEvents>().Ask(
            Terms.UI.ShopModifier_BuyStoreItemModifierMessage.With(offer.Price.ControlFormat()), () => BuyAsync(offer).Forget("Buying a modifier"));
    }

    static async Task BuyAsync(StoreItemModifier offer)
    {
        using (new Locked<ShopModifierBuyButtonActivator>()) await BusyServerCall.GetAsync(Service<ILocalHub>().PurchaseModifier(offer.Id));
    }
}

/// <summary>The large view of the selected modifier offer, with the buy button.</summary>
public sealed class ShopModifierLargeView : GameComponent
{
    protected override void Created()
    {
        Events<GeneralEntityButtonEvents<StoreItemModifier, ShopModifierButton>>().TrackableItemSelected += UpdateView;
        UpdateView(null);
    }

    void UpdateView(StoreItemModifier? offer)
    {
        Owner.Hidden = Owner.Untouchable = offer is null;
        if (offer is null) return;
        var view = Owner.Get<LargeOffer>();
        view.Picture.Picture = Art.Find(EntityPaths.SpritePath(offer));
        view.Kind.Content = Terms.Screens.ShopWindow_ModifierDurationText.With(offer.Duration.Value);
        view.Name.Content = new Term($"Entities/ModifierKindLK_{offer.Kind:00}");
        view.Power.Content = $"{{power}} {offer.PowerUpPercentString}";
        view.Price.Content = offer.Price.Shown;
    }
}

public sealed class ShopModifierPurchaseButton() : EventButton<ShopWindowEvents>(shop => shop.StoreItemModifierButtonClicked?.Invoke());

public sealed class ShopModifierBuyButtonActivator : ButtonActivationController;
