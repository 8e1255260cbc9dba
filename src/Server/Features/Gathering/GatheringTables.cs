namespace Server;

/// <param name="AddedAttempts">How many extra attempts can be had between two refills.</param>
/// <param name="RefillSeconds">The time from the last free attempt to the refill.</param>
[Table("minigames")]
public sealed record GatheringTable(ushort FreeAttempts, ushort AddedAttempts, int RefillSeconds, ZoneReward[] Rewards) : ICheckedTable
{
    public ZoneReward? Reward(byte game, byte zone) => Array.Find(Rewards, reward => reward.Game == game && reward.Zone == zone);

    IEnumerable<string> ICheckedTable.Faults(Tables tables) =>
    [
        .. Rewards.Where(reward => reward.Zone == 0 || !tables.Get<MaterialTable>().Has(reward.Material))
            .Select(reward => $"zone {reward.Zone} of game {reward.Game} is 0 or gives an unknown material"),
        .. tables.Get<PlaceTable>().Where(place => !Array.Exists(Rewards, reward => reward.Game == place.Game))
            .Select(place => $"the game of place {place.Level} gives nothing")
    ];
}

/// <param name="Amount">At the first three places; later ones give a multiple.</param>
public sealed record ZoneReward(byte Game, byte Zone, int Material, ulong Amount);

[Table("places")]
public sealed class PlaceTable : List<PlaceRow>, ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables) =>
        Tables.Duplicates(this, row => $"place {row.Level}").Concat(tables.Get<LevelTable>().Without("place", this.Select(row => row.Level)));
}

/// <param name="Game">The minigame of the game level: 1 wood, 2 metal, 3 cotton.</param>
public sealed record PlaceRow(byte Level, byte Game);
