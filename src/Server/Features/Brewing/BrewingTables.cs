namespace Server;

/// <param name="SecondsPerPlace">The brewing time in the first game level; the second takes twice as long, and so on.</param>
[Table("brewing")]
public sealed record BrewingTable(
    double MeanFactor, double WeedsPerLevel, double SecondsPerPlace, float ChancePerKind, float MaxDoubleChance, int DoubledFactor,
    double CauldronTimeCut, double MinTimeFactor, double CauldronPotionHours);

[Table("potions")]
public sealed class PotionTable : List<PotionRow>;

/// <summary>What a full cauldron gives; with fewer weeds it is a share of it.</summary>
public sealed record PotionRow(byte Level, double Power, ulong Experience, double Price);

/// <param name="PotionSaleFromStorage">The share of its price that a stored potion sells for.</param>
[Table("fees")]
public sealed record PotionFeeTable(AccelerationFee PotionAcceleration, double PotionSaleFromStorage);

/// <summary>
/// Costs <paramref name="Premium"/> for each started <paramref name="PerSeconds"/> of the remaining time, and nothing for the last
/// <paramref name="FreeBelow"/> seconds.
/// </summary>
public sealed record AccelerationFee(double Premium, int PerSeconds, int FreeBelow);
