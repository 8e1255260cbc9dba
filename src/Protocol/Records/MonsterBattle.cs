namespace RPC;

/// <summary>A participant in a battle and the damage that they dealt.</summary>
public sealed class MonsterBattleFighter
{
    public long Id { get; set; }
    public string Name { get; set; } = "";

    /// <summary>The fighter's cauldron, shown as a portrait, as in all lists of players.</summary>
    public Item? Class1Item { get; set; }

    public long TotalDamage { get; set; }

    /// <summary>The fighter's rank in the battle.</summary>
    public int Order { get; set; }
}

/// <summary>The reason for a battle reward. Not flags: Heroic is a separate kind, although its value is the sum of the others.</summary>
public enum MonsterBattleRewardKind { Encounter = 1, LastHit = 2, MassiveDamage = 4, Team = 8, Heroic = 15 }

public sealed class MonsterBattleCommonReward
{
    public MonsterBattleRewardKind Kind { get; set; }
    public MultiCurrency Amount { get; set; } = new();
}

/// <summary>All rewards of a won battle, and its notable fighters.</summary>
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

    /// <summary>The extra ingame currency for watching a video, as a fraction of the reward: 0.5 adds 50 %.</summary>
    public float AdIngameRewardFactor { get; set; }
}

/// <summary>The state of a battle at the moment when the monster escaped.</summary>
public sealed class MonsterBattleEscapeStat
{
    public long MonsterHPLeft { get; set; }
    public MonsterBattleFighter? Me { get; set; }
    public MonsterBattleFighter[] Top { get; set; } = [];
    public GameActivityType ActivityType { get; set; }
    public double ActivityReward { get; set; }
}
