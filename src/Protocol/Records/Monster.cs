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

/// <summary>A monster and the state of the battle against it.</summary>
public class Monster
{
    public long Id { get; set; }
    public long OwnerId { get; set; }
    public byte Kind { get; set; }
    public byte MonsterLevel { get; set; }
    public byte GameLevel { get; set; }

    /// <summary>Added to <see cref="GameLevel"/> to select the monster's appearance.</summary>
    public byte Realm { get; set; }

    public long StartHP { get; set; }
    public long CurrentHP { get; set; }

    /// <summary>The id of the player who attacked last.</summary>
    public long AttackerId { get; set; }

    public string AttackerName { get; set; } = "";
    public long BattleDurationSeconds { get; set; }
    public MultiCurrency Reward { get; set; } = new();
    public MonsterStatus Status { get; set; }

    /// <summary>Seconds from <see cref="Received"/> until the battle, or the lock after it, ends.</summary>
    public long ReadyAfter { get; set; }

    public string OwnerName { get; set; } = "";
    public int FightersCount { get; set; }

    /// <summary>The player takes part in the team battle.</summary>
    public bool Joined { get; set; }

    public bool Published { get; set; }

    /// <summary>The time at which the client received this record. A field, so that it is not serialized.</summary>
    public DateTime Received;

    /// <summary>A copy of everything, with a reward of its own.</summary>
    public Monster Copy()
    {
        var copy = (Monster)MemberwiseClone();
        copy.Reward = Reward.Clone();
        return copy;
    }
}
