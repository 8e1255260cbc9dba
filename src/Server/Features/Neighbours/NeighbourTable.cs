namespace Server;

/// <param name="DailyGrowth">The power gained in a day, as a share: 0.01 is 1 %.</param>
/// <param name="MaxPower">The power at which the strongest neighbour stops growing.</param>
/// <param name="LevelAtPower">The power at which a neighbour reaches each level, starting with level 1.</param>
/// <param name="RareFromLevel">The level from which neighbours own crafted items and extensions.</param>
[Table("players")]
public sealed record NeighbourTable(double DailyGrowth, double MaxPower, double[] LevelAtPower, int RareFromLevel, NeighbourRow[] Players)
    : ICheckedTable
{
    /// <summary>Weaker neighbours stop growing at a lower power, so that an old world still has neighbours of all strengths.</summary>
    public double PowerAfter(NeighbourRow row, int days)
    {
        var limit = MaxPower * Math.Sqrt(row.Power / Players.Max(other => other.Power));
        return row.Beginner ? row.Power : Math.Min(row.Power * Math.Pow(1 + DailyGrowth, days), limit);
    }

    public uint LevelAt(NeighbourRow row, double power) => Math.Max(row.Level, (uint)LevelAtPower.Count(needed => needed <= power));

    IEnumerable<string> ICheckedTable.Faults(Tables tables)
    {
        var (levelCount, items) = (tables.Get<LevelTable>().Count, tables.Get<ItemTable>());
        if (DailyGrowth < 0 || MaxPower <= 0) yield return "DailyGrowth must be 0 or more, and MaxPower above 0";
        if (LevelAtPower.Length > levelCount) yield return "LevelAtPower has more levels than levels.json";
        foreach (var fault in Tables.Duplicates(Players, row => $"neighbour {row.Id}")) yield return fault;
        foreach (var row in Players)
        {
            var name = $"neighbour {row.Id}";
            if (row.Id is < 1 or > World.LastReservedId) yield return $"{name} needs an id from 1 to {World.LastReservedId}";
            if (row.Level < 1 || row.Level > levelCount) yield return $"{name} has the unknown level {row.Level}";
            if (row.Power <= 0) yield return $"{name} needs a power above 0";
            if (!IsCauldron(row.Cauldron, items)) yield return $"{name} has the unknown cauldron [{string.Join(", ", row.Cauldron)}]";
            if (row.School != 0 && Find(row.School)?.School != row.School) yield return $"{name} is in the unknown school {row.School}";
            if (row.Parent != 0 && Find(row.Parent) is null) yield return $"{name} has the unknown parent {row.Parent}";
            if (Ancestors(row).Take(Players.Length).Contains(row)) yield return $"{name} is its own ancestor";
        }
    }

    NeighbourRow? Find(long id) => Array.Find(Players, row => row.Id == id);

    IEnumerable<NeighbourRow> Ancestors(NeighbourRow row)
    {
        while (Find(row.Parent) is { } parent) yield return row = parent;
    }

    static bool IsCauldron(ushort[] cauldron, ItemTable items) => cauldron is [var type, var kind, > 0 and var viewLevel]
        && items.Has([ItemClass.Cauldron, type, kind]) && viewLevel <= items.Row([ItemClass.Cauldron, type, kind]).Views;
}

/// <summary>A neighbour on the world's first day.</summary>
/// <param name="Parent">The id of the parent in the player tree; 0 for a root.</param>
/// <param name="Cauldron">Type, kind and view level.</param>
/// <param name="School">The id of the school's master; 0 without a school.</param>
/// <param name="Activity">The activity points that the neighbour usually collects for a prize party.</param>
/// <param name="Beginner">The neighbour never grows.</param>
public sealed record NeighbourRow(
    long Id, string Name, uint Level, double Power, long Parent, ushort[] Cauldron, long School, double Activity, bool Beginner = false);
