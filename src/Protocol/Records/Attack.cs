namespace RPC;

/// <summary>A way to chase guests home, and how often it is ready. Plain attacks refill, spells are used up.</summary>
public sealed class UserAttack
{
    public long Id { get; set; }
    public byte AttackKind { get; set; }
    public long Amount { get; set; }
    public long MaxAmount { get; set; }

    /// <summary>Seconds for one charge.</summary>
    public long ReloadTime { get; set; }

    /// <summary>Seconds from <see cref="Received"/> until the next charge.</summary>
    public long ReadyAfter { get; set; }

    /// <summary>When the client got the record. A field, because fields do not travel.</summary>
    public DateTime Received;

    public int DirectDamage { get; set; }

    /// <summary>It throws a potion: the damage is the potion's power times <see cref="PotionDamageFactor"/>.</summary>
    public bool RequiresPotion { get; set; }

    public int PotionDamageFactor { get; set; }

    /// <summary>The level from which the player may use it.</summary>
    public byte AccessLevel { get; set; }

    public MultiCurrency Price { get; set; } = new();

    /// <summary>The monster that it belongs to; null for spells.</summary>
    public long? MonsterId { get; set; }

    public int MaxAdUsagePerDay { get; set; }

    /// <summary>Videos that may still be watched for it today.</summary>
    public int AdUsagePerDay { get; set; }
}
