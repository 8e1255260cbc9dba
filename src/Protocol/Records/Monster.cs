namespace RPC;

public enum MonsterStatus : byte
{
    InactivePersonal,
    ActivePersonal,
    Defeated,
    Escaped,
    LockedPersonal,
    InactiveTeam,
    ActiveTeam,
    LockedTeam,
}

/// <summary>A guest who will not leave.</summary>
public class Monster
{
    public long Id { get; set; }
    public long OwnerId { get; set; }
    public byte Kind { get; set; }
    public byte MonsterLevel { get; set; }
    public byte GameLevel { get; set; }

    /// <summary>Added to <see cref="GameLevel"/> it tells what the monster looks like.</summary>
    public byte Realm { get; set; }

    public long StartHP { get; set; }
    public long CurrentHP { get; set; }

    /// <summary>Who hit last.</summary>
    public long AttackerId { get; set; }

    public string AttackerName { get; set; } = "";
    public long BattleDurationSeconds { get; set; }
    public MultiCurrency Reward { get; set; } = new();
    public MonsterStatus Status { get; set; }

    /// <summary>Seconds from <see cref="Received"/> until the battle or the wait after it ends.</summary>
    public long ReadyAfter { get; set; }

    public string OwnerName { get; set; } = "";
    public int FightersCount { get; set; }

    /// <summary>The player takes part in the team battle.</summary>
    public bool Joined { get; set; }

    public bool Published { get; set; }

    /// <summary>When the client got the record. A field, because fields do not travel.</summary>
    public DateTime Received;
}
