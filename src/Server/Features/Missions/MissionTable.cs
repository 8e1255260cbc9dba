namespace Server;

/// <param name="LevelFactor">The share by which the ingame reward grows with each player level: 0.3 is 30 %.</param>
/// <param name="RefreshCooldown">In seconds.</param>
[Table("missions")]
public sealed record MissionTable(int Slots, double LevelFactor, int NewAfterSeconds, int RefreshCooldown, MissionRow[] Missions) : ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables) => Missions
        .Where(row => row.Material is not [var kind, >= 0] || !tables.Get<MaterialTable>().Has(kind))
        .Select(row => $"{row.Name} gives the unknown material [{string.Join(", ", row.Material)}]");
}

/// <param name="Material">Kind and amount.</param>
public sealed record MissionRow(long Kind, string Name, int Seconds, double Coins, int[] Material, byte AccessLevel, double Gems = 0);
