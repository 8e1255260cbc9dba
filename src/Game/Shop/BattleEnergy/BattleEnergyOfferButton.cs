/*
 * Fetches the energy offers and shows each as a button with picture, price, amount and
 * description. Selecting an offer raises BattleEnergyOfferProductSelected, while the price button
 * raises BuyBattleEnergy, whose listener asks for confirmation and buys.
 */
namespace Game;

/// <summary>Lists the server's energy offers, smallest first.</summary>
public sealed class BattleEnergyScrollView : GeneralEntityScrollView<BattleEnergyOfferProduct[], BattleEnergyOfferProduct, BattleEnergyOfferButton>
{
    /// <summary>
    /// The argument is ignored, as the offers come from the server. A null answer is passed on as
    /// null, not as an empty list.
    /// </summary>
    public override async Task<IEnumerable<BattleEnergyOfferProduct>?> GetEntityListAsync(BattleEnergyOfferProduct[]? _) =>
        (await BusyServerCall.GetAsync(LocalHub.GetBattleEnergyOfferProducts()))?.OrderBy(offer => offer.BattleEnergy);

    protected override bool LeavesChoiceToPlayer => true;
}

public sealed class BattleEnergyOfferButton : GeneralEntityButton<BattleEnergyOfferProduct, BattleEnergyOfferButton>
{
    public required EntityPresentationBattleEnergyOfferProductUI uiBattleEnergyOfferProductPresentation { get; init; }
    public required UIMultiCurrencyControl premiumSumDisplay { get; init; }
    public required Text amount { get; init; }
    public required Text description { get; init; }

    /// <summary>Buys at the first tap.</summary>
    public required Button priceButton { get; init; }

    protected override void Created()
    {
        base.Created();
        // Skips the selection and goes straight to the buying action.
        priceButton.Click.AddListener(SelectedTrackableItemAction);
    }

    public override void Setup(BattleEnergyOfferProduct offer)
    {
        base.Setup(offer);
        uiBattleEnergyOfferProductPresentation.Create(offer);
        // Only the premium part of the price is copied into the display.
        premiumSumDisplay.Setup(new MultiCurrency { Premium = offer.Price.Premium });
        // The doubled braces put a literal {energy} into the text, so 50 energy reads "{energy}
        // +50".
        amount.Content = $"{{energy}} +{Numbers.Write(offer.BattleEnergy, "0")}";
        description.Content = new Term($"UI/{offer.Description}");
        // Unlocks the whole group of offer buttons, not only this one.
        Locked<BattleEnergyOfferButtonActivator>.Set(true);
    }

    protected override void InvokeTrackableItemSelected()
    {
        if (TrackableMode) Events<BattleEnergyShopWindowEvents>().BattleEnergyOfferProductSelected?.Invoke(trackableItem);
        base.InvokeTrackableItemSelected();
    }

    protected override void SelectedTrackableItemAction() => Events<BattleEnergyShopWindowEvents>().BuyBattleEnergy?.Invoke(trackableItem);
}

/// <summary>Locks all offers during a purchase.</summary>
public sealed class BattleEnergyOfferButtonActivator : ButtonActivationController;
