namespace Game;

/// <summary>The large view of the selected item offer, with the buy button.</summary>
public sealed class ShopItemLargeView : GameComponent
{
    protected override void Created()
    {
        Events<GeneralEntityButtonEvents<StoreItem, ShopItemButton>>().TrackableItemSelected += UpdateView;
        UpdateView(null);
    }

    void UpdateView(StoreItem? offer)
    {
        Owner.Hidden = Owner.Untouchable = offer is null;
        if (offer is null) return;
        var view = Owner.Get<LargeOffer>();
        view.Picture.Picture = offer.Picture;
        view.Kind.Content = new Term($"Entities/ItemClassLK_{offer.Class:00}");
        view.Name.Content = offer.Name;
        view.Power.Content = $"{{power}} +{offer.Power.Full.Value}";
        view.Price.Content = offer.Price.Shown;
    }
}
