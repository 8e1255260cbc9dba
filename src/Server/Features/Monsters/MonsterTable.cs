namespace Server;

/// <param name="RespawnAfterWin">Seconds until a defeated monster returns.</param>
/// <param name="RespawnAfterEscape">Seconds until an escaped monster returns.</param>
/// <param name="TeamFactor">Multiplies the hit points and the reward of a team monster.</param>
/// <param name="TeamDurationFactor">Multiplies the time to defeat a team monster.</param>
/// <param name="TeamFromLevel">The first game level with team monsters.</param>
/// <param name="TeamEveryReturns">Every so many returns the monster is a team monster.</param>
/// <param name="LevelUpAfterWins">After every so many wins the monster returns one level stronger.</param>
/// <param name="GrowthPerLevel">What each further monster level adds to hit points and coins, as a share.</param>
[Table("monsters")]
public sealed record MonsterTable(
    int RespawnAfterWin, int RespawnAfterEscape, int TeamFactor, double TeamDurationFactor, byte TeamFromLevel, int TeamEveryReturns,
    int LevelUpAfterWins, int MaxMonsterLevel, double GrowthPerLevel, MonsterRow[] Monsters) : ICheckedTable
{
    public MonsterRow Row(byte gameLevel) => Array.Find(Monsters, row => row.GameLevel == gameLevel)!;

    IEnumerable<string> ICheckedTable.Faults(Tables tables) => Tables.Duplicates(Monsters, row => $"monster {row.GameLevel}")
        .Concat(tables.Get<LevelTable>().Without("monster", Monsters.Select(row => row.GameLevel)))
        .Concat(Monsters.SelectMany(row => GiftFaults.Of(
            new() { Ingame = row.Ingame, Material = [row.Material, (int)row.MaterialAmount] }, $"monster {row.GameLevel}", tables)));
}

/// <param name="Ingame">The reward for defeating the monster.</param>
/// <param name="Activity">The activity points for defeating the monster.</param>
public sealed record MonsterRow(
    byte GameLevel, long StartHP, long BattleDurationSeconds, double Ingame, ulong Experience, int Material, ulong MaterialAmount, double Activity);
