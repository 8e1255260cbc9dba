namespace Server;

/// <summary>A player's spells: attacks with a limited number of charges, for all battles.</summary>
public sealed class Spells(World world, AttackTable table, Purse purse, Push push) : IGreeting, IPowerChange, IVideoReward
{
    Greeting IGreeting.Order => Greeting.Attacks;

    AdActionType IVideoReward.Action => AdActionType.LowSpellReward;

    /// <summary>Sends all spells, also those without charges, because the client sells them from this list.</summary>
    void IGreeting.Greet(Player player, IClient client)
    {
        foreach (var row in table.Spells)
        {
            var spell = FindOrAdd(player, row.Kind);
            spell.DirectDamage = table.DamageOf(player, row.Damage);
            client.OnAttackChanged(spell);
        }
    }

    /// <summary>Clients ignore a changed damage, so each spell is replaced by one with a new id.</summary>
    void IPowerChange.PowerChanged(Player player)
    {
        foreach (var spell in player.Spells)
        {
            var damage = table.DamageOf(player, RowOf(spell.AttackKind).Damage);
            if (spell.DirectDamage == damage) continue;
            push.To(player).OnAttackRemoved(spell.Id);
            (spell.Id, spell.DirectDamage) = (world.NewId(), damage);
            push.To(player).OnAttackChanged(spell);
        }
    }

    public bool PurchaseAttack(Player player, byte attackKind)
    {
        var row = Array.Find(table.Spells, row => row.Kind == attackKind) ?? throw new Refusal(ServerError.P_ErrorPurchasingAttackLK);
        if (player.Data.Level < row.AccessLevel) throw new Refusal(ServerError.P_InaccessibleAttackLK);
        if (RoomFor(player, attackKind) < 1) throw new Refusal(ServerError.P_ErrorPurchasingAttackLK);
        purse.Pay(player, row.Price);
        Give(player, attackKind, 1);
        return true;
    }

    /// <summary>Each spell has its own daily number of videos.</summary>
    void IVideoReward.Give(Player player, long attackId)
    {
        if (player.Spells.Find(spell => spell.Id == attackId) is not { AdUsagePerDay: > 0 } spell || player.Data.Level < spell.AccessLevel)
            throw new Refusal(ServerError.P_ErrorPurchasingAttackLK);
        spell.AdUsagePerDay--;
        Give(player, spell.AttackKind, 1);
    }

    void IVideoReward.Renew(Player player)
    {
        foreach (var spell in player.Spells.FindAll(spell => spell.AdUsagePerDay < spell.MaxAdUsagePerDay))
        {
            spell.AdUsagePerDay = spell.MaxAdUsagePerDay;
            push.To(player).OnAttackChanged(spell);
        }
    }

    internal void Give(Player player, int kind, int charges) => push.To(player).OnAttackChanged(Add(player, kind, charges));

    /// <summary>Adds charges without a push. Gifts may exceed the spell's maximum.</summary>
    internal UserAttack Add(Player player, int kind, int charges)
    {
        var spell = FindOrAdd(player, kind);
        spell.Amount += charges;
        return spell;
    }

    /// <summary>How many more charges the player can buy or craft.</summary>
    internal long RoomFor(Player player, int kind) =>
        RowOf(kind).MaxAmount - (player.Spells.Find(spell => spell.AttackKind == kind)?.Amount ?? 0);

    internal UserAttack Preview(int kind, int charges)
    {
        var spell = Make(kind, id: 0);
        spell.Amount = charges;
        return spell;
    }

    UserAttack FindOrAdd(Player player, int kind)
    {
        var spell = player.Spells.Find(spell => spell.AttackKind == kind);
        if (spell is not null) return spell;
        player.Spells.Add(spell = Make(kind, world.NewId()));
        spell.DirectDamage = table.DamageOf(player, spell.DirectDamage);
        return spell;
    }

    UserAttack Make(int kind, long id)
    {
        var row = RowOf(kind);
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

    SpellRow RowOf(int kind) => table.Spells.First(row => row.Kind == kind);
}
