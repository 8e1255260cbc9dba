namespace Game;

// Fake server data for TestButtonEvents and for tests.
public sealed partial class TestButton
{
    public static BotReward GenReward() => new()
    {
        BotCrystals = new() { Premium = 1000 },
        Coins = new() { Ingame = 1000 },
        Items = [new() { Class = 1, Kind = 1, Level = 1, ViewLevel = 1 }],
        Materials = [new() { Kind = 1, Amount = 10 }, new() { Kind = 5, Amount = 20 }]
    };

    public static StoreItem[] GenShaftEventInvitationItems() =>
    [
        new()
        {
            Id = 1, Class = 101, Kind = 1, Level = 1, MaxLevel = 90, ViewLevel = 1, MaxViewLevel = 7, Special = true, Price = new() { Premium = 5 }
        }
    ];

    public static BotReward GetShaftEventCashback() => new() { BotCrystals = new() { Premium = 100 } };

    public static VadazarePurchase GenPurchase() => new()
    {
        BalanceGain = new() { Ingame = 100000 },
        Item = new() { Type = ItemType.Seasoned, Class = 4, Kind = 4, Level = 1, ViewLevel = 1 }
    };

    /// <summary>The player's account, set to <see cref="level"/>; null when not logged in.</summary>
    public AccountData? GenAccountLevel()
    {
        if (Account is not { } me) return null;
        me.Level = level;
        foreach (var item in me.DecorationItems) item.ViewLevel = level;
        return me;
    }

    public static MonsterBattleRewardTotal GenMonsterBattleRewardTotal() => new()
    {
        CommonRewards = [Coins(MonsterBattleRewardKind.Heroic, 1000)],
        ExperienceDelta = 3000,
        ExtraMaterialReward = [new() { Id = 1, Kind = 6, Amount = 10 }, new() { Id = 2, Kind = 8, Amount = 5 }],
        ExtraCurrencyReward = new() { Premium = 10 },
        SpecialReward = [new() { Id = 1, AttackKind = 5, Amount = 4, AccessLevel = 4 }],
        SeasonedReward = new() { Festive = 3 }
    };

    public static MonsterBattleRewardTotal GetMonsterBattleRewardTotal() => new()
    {
        CommonRewards =
        [
            Coins(MonsterBattleRewardKind.Encounter, 1000), Coins(MonsterBattleRewardKind.LastHit, 5000),
            Coins(MonsterBattleRewardKind.MassiveDamage, 10000)
        ]
    };

    public static MonsterBattleRewardTotal TestTeamVictoryWindow() => new()
    {
        CommonRewards =
        [
            Coins(MonsterBattleRewardKind.Encounter, 10000), Coins(MonsterBattleRewardKind.LastHit, 5000),
            Coins(MonsterBattleRewardKind.MassiveDamage, 200000), Coins(MonsterBattleRewardKind.Team, 100)
        ],
        ExperienceDelta = 10,
        ExtraCurrencyReward = new() { Premium = 1000 },
        ExtraMaterialReward = [new() { Id = 2, Kind = 5, Amount = 100 }],
        SpecialReward = [new() { Id = 3, AttackKind = 4, Amount = 5 }],
        SeasonedReward = new() { Festive = 4 },
        Duration = new(5, 59, 37),
        Top = Top(),
        Owner = Fighter(4, 1600, 4),
        LastHit = Fighter(3, 3000, 2),
        Me = Fighter(2, 5000, 2)
    };

    public static MonsterBattleEscapeStat TestTeamDefeatWindow() => new() { MonsterHPLeft = 212122, Top = Top(), Me = Fighter(2, 5000, 2) };

    public PostSystemMessage TestPostSystemMessage() => new()
    {
        Id = 1,
        body = new() { Text = LocalizationParser.ParseEscapes(messageText), CreationTimestamp = DateTime.Now, ReadTimestamp = DateTime.Now }
    };

    static MonsterBattleCommonReward Coins(MonsterBattleRewardKind kind, double amount) => new() { Kind = kind, Amount = new() { Ingame = amount } };

    static MonsterBattleFighter[] Top() => [Fighter(1, 1000, 3), Fighter(2, 5000, 1), Fighter(3, 3000, 2)];

    static MonsterBattleFighter Fighter(long id, long damage, int order) => new()
    {
        Id = id,
        Name = SampleNeighbour.Number((int)id).Name,
        TotalDamage = damage,
        Order = order,
        Class1Item = new() { Class = 1, Kind = 1, Level = 5, ViewLevel = 3, EnchantementLevel = 2 }
    };
}
