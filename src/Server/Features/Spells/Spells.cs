namespace Server;

/// <summary>A player's spells: attacks with a limited number of charges.</summary>
public sealed class Spells(World world, SpellTable table, Push push) : IGreeting
{
    Greeting IGreeting.Order => Greeting.Attacks;

    void IGreeting.Greet(Player player, IClient client) => player.Spells.ForEach(spell => client.OnAttackChanged(spell));

    internal void Give(Player player, int kind, int charges) => push.To(player).OnAttackChanged(Add(player, kind, charges));

    /// <summary>Adds charges up to the spell's maximum, without a push.</summary>
    internal UserAttack Add(Player player, int kind, int charges)
    {
        var spell = player.Spells.Find(spell => spell.AttackKind == kind);
        if (spell is null) player.Spells.Add(spell = Make(kind, world.NewId()));
        spell.Amount = Math.Min(spell.Amount + charges, spell.MaxAmount);
        return spell;
    }

    /// <summary>How many more charges the player can carry.</summary>
    internal long RoomFor(Player player, int kind) =>
        table.Spells.First(row => row.Kind == kind).MaxAmount - (player.Spells.Find(spell => spell.AttackKind == kind)?.Amount ?? 0);

    internal UserAttack Preview(int kind, int charges)
    {
        var spell = Make(kind, id: 0);
        spell.Amount = charges;
        return spell;
    }

    UserAttack Make(int kind, long id)
    {
        var row = table.Spells.First(row => row.Kind == kind);
        return new()
        {
            Id = id,
            AttackKind = row.Kind,
            MaxAmount = row.MaxAmount,
            DirectDamage = row.Damage,
            AccessLevel = row.AccessLevel,
            Price = row.Price,
            MaxAdUsagePerDay = row.AdUsagePerDay,
            AdUsagePerDay = row.AdUsagePerDay,
        };
    }
}

[Table("attacks")]
public sealed record SpellTable(SpellRow[] Spells);

public sealed record SpellRow(byte Kind, int Damage, int MaxAmount, byte AccessLevel, MultiCurrency Price, int AdUsagePerDay);
