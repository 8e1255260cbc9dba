namespace Game;

public sealed class MonsterHuntSettings : SettingsTemplate
{
    /// <summary>How hard a hit looks.</summary>
    public enum DamageIndex { None, Low, Medium, High, Lethal }

    /// <summary>What a monster does when it is hit.</summary>
    public sealed record AttackDamageDescriptor(DamageIndex damageIndex, string animationName);

    /// <summary>In shares of all its patience; the lower end belongs to the range below.</summary>
    /// <param name="icon">The path of a picture.</param>
    public sealed record MonsterHPRange(float minRangeValue, float maxRangeValue, string icon);

    /// <summary>What a reward is called.</summary>
    public sealed record MonsterRewardLocalization(MonsterBattleRewardKind kind, string key);

    public AttackDamageDescriptor[] damageDescriptors { get; init; } = [];

    /// <summary>What flies at a monster does this.</summary>
    public string attackAnimationName { get; init; } = "";

    // The number that a hit leaves in the air: how far aside it begins, in degrees how askew, how large, how fast it rises.
    public float deltaXMin { get; init; } = -100;
    public float deltaXMax { get; init; } = 100;
    public float rotationAngleMin { get; init; } = -15;
    public float rotationAngleMax { get; init; } = 15;
    public float scaleMin { get; init; } = 0.8f;
    public float scaleMax { get; init; } = 1.25f;
    public float velocityMin { get; init; } = 500;
    public float velocityMax { get; init; } = 800;

    /// <summary>Seconds until it has faded.</summary>
    public float dissolveTime { get; init; } = 2;

    public MonsterHPRange[] monsterHPRanges { get; init; } = [];

    /// <summary>So often a list of monsters counts on, in seconds.</summary>
    public float monsterTimerRefreshTime { get; init; } = 5;

    public MonsterRewardLocalization[] monsterRewardLocalizationKeys { get; init; } = [];
}
