namespace Server;

/// <summary>Gives what letters, codes and other presents hold.</summary>
public sealed class Gifts(Tables tables, Purse purse, Materials materials, Spells spells, ItemMaking making, Push push)
{
    /// <summary>Refuses, before anything is given, when there is no room for all of them.</summary>
    public void Give(Player player, params IReadOnlyCollection<GiftRow> gifts)
    {
        var (data, items, modifiers) = (player.Data, gifts.Count(gift => gift.Item is not null), gifts.Count(gift => gift.Modifier > 0));
        var noRoomForItems = items > 0 && data.StoreroomItems.Count + items > data.MaxStoreroomStorage;
        var noRoomForModifiers = modifiers > 0 && data.Modifiers.Count + modifiers > data.MaxModifierStorage;
        if (noRoomForItems && noRoomForModifiers) throw new Refusal(ServerError.P_LetterItemsAndModifiersDeniedLK);
        if (noRoomForItems) throw new Refusal(ServerError.P_LetterItemsDeniedLK);
        if (noRoomForModifiers) throw new Refusal(ServerError.P_LetterModifiersDeniedLK);

        foreach (var gift in gifts) Give(player, gift);
    }

    /// <summary>The same as a letter shows it before it is claimed.</summary>
    public UserLetterPrize Show(GiftRow gift) => new()
    {
        BalanceGain = gift.Money.IsEmpty() ? null : gift.Money,
        Item = gift.Item is null ? null : making.Show(tables.Item(gift.Item)),
        Modifier = gift.Modifier == 0 ? null : making.Show(tables.Modifier(gift.Modifier)),
        ModifierAmount = gift.Modifier == 0 ? 0 : 1,
        Material = gift.Material is [var kind, var amount] ? new() { Kind = kind, Amount = (ulong)amount } : null,
        Attack = gift.Attack is [var spell, var charges] ? spells.Show(spell, charges) : null,
    };

    void Give(Player player, GiftRow gift)
    {
        purse.Give(player, gift.Money);
        if (gift.Material is [var kind, var amount]) materials.Give(player, kind, (ulong)amount);
        if (gift.Attack is [var spell, var charges]) spells.Give(player, spell, charges);
        if (gift.Modifier > 0)
        {
            var modifier = making.Make(tables.Modifier(gift.Modifier));
            player.Data.Modifiers.Add(modifier);
            push.To(player).OnModifierAddedToStorage(modifier);
        }
        if (gift.Item is not null)
        {
            var item = making.Make(tables.Item(gift.Item), player.Data.Level);
            player.Data.StoreroomItems.Add(item);
            push.To(player).OnItemAddedToStoreroom(item);
        }
    }
}
