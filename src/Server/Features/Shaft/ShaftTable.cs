namespace Server;

/// <param name="RepairCost">The gems that the repair fund loses each round.</param>
/// <param name="CrewAtStart">The neighbours who dig with the player from the first round on.</param>
/// <param name="CrewGrowth">The neighbours who join with each round and each upgrade of the pickaxe.</param>
/// <param name="PauseInRound">The round in whose first half so many rest that the efficiency level threatens to drop.</param>
/// <param name="Participants">The number of neighbours in the event's rating.</param>
[Table("shaft")]
public sealed record ShaftTable(
    double RepairCost, double FundStart, int CrewAtStart, int CrewGrowth, int PauseInRound, int Participants,
    ShaftLevelRow[] Levels, GiftRow[] Cashback)
    : ICheckedTable
{
    public byte LevelWith(int diggers) => Levels.LastOrDefault(level => level.Referral1Count <= diggers)?.Level ?? 0;

    /// <summary>The share of a round's investments that the level earns.</summary>
    public float ShareOf(int level) => Row(level)?.Share ?? 0;

    /// <summary>Null below the lowest level and above the highest.</summary>
    public ShaftLevelRow? Row(int level) => level < 1 ? null : Levels.ElementAtOrDefault(level - 1);

    IEnumerable<string> ICheckedTable.Faults(Tables tables)
    {
        for (var i = 0; i < Levels.Length; i++)
        {
            if (Levels[i].Level != i + 1) yield return $"the levels must count from 1, but one is {Levels[i].Level}";
            if (Levels[i].Referral1Count <= (i == 0 ? 0 : Levels[i - 1].Referral1Count)) yield return $"level {i + 1} must need more diggers";
        }
        foreach (var fault in Cashback.SelectMany(gift => GiftFaults.Of(gift, "the cashback", tables))) yield return fault;
    }
}

public sealed record ShaftLevelRow(byte Level, int Referral1Count, float Share);
