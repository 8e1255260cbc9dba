namespace Game;

/// <summary>An offer in a shop list. A tap only selects it, even if it is already selected; the buy button beside the list buys it.</summary>
public abstract class ShopOfferButton<TOffer, TButton>(Action<ShopWindowEvents, EVEvent> whenBuyPressed) : GeneralEntityButton<TOffer, TButton>
    where TOffer : IStoreItem where TButton : ShopOfferButton<TOffer, TButton>
{
    public required Text itemPriceDisplay { get; init; }

    protected override void Created()
    {
        base.Created();
        whenBuyPressed(Events<ShopWindowEvents>(), () =>
        {
            if (SelectedStatus) Buy();
        });
    }

    public override void Setup(TOffer offer)
    {
        base.Setup(offer);
        itemPriceDisplay.Content = offer.Price.Shown;
    }

    protected abstract void Buy();
}
