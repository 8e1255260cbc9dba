namespace Server;

/// <summary>A battle in progress. It ends at the monster's <see cref="OwnedMonster.ReadyAt"/> at the latest.</summary>
public sealed class Battle
{
    public DateTimeOffset StartedAt { get; set; }

    /// <summary>In the order in which they joined.</summary>
    public List<Fighter> Fighters { get; set; } = [];
}

/// <summary>One account's part in a battle.</summary>
public sealed class Fighter
{
    public long AccountId { get; set; }
    public long Damage { get; set; }
    public long HardestHit { get; set; }
}
