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
