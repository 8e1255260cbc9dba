namespace RPC;

/// <summary>Gems for coins.</summary>
public sealed class ExchangeOfferProduct
{
    public long Id { get; set; }
    public string OfferId { get; set; } = "";
    public double Premium { get; set; }
    public double Ingame { get; set; }

    /// <summary>The name of a text in the category "UI", as in the other offers.</summary>
    public string Description { get; set; } = "";
}

/// <summary>Gems for the money of the season.</summary>
public sealed class SeasonedExchangeOfferProduct
{
    public long Id { get; set; }
    public string OfferId { get; set; } = "";
    public double Premium { get; set; }
    public double Festive { get; set; }
    public string Description { get; set; } = "";
}

/// <summary>Acorns for gems.</summary>
public sealed class LixiExchangeOfferProduct
{
    public long Id { get; set; }
    public string OfferId { get; set; } = "";
    public decimal Lixi { get; set; }
    public double Premium { get; set; }
    public string Description { get; set; } = "";
}
