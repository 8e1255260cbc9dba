namespace Server;

/// <summary>The attacks of the battle that a player is in. They are made anew for each battle, fully charged, and reload one by one.</summary>
public sealed class Attacks(World world, AttackTable table, Push push, TimeProvider time) : IGreeting, ITimed, IPowerChange
{
    Greeting IGreeting.Order => Greeting.Attacks;

    void IGreeting.Greet(Player player, IClient client) => player.Fight.Attacks.ForEach(attack => Send(client, attack));

    void ITimed.Beat(Player player)
    {
        var now = time.GetUtcNow();
        foreach (var reloading in player.Fight.Attacks)
        {
            var attack = reloading.Attack;
            if (attack.Amount >= attack.MaxAmount || reloading.ReadyAt > now) continue;
            for (; attack.Amount < attack.MaxAmount && reloading.ReadyAt <= now; attack.Amount++)
                reloading.ReadyAt = reloading.ReadyAt.AddSeconds(attack.ReloadTime);
            Send(push.To(player), reloading);
        }
    }

    /// <summary>Clients ignore a changed damage, so each attack whose damage has changed is replaced by one with a new id.</summary>
    void IPowerChange.PowerChanged(Player player)
    {
        foreach (var reloading in player.Fight.Attacks)
        {
            var (attack, damage) = (reloading.Attack, table.DamageOf(player, RowOf(reloading.Attack).Damage));
            if (attack.DirectDamage == damage) continue;
            push.To(player).OnAttackRemoved(attack.Id);
            (attack.Id, attack.DirectDamage) = (world.NewId(), damage);
            Send(push.To(player), reloading);
        }
    }

    /// <summary>Replaces the attacks of the last battle. Includes those that the player's level does not allow yet.</summary>
    internal void Provide(Player player, long monsterId)
    {
        player.Fight.Attacks.ForEach(attack => push.To(player).OnAttackRemoved(attack.Attack.Id));
        player.Fight.Attacks = [.. table.Attacks.Select(row => new ReloadingAttack { Attack = Make(player, row, monsterId) })];
        player.Fight.Attacks.ForEach(attack => Send(push.To(player), attack));
    }

    /// <summary>Takes a charge and starts the reloading. The caller has checked that there is one.</summary>
    internal void Use(Player player, ReloadingAttack reloading)
    {
        var attack = reloading.Attack;
        if (attack.Amount-- == attack.MaxAmount) reloading.ReadyAt = time.GetUtcNow().AddSeconds(attack.ReloadTime);
        Send(push.To(player), reloading);
    }

    void Send(IClient client, ReloadingAttack reloading)
    {
        var attack = reloading.Attack;
        attack.ReadyAfter = attack.Amount < attack.MaxAmount ? time.SecondsUntil(reloading.ReadyAt) : 0;
        client.OnAttackChanged(attack);
    }

    UserAttack Make(Player player, AttackRow row, long monsterId) => new()
    {
        Id = world.NewId(),
        AttackKind = row.Kind,
        Amount = row.MaxAmount,
        MaxAmount = row.MaxAmount,
        ReloadTime = row.ReloadTime,
        DirectDamage = table.DamageOf(player, row.Damage),
        RequiresPotion = row.PotionDamageFactor > 0,
        PotionDamageFactor = row.PotionDamageFactor,
        AccessLevel = row.AccessLevel,
        MonsterId = monsterId,
    };

    AttackRow RowOf(UserAttack attack) => table.Attacks.First(row => row.Kind == attack.AttackKind);
}
