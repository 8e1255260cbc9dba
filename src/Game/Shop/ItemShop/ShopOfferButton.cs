namespace Game;

/// <summary>An offer on its card. The second tap, and the button beside the list, buy the selected one.</summary>
public abstract class ShopOfferButton<TOffer, TButton>(Action<ShopWindowEvents, EVEvent> whenBuyPressed) : GeneralEntityButton<TOffer, TButton>
    where TOffer : IStoreItem where TButton : ShopOfferButton<TOffer, TButton>
{
    public required Text itemPriceDisplay { get; init; }

    protected override void Created()
    {
        base.Created();
        whenBuyPressed(Events<ShopWindowEvents>(), () =>
        {
            if (SelectedStatus) SelectedTrackableItemAction();
        });
    }

    public override void Setup(TOffer offer)
    {
        base.Setup(offer);
        itemPriceDisplay.Content = offer.Price.Shown;
    }
}
