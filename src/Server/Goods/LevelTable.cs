namespace Server;

[Table("levels")]
public sealed class LevelTable : List<LevelRow>
{
    public LevelRow Level(uint level) => this[(int)level - 1];
}

public sealed record LevelRow(
    byte Level, ulong NextLevelExperience, byte ItemMaxLevel, double GiftCoins, double GiftGems,
    ushort StoreroomCells, ushort PotionCells, ushort ModifierCells);
