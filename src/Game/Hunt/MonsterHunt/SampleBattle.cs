namespace Game;

/// <summary>A battle for the gallery: the sixth monster, and all attacks and spells as a player of level 6 has them.</summary>
static class SampleBattle
{
    public static Monster Monster => new()
    {
        Id = 6, MonsterLevel = 3, GameLevel = 6, StartHP = 9000, CurrentHP = 6240, BattleDurationSeconds = 150, Status = MonsterStatus.ActivePersonal,
        ReadyAfter = 72, Received = DateTime.Now
    };

    public static readonly MonsterBattleRewardTotal Reward = new()
    {
        CommonRewards = [new() { Kind = MonsterBattleRewardKind.Encounter, Amount = new() { Ingame = 155 } }],
        ExperienceDelta = 125,
        ExtraCurrencyReward = new() { Premium = 1 },
        ExtraMaterialReward = [new() { Kind = 8, Amount = 1 }]
    };

    public static List<UserAttack> Attacks =>
    [
        Attack(1, 64, 3, 1), Attack(2, 96, 2, 2), Attack(3, 0, 1, 1), Attack(4, 144, 2, 3), Attack(5, 208, 3, 4), Attack(6, 288, 0, 5),
        Attack(7, 400, 1, 6), Attack(8, 0, 0, 7), Attack(9, 0, 0, 8), Attack(13, 0, 1, 5), Attack(17, 0, 0, 9),
        Spell(14, 320, 1, 2, 1), Spell(11, 480, 2, 3, 2), Spell(15, 880, 3, 4, 3), Spell(10, 1560, 0, 5, 4), Spell(16, 2400, 1, 6, 5),
        Spell(12, 0, 0, 7, 5), Spell(18, 0, 0, 8, 6), Spell(19, 0, 0, 9, 8), Spell(20, 0, 0, 10, 10)
    ];

    public static List<Potion> Potions =>
    [
        .. Enumerable.Range(1, 8).Select(number =>
            new Potion { Level = (byte)(2 * number - 1), Power = new() { Value = 6 * number * (number + 1) } })
    ];

    static UserAttack Attack(byte kind, int damage, long amount, byte level) => new()
    {
        Id = kind, AttackKind = kind, DirectDamage = damage, Amount = amount, MaxAmount = 3, AccessLevel = level, MonsterId = Monster.Id,
        RequiresPotion = kind is 3 or 13 or 17, ReloadTime = 10, ReadyAfter = amount < 3 ? 4 : 0, Received = DateTime.Now
    };

    public static UserAttack Spell(byte kind, int damage, long amount, byte level, double price) => new()
    {
        Id = kind, AttackKind = kind, DirectDamage = damage, Amount = amount, MaxAmount = 9, AccessLevel = level, Price = new() { Premium = price },
        AdUsagePerDay = 1, MaxAdUsagePerDay = 2
    };
}
