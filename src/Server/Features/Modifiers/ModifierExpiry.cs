namespace Server;

/// <summary>When a modifier applied to an item, or a potion applied to a cauldron, expires.</summary>
/// <param name="Id">The id of the modifier or the potion.</param>
public sealed record ModifierExpiry(long Id, DateTimeOffset EndsAt);
