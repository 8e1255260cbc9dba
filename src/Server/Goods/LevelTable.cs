namespace Server;

[Table("levels")]
public sealed class LevelTable : List<LevelRow>, ICheckedTable
{
    public LevelRow Level(uint level) => this[(int)level - 1];

    /// <summary>One fault for each level for which a table about levels has no row.</summary>
    internal IEnumerable<string> Without(string thing, IEnumerable<byte> listed) =>
        this.Select(row => row.Level).Except(listed).Select(level => $"{thing} {level} is missing");

    IEnumerable<string> ICheckedTable.Faults(Tables tables) =>
        Count == 0 ? ["there are no levels"] : this.Where((row, i) => row.Level != i + 1).Select(row => $"level {row.Level} is out of order");
}

public sealed record LevelRow(
    byte Level, ulong NextLevelExperience, byte ItemMaxLevel, double GiftCoins, double GiftGems,
    ushort StoreroomCells, ushort PotionCells, ushort ModifierCells)
{
    /// <summary>Special items are upgraded for gems, at fees that rise too steeply for more levels.</summary>
    const byte MaxSpecialLevel = 10;

    public byte MaxLevelOf(byte itemClass) => itemClass == ItemClass.Special ? Math.Min(ItemMaxLevel, MaxSpecialLevel) : ItemMaxLevel;
}
