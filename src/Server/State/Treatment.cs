namespace Server;

/// <summary>Something that makes a thing stronger until it wears off.</summary>
/// <param name="Id">Of the polish or the potion.</param>
public sealed record Treatment(long Id, DateTimeOffset EndsAt);
