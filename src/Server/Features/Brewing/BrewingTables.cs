namespace Server;

[Table("brewing")]
public sealed record BrewingTable(
    double MeanFactor, double WeedsPerLevel, float ChancePerKind, float MaxDoubleChance, int DoubledFactor, double CauldronTimeCut,
    double MinTimeFactor, double CauldronPotionHours);

[Table("potions")]
public sealed class PotionTable : List<PotionRow>;

/// <param name="BrewingTime">In seconds.</param>
public sealed record PotionRow(byte Level, int BrewingTime, double Power, ulong Experience, double Price);

/// <param name="PotionSaleFromStorage">The share of its price that a stored potion sells for.</param>
[Table("fees")]
public sealed record PotionFeeTable(AccelerationFee PotionAcceleration, double PotionSaleFromStorage);

/// <summary>
/// Costs <paramref name="Premium"/> for each started <paramref name="PerSeconds"/> of the remaining time, and nothing for the last
/// <paramref name="FreeBelow"/> seconds.
/// </summary>
public sealed record AccelerationFee(double Premium, int PerSeconds, int FreeBelow);
