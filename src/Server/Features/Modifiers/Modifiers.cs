namespace Server;

/// <summary>Raises an item's power for a limited time: with a modifier, or with a potion applied to the cauldron.</summary>
public sealed class Modifiers(World world, BrewingTable brewing, Storeroom storeroom, ItemPower power, Push push, TimeProvider time) : ITimed
{
    /// <summary>An item holds one modifier. One of equal or greater strength replaces it, and the old one is lost.</summary>
    public bool ApplyModifierToItem(Player player, long modifierId, long itemId)
    {
        var modifier = player.Data.Modifiers.Find(modifier => modifier.Id == modifierId) ?? throw new Refusal(ServerError.P_NoModifierLK);
        var item = player.RoomItem(itemId) ?? throw new Refusal(ServerError.P_NoItemLK);
        if (item.Modifiers.Exists(former => former.PowerDelta.Value > modifier.PowerDelta.Value))
            throw new Refusal(ServerError.P_CannotReplaceStrongerModifierLK);

        foreach (var former in item.Modifiers.ToList()) Unapply(player, item, former);
        player.Data.Modifiers.Remove(modifier);
        push.To(player).OnModifierRemovedFromStorage(modifierId);
        item.Modifiers.Add(modifier);
        push.To(player).OnModifierAppliedToItem(itemId, modifier);
        ExpireAfter(player, modifierId, modifier.Duration.Value);
        power.Update(player, item);
        return true;
    }

    /// <summary>The potion stays in the player's list of potions, but no longer occupies a cell.</summary>
    public bool ApplyPotionToCauldron(Player player, long potionId)
    {
        var potion = player.Data.Potions.Find(potion => potion.Id == potionId) ?? throw new Refusal(ServerError.P_NoPotionLK);
        if (potion.AppliedToCauldron) throw new Refusal(ServerError.P_PotionAlreadyAppliedToCauldronLK);
        var cauldron = player.Cauldron() ?? throw new Refusal(ServerError.P_NoCauldronInLoungeLK);
        if (cauldron.Potions.Exists(former => former.Power.Value > potion.Power.Value))
            throw new Refusal(ServerError.P_CannotReplaceStrongerPotionLK);

        foreach (var former in cauldron.Potions.ToList()) Unapply(player, cauldron, former);
        potion.AppliedToCauldron = true;
        cauldron.Potions.Add(potion);
        push.To(player).OnPotionAppliedToCauldron(potion);
        ExpireAfter(player, potionId, brewing.CauldronPotionHours);
        power.Update(player, cauldron);
        return true;
    }

    internal static bool HasRoom(Player player, int count = 1) => player.Data.Modifiers.Count + count <= player.Data.MaxModifierStorage;

    /// <summary>Adds a new modifier to the modifier storage. Check <see cref="HasRoom"/> first.</summary>
    internal void Give(Player player, ModifierRow row)
    {
        var modifier = row.ToModifier<ItemModifier>(world.NewId());
        player.Data.Modifiers.Add(modifier);
        push.To(player).OnModifierAddedToStorage(modifier);
    }

    void ITimed.Beat(Player player)
    {
        foreach (var expiry in player.ModifierExpiries.FindAll(expiry => expiry.EndsAt <= time.GetUtcNow())) Expire(player, expiry);
    }

    /// <summary>Removes the modifier or potion from its item, in the room or in the storeroom.</summary>
    void Expire(Player player, ModifierExpiry expiry)
    {
        player.ModifierExpiries.Remove(expiry);
        foreach (var item in (Item[])[.. player.RoomItems(), .. player.Data.StoreroomItems])
        {
            if (item.Modifiers.Find(modifier => modifier.Id == expiry.Id) is { } modifier) Unapply(player, item, modifier);
            else if (item.Potions.Find(potion => potion.Id == expiry.Id) is { } potion) Unapply(player, item, potion);
            else continue;
            power.Update(player, item);
            if (player.RoomItem(item.Id) is null) storeroom.PushChanged(player, item);
        }
        player.Data.Potions.RemoveAll(potion => potion.Id == expiry.Id); // the potion's cauldron may have been sold
    }

    void Unapply(Player player, Item item, ItemModifier modifier)
    {
        item.Modifiers.Remove(modifier);
        if (player.RoomItem(item.Id) is not null) push.To(player).OnModifierUnappliedFromItem(item.Id, modifier.Id);
    }

    void Unapply(Player player, Item cauldron, Potion potion)
    {
        cauldron.Potions.Remove(potion);
        push.To(player).OnPotionRemovedFromCauldron(potion.Id);
        player.Data.Potions.RemoveAll(stored => stored.Id == potion.Id);
        push.To(player).OnPotionRemovedFromStorage(potion.Id);
    }

    void ExpireAfter(Player player, long id, double hours) => player.ModifierExpiries.Add(new(id, time.GetUtcNow().AddHours(hours)));
}
