namespace Game;

public sealed class MonsterHuntSettings : SettingsTemplate
{
    /// <summary>The severity of a hit, which selects the monster's animation.</summary>
    public enum DamageIndex { None, Low, Medium, High, Lethal }

    /// <summary>The monster of a game level.</summary>
    /// <param name="skeleton">The path of an animated figure.</param>
    public sealed record MonsterDescriptor(byte gameLevel, string skeleton);

    /// <summary>The animation that a monster plays for a hit of the given severity.</summary>
    public sealed record AttackDamageDescriptor(DamageIndex damageIndex, string animationName);

    /// <summary>A health range, in fractions of the starting health; the minimum is exclusive, the maximum inclusive.</summary>
    /// <param name="icon">The path of a picture.</param>
    public sealed record MonsterHPRange(float minRangeValue, float maxRangeValue, string icon);

    /// <summary>The text key for a kind of battle reward.</summary>
    public sealed record MonsterRewardLocalization(MonsterBattleRewardKind kind, string key);

    /// <summary>Unused: each figure is found by its number (<see cref="MonsterLook"/>).</summary>
    public MonsterDescriptor[] monsterDescriptors { get; init; } = [];
    public AttackDamageDescriptor[] damageDescriptors { get; init; } = [];

    /// <summary>The name of the animation that attack effects play.</summary>
    public string attackAnimationName { get; init; } = "";

    /// <summary>Seconds from the start of that animation until the attack hits.</summary>
    public float impactDelay { get; init; } = 0.2f;

    // Random ranges for damage bubbles: horizontal offset, rotation in degrees, scale, and upward speed in units per second.
    public float deltaXMin { get; init; } = -100;
    public float deltaXMax { get; init; } = 100;
    public float rotationAngleMin { get; init; } = -15;
    public float rotationAngleMax { get; init; } = 15;
    public float scaleMin { get; init; } = 0.8f;
    public float scaleMax { get; init; } = 1.25f;
    public float velocityMin { get; init; } = 500;
    public float velocityMax { get; init; } = 800;

    /// <summary>Seconds until a damage bubble has faded out.</summary>
    public float dissolveTime { get; init; } = 2;

    public MonsterHPRange[] monsterHPRanges { get; init; } = [];

    /// <summary>Seconds between updates of the timers in the team monster roster. Unused: the countdowns follow the clock.</summary>
    public float monsterTimerRefreshTime { get; init; } = 5;

    public MonsterRewardLocalization[] monsterRewardLocalizationKeys { get; init; } = [];

    /// <summary>The name of a kind of battle reward; empty for a kind that is not listed.</summary>
    public Term NameOf(MonsterBattleRewardKind kind) =>
        Array.Find(monsterRewardLocalizationKeys, name => name.kind == kind) is { } found ? new Term(found.key) : "";
}
