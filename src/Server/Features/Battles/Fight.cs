namespace Server;

/// <summary>The battle that a player is in, and what is left of the last one.</summary>
public sealed class Fight
{
    /// <summary>The monster that the player is fighting; 0 for none.</summary>
    public long MonsterId { get; set; }

    /// <summary>The attacks of this battle or the last one.</summary>
    public List<ReloadingAttack> Attacks { get; set; } = [];

    /// <summary>The last victory, until its video has been watched.</summary>
    public ExtraReward? ExtraReward { get; set; }
}

public sealed class ReloadingAttack
{
    public UserAttack Attack { get; set; } = new();

    /// <summary>When the next charge is ready.</summary>
    public DateTimeOffset ReadyAt { get; set; }
}

/// <param name="Rewards">What a video adds to each common reward of the victory.</param>
public sealed record ExtraReward(long MonsterId, List<MonsterBattleCommonReward> Rewards);
