namespace Game;

using Utility.Linq;

/// <summary>Loads the exchanges of gems for festive currency, describes the selected one, and carries it out after a question.</summary>
public sealed class SeasonedExchangePremiumPanel : GameComponent
{
    public required SeasonedExchangePremiumPanelScrollView seasonedExchangePremiumPanelScrollView { get; init; }
    public required Text seasonedExchangePremiumDescription { get; init; }

    protected override void Created()
    {
        Events<SeasonedManagerEvents>().SeasonedExchangeOfferProductSelected += offer =>
        {
            if (offer.Id > 0) seasonedExchangePremiumDescription.Content = new Term($"UI/{offer.Description}");
        };
        Events<SeasonedManagerEvents>().BuySeasonedExchangeOfferProduct += offer => CurrencyExchange.Ask<SeasonedExchangeOfferProductButtonActivator>(
            new() { Premium = offer.Premium }, new() { Festive = offer.Festive }, () => Service<ILocalHub>().ExchangePremiumToFestive(offer.Id));
    }

    /// <summary>The list keeps what it showed if the offers cannot be loaded.</summary>
    public async Task Setup()
    {
        if (await BusyServerCall.GetAsync(Service<ILocalHub>().GetSeasonedExchangeOfferProducts()) is not { } offers) return;
        Debug.Log(this, $"Got {offers.Length} item(s) from server");
        seasonedExchangePremiumPanelScrollView.Setup(offers);
    }
}

/// <summary>Lists the exchanges, cheapest first; none before the tutorial is finished.</summary>
public sealed class SeasonedExchangePremiumPanelScrollView
    : GeneralEntityScrollView<SeasonedExchangeOfferProduct[], SeasonedExchangeOfferProduct, SeasonedExchangeOfferProductButton>
{
    public override IEnumerable<SeasonedExchangeOfferProduct>? GetEntityList(SeasonedExchangeOfferProduct[]? offers) =>
        Service<HomeAccountDataProvider>().Data is { TutorialFinished: true } ? offers.OrderBy(offer => offer.Premium) : null;

    public override void SetupInner(IEnumerable<SeasonedExchangeOfferProduct>? offers, int selectIndex = -1, Action? postSetup = null) =>
        base.SetupInner(offers, selectIndex: -1, () =>
        {
            Events<SeasonedManagerEvents>().ForcePresentation?.Invoke(Service<SeasonedManager>().CurrentSeasonedEventCode);
            postSetup?.Invoke();
        });
}

public sealed class SeasonedExchangeOfferProductButton : OfferCardButton<SeasonedExchangeOfferProduct, SeasonedExchangeOfferProductButton>
{
    public required EntityPresentationSeasonedExchangeOfferProductUI uiSeasonedExchangeOfferProductPresentation { get; init; }
    public required UIMultiCurrencyControl premiumSumDisplay { get; init; }
    public required UIMultiCurrencyControl festiveSumDisplay { get; init; }

    public override void Setup(SeasonedExchangeOfferProduct offer)
    {
        base.Setup(offer);
        uiSeasonedExchangeOfferProductPresentation.Create(offer);
        premiumSumDisplay.Setup(new() { Premium = offer.Premium });
        festiveSumDisplay.Setup(new() { Festive = offer.Festive });
        Locked<SeasonedExchangeOfferProductButtonActivator>.Set(true);
    }

    protected override void InvokeTrackableItemSelected()
    {
        var offer = trackableItem;
        base.InvokeTrackableItemSelected();
        Events<SeasonedManagerEvents>().SeasonedExchangeOfferProductSelected?.Invoke(offer);
    }

    protected override void SelectedTrackableItemAction() =>
        Events<SeasonedManagerEvents>().BuySeasonedExchangeOfferProduct?.Invoke(trackableItem);
}

public sealed class SeasonedExchangeOfferProductButtonActivator : ButtonActivationController;
