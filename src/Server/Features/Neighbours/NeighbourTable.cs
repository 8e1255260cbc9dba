namespace Server;

/// <param name="DailyGrowth">The power gained in a day, as a share: 0.01 is 1 %.</param>
/// <param name="MaxPower">The power at which the strongest neighbour stops growing.</param>
/// <param name="LevelAtPower">The power at which a neighbour reaches each level, starting with level 1.</param>
/// <param name="RareFromLevel">The level from which neighbours own crafted items and extensions.</param>
[Table("players")]
public sealed record NeighbourTable(double DailyGrowth, double MaxPower, double[] LevelAtPower, int RareFromLevel, NeighbourRow[] Players)
{
    /// <summary>Weaker neighbours stop growing at a lower power, so that an old world still has neighbours of all strengths.</summary>
    public double PowerAfter(NeighbourRow row, int days)
    {
        var limit = MaxPower * Math.Sqrt(row.Power / Players.Max(other => other.Power));
        return row.Beginner ? row.Power : Math.Min(row.Power * Math.Pow(1 + DailyGrowth, days), limit);
    }

    public uint LevelAt(NeighbourRow row, double power) => Math.Max(row.Level, (uint)LevelAtPower.Count(needed => needed <= power));
}

/// <summary>A neighbour on the world's first day.</summary>
/// <param name="Parent">The id of the parent in the player tree; 0 for a root.</param>
/// <param name="Cauldron">Type, kind and view level.</param>
/// <param name="School">The id of the school's master; 0 without a school.</param>
/// <param name="Activity">The activity points that the neighbour usually collects for a prize party.</param>
/// <param name="Beginner">The neighbour never grows.</param>
public sealed record NeighbourRow(
    long Id, string Name, uint Level, double Power, long Parent, ushort[] Cauldron, long School, double Activity, bool Beginner = false);
