namespace Server;

public sealed record PotionRow(byte Level, int BrewingTime, double Power, ulong Experience, double Price);

public sealed record BrewingTable(
    double MeanFactor, double WeedsPerLevel, float ChancePerKind, float MaxDoubleChance, int DoubledFactor, double CauldronTimeCut,
    double MinTimeFactor, double CauldronPotionHours);

/// <summary>So many gems for each time that has begun; a short rest costs nothing. In seconds.</summary>
public sealed record AccelerationFee(double Premium, int PerSeconds, int FreeBelow);

public sealed record KeeperTable(int AwayEverySeconds, int AwayForSeconds);

/// <param name="Value">In coins; fees and what a sale brings are shares of it.</param>
public sealed record ItemRow(
    byte Class, ItemType Type, ushort Kind, double Power, double Value, MultiCurrency? Price, byte AccessLevel, byte Views, string Source);

/// <summary>How much stronger a thing is with each level and each enchantment: 0.1 is a tenth.</summary>
/// <param name="ViewAtLevel">At which levels a thing grows a new look; the first is its own.</param>
public sealed record UpgradeTable(double LevelStep, double EnchantStep, int[] ViewAtLevel);

public sealed record ExtensionRow(byte Class, ushort Kind, int PowerMin, int PowerMax, MultiCurrency Price)
{
    public long OfferId => 100 * Class + Kind;
}

public sealed record ModifierRow(ushort Kind, double Factor, byte Hours, MultiCurrency Price);

public sealed record SpellRow(byte Kind, int Damage, int MaxAmount, byte AccessLevel, MultiCurrency Price, int AdUsagePerDay);

public sealed record LevelRow(
    byte Level, ulong NextLevelExperience, byte ItemMaxLevel, double GiftCoins, double GiftGems,
    ushort StoreroomCells, ushort PotionCells, ushort ModifierCells);

/// <summary>Things are written as class, type and kind; materials and spells as kind and amount.</summary>
public record GiftRow(double Ingame, double Premium, double Festive, ushort[]? Item, ushort Modifier, int[]? Material, int[]? Attack)
{
    public MultiCurrency Money => new(Premium, Ingame, Festive, 0);
}

public sealed record PromocodeRow(
    string Code, double Ingame, double Premium, double Festive, ushort[]? Item, ushort Modifier, int[]? Material, int[]? Attack)
    : GiftRow(Ingame, Premium, Festive, Item, Modifier, Material, Attack);

/// <param name="When">The occasion: "Start", "Level 2", "Minute 12", "Daily".</param>
public sealed record LetterRow(long Id, string When, GiftRow Prizes);

/// <param name="LevelFactor">How much better errands are paid with each level of the player: 0.3 is nearly a third.</param>
public sealed record MissionTable(int Slots, double LevelFactor, int NewAfterSeconds, int RefreshCooldown, MissionRow[] Missions);

/// <param name="Material">Kind and amount.</param>
public sealed record MissionRow(long Kind, string Name, int Seconds, double Coins, double Gems, int[] Material, byte AccessLevel);

public sealed record ItemReceiptRow(long Id, byte AccessLevel, ushort Class, ushort Type, ushort Kind, UserMaterial[] Ingredients);

public sealed record SpellReceiptRow(long Id, byte AccessLevel, int AttackKind, UserMaterial[] Ingredients);

public sealed record NewPlayer(
    ulong Experience, double Ingame, double Premium,
    ushort[][] Lounge, ushort[][] Decorations, Dictionary<int, int> Spells, Dictionary<int, ulong> Materials);

sealed record StartTable(NewPlayer New);

sealed record FeeTable(Fee[] Fees, AccelerationFee PotionAcceleration, double PotionSaleFromStorage, Dictionary<string, double> ItemSale);

sealed record VideoTable(Dictionary<AdActionType, int> Uses);

sealed record AttackTable(SpellRow[] Spells);

sealed record LetterTable(LetterRow[] Letters);

/// <param name="Game">What is gathered there: 1 wood, 2 metal, 3 cotton.</param>
public sealed record PlaceRow(byte Level, byte Game);

public sealed record GatheringTable(ushort FreeAttempts, ushort AddedAttempts);

/// <param name="GameLevel">The place where it comes to visit.</param>
public sealed record MonsterRow(byte GameLevel, long StartHP, long BattleDurationSeconds, double Ingame);

sealed record MonsterTable(MonsterRow[] Monsters);
