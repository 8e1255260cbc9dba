namespace RPC;

/// <summary>An offer to exchange premium for ingame currency.</summary>
public sealed class ExchangeOfferProduct
{
    public long Id { get; set; }
    public string OfferId { get; set; } = "";
    public double Premium { get; set; }
    public double Ingame { get; set; }

    /// <summary>A text key in the category "UI".</summary>
    public string Description { get; set; } = "";
}

/// <summary>An offer to exchange premium for festive currency.</summary>
public sealed class SeasonedExchangeOfferProduct
{
    public long Id { get; set; }
    public string OfferId { get; set; } = "";
    public double Premium { get; set; }
    public double Festive { get; set; }
    public string Description { get; set; } = "";
}

/// <summary>An offer to exchange lixi for premium currency.</summary>
public sealed class LixiExchangeOfferProduct
{
    public long Id { get; set; }
    public string OfferId { get; set; } = "";
    public decimal Lixi { get; set; }
    public double Premium { get; set; }
    public string Description { get; set; } = "";
}
