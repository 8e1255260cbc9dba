namespace Server;

/// <summary>Exchanges gems for coins.</summary>
public sealed class PremiumExchange(ExchangeTable table, Purse purse) : IRules
{
    public ExchangeOfferProduct[] GetExchangeOfferProducts() => table.GemsToCoins;

    public bool ExchangePremiumToIngame(Player player, long offerId)
    {
        var offer = Array.Find(table.GemsToCoins, offer => offer.Id == offerId) ?? throw new Refusal(ServerError.P_UnknownExchangeOfferLK);
        purse.Exchange(player, new() { Premium = offer.Premium }, new() { Ingame = offer.Ingame });
        return true;
    }
}

[Table("offers")]
public sealed record ExchangeTable(ExchangeOfferProduct[] GemsToCoins) : ICheckedTable
{
    /// <summary>The fewest coins that a gem brings in any offer.</summary>
    public double LowestRate => GemsToCoins.Min(offer => offer.Ingame / offer.Premium);

    IEnumerable<string> ICheckedTable.Faults(Tables tables) =>
        Tables.Duplicates(GemsToCoins, offer => $"{nameof(GemsToCoins)} {offer.Id}")
            .Concat(GemsToCoins.Where(offer => !(offer is { Premium: > 0, Ingame: > 0 })).Select(offer => $"offer {offer.Id} exchanges nothing"));
}
