namespace Server;

[Table("events")]
public sealed record EnvelopeTable(EnvelopeRow Envelopes);

/// <param name="GiftAcorns">The lixi for each day played.</param>
/// <param name="WithdrawThreshold">The least that can be withdrawn.</param>
public sealed record EnvelopeRow(decimal GiftAcorns, decimal AcornsPerVictory, decimal WithdrawThreshold);
