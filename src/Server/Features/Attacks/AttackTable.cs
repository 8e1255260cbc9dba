namespace Server;

/// <param name="PowerScale">The player's power that doubles the damage of attacks and spells.</param>
[Table("attacks")]
public sealed record AttackTable(double PowerScale, AttackRow[] Attacks, SpellRow[] Spells) : ICheckedTable
{
    /// <summary>The damage that lands with the player's present power.</summary>
    public int DamageOf(Player player, int damage) => (int)Math.Round(damage * (1 + player.Data.FullPower / PowerScale));

    IEnumerable<string> ICheckedTable.Faults(Tables tables) =>
        Tables.Duplicates(Attacks.Select(row => row.Kind).Concat(Spells.Select(row => row.Kind)), kind => $"attack {kind}");
}

/// <param name="ReloadTime">Seconds for each charge.</param>
/// <param name="PotionDamageFactor">Above 0 the attack throws a potion, and this multiplies the potion's power.</param>
public sealed record AttackRow(byte Kind, byte AccessLevel, int MaxAmount, long ReloadTime, int Damage = 0, int PotionDamageFactor = 0);

public sealed record SpellRow(byte Kind, int Damage, int MaxAmount, byte AccessLevel, MultiCurrency Price, int AdUsagePerDay);
