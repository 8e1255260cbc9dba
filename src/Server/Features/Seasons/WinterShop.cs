namespace Server;

/// <summary>Sells seasonal items for festive currency, and festive currency for gems, until the season's last phase is over.</summary>
public sealed class WinterShop(Winter winter, ItemTable items, ItemFactory itemFactory, ExchangeTable table, Purse purse) : IRules
{
    readonly StoreItem[] offers = [.. items.Where(row => row.Source == ItemSource.Season).Select(itemFactory.Offer)];

    public StoreItem[] GetSeasonedPurchasableItems() => offers;

    public SeasonedExchangeOfferProduct[] GetSeasonedExchangeOfferProducts() => table.GemsToFestive;

    public bool ExchangePremiumToFestive(Player player, long offerId)
    {
        var offer = Array.Find(table.GemsToFestive, offer => offer.Id == offerId);
        if (offer is null || !IsOpen(player)) throw new Refusal(ServerError.P_UnknownExchangeOfferLK);
        purse.Exchange(player, new() { Premium = offer.Premium }, new() { Festive = offer.Festive });
        return true;
    }

    /// <summary>What the player can buy now; nothing between seasons.</summary>
    internal StoreItem[] OffersTo(Player player) => IsOpen(player) ? offers : [];

    bool IsOpen(Player player) => winter.PhaseOf(player) is EventPhase.Active or EventPhase.Passive;
}
