namespace Server;

/// <summary>Computes the power of items, and the player's power as the sum over the items in the room.</summary>
public sealed class ItemPower(ItemTable items, UpgradeTable upgrades, Push push, RuleFinder ruleFinder)
{
    /// <summary>Recomputes and pushes the power after an item's level, enchantment, extensions, modifiers or potions have changed.</summary>
    /// <param name="pushBetween">Sends pushes that belong after the item's power and before the player's.</param>
    public void Update(Player player, Item item, Action? pushBetween = null)
    {
        item.Power = Of(item);
        if (player.RoomItems().Contains(item)) push.To(player).OnItemPowerChanged(item.Id, item.Power);
        pushBetween?.Invoke();
        Update(player);
    }

    /// <summary>Recomputes the player's power and pushes it if it has changed.</summary>
    public void Update(Player player)
    {
        var (data, power) = (player.Data, OfRoom(player));
        if (power == (data.IntrinsicPower, data.FullPower)) return;
        (data.IntrinsicPower, data.FullPower) = power;
        push.To(player).OnPowerChanged(data.Id, power.Intrinsic, power.Full);
        foreach (var rules in ruleFinder.All<IPowerChange>()) rules.PowerChanged(player);
    }

    public static (double Intrinsic, double Full) OfRoom(Account account) =>
        (account.RoomItems().Sum(item => item.Power.Base.Value), account.RoomItems().Sum(item => item.Power.Full.Value));

    /// <summary>The item's power, optionally as it would be with more levels or enchantments.</summary>
    public ItemPowerStats Of(Item item, int moreLevels = 0, int moreEnchantments = 0)
    {
        var basic = items.Row(item).Power;
        var grown = basic * (1 + upgrades.LevelStep * (item.Level + moreLevels - 1));
        var power = grown + Math.Max(1, upgrades.EnchantStep * grown) * (item.EnchantementLevel + moreEnchantments)
            + item.Extensions.Sum(extension => extension.PowerDelta.Value)
            + item.Potions.Sum(potion => potion.Power.Value);
        var modifierFactor = item.Modifiers.Aggregate(1.0, (factor, modifier) => factor * modifier.PowerDelta.Value);
        return new() { Base = new(basic, new()), Full = new(power * modifierFactor, new()), FullUnmodified = new(power, new()) };
    }
}
