namespace Game;

/// <summary>Describes the selected exchange of gems for coins, and carries it out after a question.</summary>
public sealed class ExchangePremiumPanel : GameComponent
{
    public required Text exchangePremiumDescription { get; init; }

    protected override void Created()
    {
        Events<PremiumShopWindowEvents>().ExchangePremiumItemSelected += offer =>
        {
            if (offer.Id > 0) exchangePremiumDescription.Content = new Term($"UI/{offer.Description}");
        };
        Events<PremiumShopWindowEvents>().ExchangePremium += offer => CurrencyExchange.Ask<ExchangeOfferProductButtonActivator>(
            new() { Premium = offer.Premium }, new() { Ingame = offer.Ingame }, () => LocalHub.ExchangePremiumToIngame(offer.Id));
    }
}

public sealed class ExchangePremiumPanelScrollView()
    : GeneralEntityScrollView<ExchangeOfferProduct[], ExchangeOfferProduct, ExchangeOfferProductButton>
{
    protected override List<ExchangeOfferProduct> BuildEntityList(IEnumerable<ExchangeOfferProduct>? offers) =>
        [.. (offers ?? []).OrderBy(offer => offer.Premium)];
}

public sealed class ExchangeOfferProductButton : OfferCardButton<ExchangeOfferProduct, ExchangeOfferProductButton>
{
    public required EntityPresentationExchangeOfferProductUI uiExchangeOfferProductPresentation { get; init; }
    public required UIMultiCurrencyControl premiumSumDisplay { get; init; }
    public required UIMultiCurrencyControl ingameSumDisplay { get; init; }

    public override void Setup(ExchangeOfferProduct offer)
    {
        base.Setup(offer);
        SetGrade(int.TryParse(offer.OfferId, out var number) ? number : 1);
        uiExchangeOfferProductPresentation.Create(offer);
        premiumSumDisplay.Setup(new() { Premium = offer.Premium });
        ingameSumDisplay.Setup(new() { Ingame = offer.Ingame });
        Locked<ExchangeOfferProductButtonActivator>.Set(true);
    }

    protected override void InvokeTrackableItemSelected()
    {
        var offer = trackableItem;
        base.InvokeTrackableItemSelected();
        Events<PremiumShopWindowEvents>().ExchangePremiumItemSelected?.Invoke(offer);
    }

    protected override void SelectedTrackableItemAction() => Events<PremiumShopWindowEvents>().ExchangePremium?.Invoke(trackableItem);
}

public sealed class ExchangeOfferProductButtonActivator : ButtonActivationController;
