namespace Server;

/// <summary>Uses up what a player throws at a monster: a charge of an attack or a spell, and the potion that some need.</summary>
public sealed class BattleThrows(Attacks attacks, Push push) : IRules
{
    /// <summary>Returns the damage. Refuses before anything is used up.</summary>
    internal long Throw(Player player, long attackId, long potionId)
    {
        var reloading = player.Fight.Attacks.Find(reloading => reloading.Attack.Id == attackId);
        var attack = reloading?.Attack ?? player.Spells.Find(spell => spell.Id == attackId)
            ?? throw new Refusal(ServerError.P_NoAvailableAttackChargesLK);
        if (player.Data.Level < attack.AccessLevel) throw new Refusal(ServerError.P_InaccessibleAttackLK);
        if (attack.Amount < 1) throw new Refusal(ServerError.P_NoAvailableAttackChargesLK);
        var damage = attack.RequiresPotion ? TakePotion(player, potionId) * attack.PotionDamageFactor : attack.DirectDamage;

        if (reloading is not null) attacks.Use(player, reloading);
        else
        {
            attack.Amount--;
            push.To(player).OnAttackChanged(attack);
        }
        return damage;
    }

    /// <summary>Returns the potion's power as the client shows it, without decimals.</summary>
    long TakePotion(Player player, long potionId)
    {
        var potion = player.Data.Potions.Find(potion => potion.Id == potionId) ?? throw new Refusal(ServerError.P_NoPotionLK);
        if (potion.AppliedToCauldron) throw new Refusal(ServerError.P_PotionAlreadyAppliedToCauldronLK);
        player.Data.Potions.Remove(potion);
        push.To(player).OnPotionRemovedFromStorage(potionId);
        return (long)potion.Power.Value;
    }
}
