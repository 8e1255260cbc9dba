namespace RPC;

/// <summary>One of those who fought, and how well.</summary>
public sealed class MonsterBattleFighter
{
    public long Id { get; set; }
    public string Name { get; set; } = "";

    /// <summary>The fighter's cauldron, shown as a portrait, as in all lists of players.</summary>
    public Item? Class1Item { get; set; }

    public long TotalDamage { get; set; }

    /// <summary>The place among the fighters.</summary>
    public int Order { get; set; }
}

/// <summary>What a fighter is rewarded for. Heroic is a kind of its own.</summary>
public enum MonsterBattleRewardKind { Encounter = 1, LastHit = 2, MassiveDamage = 4, Team = 8, Heroic = 15 }

public sealed class MonsterBattleCommonReward
{
    public MonsterBattleRewardKind Kind { get; set; }
    public MultiCurrency Amount { get; set; } = new();
}

/// <summary>What a won battle brings.</summary>
public sealed class MonsterBattleRewardTotal
{
    public List<MonsterBattleCommonReward> CommonRewards { get; set; } = [];
    public ulong ExperienceDelta { get; set; }
    public List<UserMaterial> ExtraMaterialReward { get; set; } = [];
    public MultiCurrency ExtraCurrencyReward { get; set; } = new();
    public MultiCurrency SeasonedReward { get; set; } = new();
    public GameActivityType ActivityType { get; set; }
    public double ActivityReward { get; set; }
    public List<UserAttack> SpecialReward { get; set; } = [];
    public MonsterBattleFighter? Owner { get; set; }
    public MonsterBattleFighter? LastHit { get; set; }
    public MonsterBattleFighter? Me { get; set; }

    /// <summary>The best fighters of a team battle.</summary>
    public MonsterBattleFighter[] Top { get; set; } = [];

    public TimeSpan Duration { get; set; }

    /// <summary>How much more in-game money a video would bring: 0.5 is half as much again.</summary>
    public float AdIngameRewardFactor { get; set; }
}

/// <summary>How a battle stood when the monster got away.</summary>
public sealed class MonsterBattleEscapeStat
{
    public long MonsterHPLeft { get; set; }
    public MonsterBattleFighter? Me { get; set; }
    public MonsterBattleFighter[] Top { get; set; } = [];
    public GameActivityType ActivityType { get; set; }
    public double ActivityReward { get; set; }
}
