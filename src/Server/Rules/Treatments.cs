namespace Server;

/// <summary>What makes a thing of the room stronger for a while: a polish, and for the cauldron a potion.</summary>
public sealed class Treatments(World world, Tables tables, ItemPower power, Push push, TimeProvider time) : ITimed
{
    /// <summary>A thing holds one polish. A better one takes the place of the one before, which is gone.</summary>
    public bool ApplyModifierToItem(Player player, long modifierId, long itemId)
    {
        var modifier = player.Data.Modifiers.Find(modifier => modifier.Id == modifierId) ?? throw new Refusal(ServerError.P_NoModifierLK);
        var item = RoomThings.InRoom(player, itemId) ?? throw new Refusal(ServerError.P_NoItemLK);
        if (item.Modifiers.Exists(former => former.PowerDelta.Value > modifier.PowerDelta.Value))
            throw new Refusal(ServerError.P_CannotReplaceStrongerModifierLK);

        foreach (var former in item.Modifiers.ToList()) WearOff(player, item, former);
        player.Data.Modifiers.Remove(modifier);
        push.To(player).OnModifierRemovedFromStorage(modifierId);
        item.Modifiers.Add(modifier);
        push.To(player).OnModifierAppliedToItem(itemId, modifier);
        Remember(player, modifierId, modifier.Duration.Value);
        power.Update(player, item);
        return true;
    }

    /// <summary>The potion stays among the player's, but takes no place there any more.</summary>
    public bool ApplyPotionToCauldron(Player player, long potionId)
    {
        var potion = player.Data.Potions.Find(potion => potion.Id == potionId) ?? throw new Refusal(ServerError.P_NoPotionLK);
        if (potion.AppliedToCauldron) throw new Refusal(ServerError.P_PotionAlreadyAppliedToCauldronLK);
        var cauldron = player.Data.LoungeItems.Find(item => item.Class == 1) ?? throw new Refusal(ServerError.P_NoCauldronInLoungeLK);
        if (cauldron.Potions.Exists(former => former.Power.Value > potion.Power.Value))
            throw new Refusal(ServerError.P_CannotReplaceStrongerPotionLK);

        foreach (var former in cauldron.Potions.ToList()) WearOff(player, cauldron, former);
        potion.AppliedToCauldron = true;
        cauldron.Potions.Add(potion);
        push.To(player).OnPotionAppliedToCauldron(potion);
        Remember(player, potionId, tables.Brewing.CauldronPotionHours);
        power.Update(player, cauldron);
        return true;
    }

    void ITimed.Beat()
    {
        foreach (var player in world.Players)
            foreach (var treatment in player.Treatments.FindAll(treatment => treatment.EndsAt <= time.GetUtcNow())) End(player, treatment);
    }

    /// <summary>Wherever the thing is by now, if it is still there.</summary>
    void End(Player player, Treatment treatment)
    {
        player.Treatments.Remove(treatment);
        foreach (var item in (Item[])[.. player.Data.LoungeItems, .. player.Data.DecorationItems, .. player.Data.StoreroomItems])
        {
            if (item.Modifiers.Find(modifier => modifier.Id == treatment.Id) is { } modifier) WearOff(player, item, modifier);
            else if (item.Potions.Find(potion => potion.Id == treatment.Id) is { } potion) WearOff(player, item, potion);
            else continue;
            power.Update(player, item);
            if (RoomThings.InRoom(player, item.Id) is not null) continue;

            // No push changes a thing in the storeroom: it is told anew.
            push.To(player).OnItemRemovedFromStoreroom(item.Id);
            push.To(player).OnItemAddedToStoreroom(item);
        }
        player.Data.Potions.RemoveAll(potion => potion.Id == treatment.Id); // its cauldron may have been sold
    }

    void WearOff(Player player, Item item, ItemModifier modifier)
    {
        item.Modifiers.Remove(modifier);
        if (RoomThings.InRoom(player, item.Id) is not null) push.To(player).OnModifierUnappliedFromItem(item.Id, modifier.Id);
    }

    void WearOff(Player player, Item cauldron, Potion potion)
    {
        cauldron.Potions.Remove(potion);
        push.To(player).OnPotionRemovedFromCauldron(potion.Id);
        player.Data.Potions.RemoveAll(stored => stored.Id == potion.Id);
        push.To(player).OnPotionRemovedFromStorage(potion.Id);
    }

    void Remember(Player player, long id, double hours) => player.Treatments.Add(new(id, time.GetUtcNow().AddHours(hours)));
}
