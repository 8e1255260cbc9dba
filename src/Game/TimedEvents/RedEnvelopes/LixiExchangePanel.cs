namespace Game;

/// <summary>Describes the selected exchange of acorns for gems, and carries it out after a question.</summary>
public sealed class LixiExchangePanel : GameComponent
{
    public required Text exchangeLixiDescription { get; init; }

    protected override void Created()
    {
        Events<LixiEvents>().LixiExchangeItemSelected += offer =>
        {
            if (offer.Id > 0) exchangeLixiDescription.Content = new Term($"UI/{offer.Description}");
        };
        Events<LixiEvents>().ExchangeLixi += offer => CurrencyExchange.Ask<LixiExchangeOfferProductButtonActivator>(
            new() { Lixi = offer.Lixi }, new() { Premium = offer.Premium }, () => LocalHub.ExchangeLixiToPremium(offer.Id));
    }
}

public sealed class LixiExchangePanelScrollView
    : GeneralEntityScrollView<LixiExchangeOfferProduct[], LixiExchangeOfferProduct, LixiExchangeOfferProductButton>
{
    protected override List<LixiExchangeOfferProduct> BuildEntityList(IEnumerable<LixiExchangeOfferProduct>? offers) =>
        [.. (offers ?? []).OrderBy(offer => offer.Lixi)];
}

public sealed class LixiExchangeOfferProductButton : OfferCardButton<LixiExchangeOfferProduct, LixiExchangeOfferProductButton>
{
    public required EntityPresentationLixiExchangeOfferProductUI uiLixiExchangeOfferProductPresentation { get; init; }
    public required UIMultiCurrencyControl lixiSumDisplay { get; init; }
    public required UIMultiCurrencyControl premiumSumDisplay { get; init; }

    public override void Setup(LixiExchangeOfferProduct offer)
    {
        base.Setup(offer);
        SetGrade(int.TryParse(offer.OfferId, out var number) ? number : 1);
        uiLixiExchangeOfferProductPresentation.Create(offer);
        lixiSumDisplay.Setup(new() { Lixi = offer.Lixi });
        premiumSumDisplay.Setup(new() { Premium = offer.Premium });
        Locked<LixiExchangeOfferProductButtonActivator>.Set(true);
    }

    protected override void InvokeTrackableItemSelected()
    {
        var offer = trackableItem;
        base.InvokeTrackableItemSelected();
        Events<LixiEvents>().LixiExchangeItemSelected?.Invoke(offer);
    }

    protected override void SelectedTrackableItemAction() => Events<LixiEvents>().ExchangeLixi?.Invoke(trackableItem);
}

public sealed class LixiExchangeOfferProductButtonActivator : ButtonActivationController;
