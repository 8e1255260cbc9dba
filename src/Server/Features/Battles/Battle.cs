namespace Server;

/// <summary>A battle in progress. It ends at the monster's <see cref="OwnedMonster.ReadyAt"/> at the latest.</summary>
public sealed class Battle
{
    public DateTimeOffset StartedAt { get; set; }

    /// <summary>In the order in which they joined.</summary>
    public List<Fighter> Fighters { get; set; } = [];

    /// <summary>The neighbours who fight in a team battle, also before they join.</summary>
    public List<Helper> Helpers { get; set; } = [];
}

/// <summary>One account's part in a battle.</summary>
public sealed class Fighter
{
    public long AccountId { get; set; }
    public long Damage { get; set; }
    public long HardestHit { get; set; }
}

/// <summary>A neighbour's plan for a team battle: the first turn is to join, each further one a hit.</summary>
public sealed class Helper
{
    public long AccountId { get; set; }
    public DateTimeOffset NextTurnAt { get; set; }
    public double SecondsPerTurn { get; set; }
    public long Damage { get; set; }
}
