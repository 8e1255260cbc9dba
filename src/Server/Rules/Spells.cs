namespace Server;

/// <summary>Attacks that are used up. They wait for the battles to come.</summary>
public sealed class Spells(World world, Tables tables, Push push) : IGreeting
{
    Greeting IGreeting.Turn => Greeting.Attacks;

    void IGreeting.Greet(Player player, IClient client) => player.Spells.ForEach(spell => client.OnAttackChanged(spell));

    internal void Give(Player player, int kind, int charges) => push.To(player).OnAttackChanged(Add(player, kind, charges));

    /// <summary>Without telling.</summary>
    internal UserAttack Add(Player player, int kind, int charges)
    {
        var spell = player.Spells.Find(spell => spell.AttackKind == kind);
        if (spell is null) player.Spells.Add(spell = Make(kind, world.NewId()));
        spell.Amount = Math.Min(spell.Amount + charges, spell.MaxAmount);
        return spell;
    }

    /// <summary>How many more charges the player can carry.</summary>
    internal long RoomFor(Player player, int kind) =>
        tables.Spells.First(row => row.Kind == kind).MaxAmount - (player.Spells.Find(spell => spell.AttackKind == kind)?.Amount ?? 0);

    internal UserAttack Show(int kind, int charges)
    {
        var spell = Make(kind, id: 0);
        spell.Amount = charges;
        return spell;
    }

    UserAttack Make(int kind, long id)
    {
        var row = tables.Spells.First(row => row.Kind == kind);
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
