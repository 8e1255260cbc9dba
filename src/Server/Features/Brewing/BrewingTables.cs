namespace Server;

/// <param name="SecondsPerPlace">The brewing time in the first game level; the second takes twice as long, and so on.</param>
[Table("brewing")]
public sealed record BrewingTable(
    double LevelsPerMerge, double LevelsOfFullPot, double SecondsPerPlace, float ChancePerKind, float MaxDoubleChance, int DoubledFactor,
    double CauldronTimeCut, double MinTimeFactor, double CauldronPotionHours);

[Table("potions")]
public sealed class PotionTable : List<PotionRow>, ICheckedTable
{
    /// <summary>A number between those of two rows, so that each weed adds something.</summary>
    /// <param name="level">From 1 to the number of rows.</param>
    internal double At(double level, Func<PotionRow, double> number)
    {
        var (row, rest) = ((int)level - 1, level % 1);
        return rest == 0 ? number(this[row]) : double.Lerp(number(this[row]), number(this[row + 1]), rest);
    }

    /// <summary>A fuller pot must give more of everything.</summary>
    IEnumerable<string> ICheckedTable.Faults(Tables tables) =>
        from pair in this.Zip(this.Skip(1), (before, row) => (before, row))
        where pair.row.Price <= pair.before.Price || pair.row.Power <= pair.before.Power || pair.row.Experience <= pair.before.Experience
        select $"potion {pair.row.Level} does not give more of everything than the one before";
}

/// <summary>What the potion gives if at least ten seedlings went into the pot; with fewer it is a share of it.</summary>
public sealed record PotionRow(byte Level, double Power, ulong Experience, double Price);

/// <param name="PotionSaleFromStorage">The share of its price that a stored potion sells for.</param>
[Table("fees")]
public sealed record PotionFeeTable(AccelerationFee PotionAcceleration, double PotionSaleFromStorage);

/// <summary>
/// Costs <paramref name="Premium"/> for each started <paramref name="PerSeconds"/> of the remaining time, and nothing for the last
/// <paramref name="FreeBelow"/> seconds.
/// </summary>
public sealed record AccelerationFee(double Premium, int PerSeconds, int FreeBelow);
