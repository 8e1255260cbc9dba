namespace Server;

/// <summary>The offers to exchange one currency for another.</summary>
[Table("offers")]
public sealed record ExchangeTable(
    ExchangeOfferProduct[] GemsToCoins, SeasonedExchangeOfferProduct[] GemsToFestive, LixiExchangeOfferProduct[] AcornsToGems) : ICheckedTable
{
    /// <summary>The fewest coins that a gem brings in any offer.</summary>
    public double LowestRate => GemsToCoins.Min(offer => offer.Ingame / offer.Premium);

    IEnumerable<string> ICheckedTable.Faults(Tables tables) =>
    [
        .. Faults(nameof(GemsToCoins), GemsToCoins.Select(offer => (offer.Id, offer.Premium, offer.Ingame))),
        .. Faults(nameof(GemsToFestive), GemsToFestive.Select(offer => (offer.Id, offer.Premium, offer.Festive))),
        .. Faults(nameof(AcornsToGems), AcornsToGems.Select(offer => (offer.Id, (double)offer.Lixi, offer.Premium)))
    ];

    static IEnumerable<string> Faults(string list, IEnumerable<(long Id, double Price, double Gain)> offers) =>
        Tables.Duplicates(offers, offer => $"{list} {offer.Id}")
            .Concat(offers.Where(offer => !(offer is { Price: > 0, Gain: > 0 })).Select(offer => $"offer {offer.Id} exchanges nothing"));
}
