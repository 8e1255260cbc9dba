namespace Server;

/// <param name="LevelFactor">The share by which the ingame reward grows with each player level: 0.3 is 30 %.</param>
/// <param name="RefreshCooldown">In seconds.</param>
[Table("missions")]
public sealed record MissionTable(int Slots, double LevelFactor, int NewAfterSeconds, int RefreshCooldown, MissionRow[] Missions);

/// <param name="Material">Kind and amount.</param>
public sealed record MissionRow(long Kind, string Name, int Seconds, double Coins, double Gems, int[] Material, byte AccessLevel);
