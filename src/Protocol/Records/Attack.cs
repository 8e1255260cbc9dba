namespace RPC;

/// <summary>An attack against monsters, with its charges. Plain attacks reload over time; spells are used up.</summary>
public sealed class UserAttack
{
    public long Id { get; set; }
    public byte AttackKind { get; set; }
    public long Amount { get; set; }
    public long MaxAmount { get; set; }

    /// <summary>Seconds to reload one charge.</summary>
    public long ReloadTime { get; set; }

    /// <summary>Seconds from <see cref="Received"/> until the next charge.</summary>
    public long ReadyAfter { get; set; }

    /// <summary>The time at which the client received this record. A field, so that it is not serialized.</summary>
    public DateTime Received;

    public int DirectDamage { get; set; }

    /// <summary>The attack consumes a potion; its damage is the potion's power times <see cref="PotionDamageFactor"/>.</summary>
    public bool RequiresPotion { get; set; }

    public int PotionDamageFactor { get; set; }

    /// <summary>The player level that unlocks the attack.</summary>
    public byte AccessLevel { get; set; }

    public MultiCurrency Price { get; set; } = new();

    /// <summary>The monster that this attack is for; null for spells.</summary>
    public long? MonsterId { get; set; }

    public int MaxAdUsagePerDay { get; set; }

    /// <summary>How many more rewarded videos the player may watch for this attack today.</summary>
    public int AdUsagePerDay { get; set; }
}
