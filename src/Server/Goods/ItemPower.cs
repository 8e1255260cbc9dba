namespace Server;

/// <summary>How strong things are, and with them the player.</summary>
public sealed class ItemPower(Tables tables, Push push)
{
    /// <summary>After a thing's level, enchantment, extensions, modifiers or potions have changed.</summary>
    /// <param name="tellChange">For news that come after the thing's power and before the player's.</param>
    public void Update(Player player, Item item, Action? tellChange = null)
    {
        item.Power = Of(item);
        if (IsInRoom(player, item)) push.To(player).OnItemPowerChanged(item.Id, item.Power);
        tellChange?.Invoke();
        Update(player);
    }

    /// <summary>After other things stand in the room than before.</summary>
    public void Update(Player player)
    {
        var (data, room) = (player.Data, player.Data.LoungeItems.Concat(player.Data.DecorationItems).ToList());
        var power = (Intrinsic: room.Sum(item => item.Power.Base.Value), Full: room.Sum(item => item.Power.Full.Value));
        if (power == (data.IntrinsicPower, data.FullPower)) return;
        (data.IntrinsicPower, data.FullPower) = power;
        push.To(player).OnPowerChanged(data.Id, power.Intrinsic, power.Full);
    }

    /// <summary>As it is, or as it would be with some more levels or enchantments.</summary>
    public ItemPowerStats Of(Item item, int moreLevels = 0, int moreEnchantments = 0)
    {
        var (basic, rules) = (tables.Item(item).Power, tables.Upgrades);
        var grown = basic * (1 + rules.LevelStep * (item.Level + moreLevels - 1));
        var power = grown + Math.Max(1, rules.EnchantStep * grown) * (item.EnchantementLevel + moreEnchantments)
            + item.Extensions.Sum(extension => extension.PowerDelta.Value)
            + item.Potions.Sum(potion => potion.Power.Value);
        var stronger = item.Modifiers.Aggregate(1.0, (factor, modifier) => factor * modifier.PowerDelta.Value);
        return new() { Base = new(basic, new()), Full = new(power * stronger, new()), FullUnmodified = new(power, new()) };
    }

    static bool IsInRoom(Player player, Item item) => player.Data.LoungeItems.Contains(item) || player.Data.DecorationItems.Contains(item);
}
