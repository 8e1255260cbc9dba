namespace Server;

[Table("events")]
public sealed record EnvelopeTable(EnvelopeRow Envelopes);

/// <param name="GiftAcorns">The lixi for each day played.</param>
/// <param name="WithdrawThreshold">The least that can be withdrawn.</param>
public sealed record EnvelopeRow(decimal GiftAcorns, decimal AcornsPerVictory, decimal WithdrawThreshold);

[Table("offers")]
public sealed record LixiExchangeTable(LixiExchangeOfferProduct[] AcornsToGems) : ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables) =>
        Tables.Duplicates(AcornsToGems, offer => $"{nameof(AcornsToGems)} {offer.Id}")
            .Concat(AcornsToGems.Where(offer => !(offer is { Lixi: > 0, Premium: > 0 })).Select(offer => $"offer {offer.Id} exchanges nothing"));
}
