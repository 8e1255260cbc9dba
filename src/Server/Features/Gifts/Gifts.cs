namespace Server;

/// <summary>Gives the prizes of letters and promo codes.</summary>
public sealed class Gifts(
    ItemTable itemTable, ModifierTable modifierTable, ItemFactory itemFactory, Purse purse, Storeroom storeroom,
    Materials materials, Spells spells, Modifiers modifiers, Experience experience) : IRules
{
    /// <summary>
    /// Gives all gifts, or refuses without giving any if their items or modifiers do not fit. Money of one kind is given as one sum.
    /// </summary>
    internal void Give(Player player, params IReadOnlyCollection<GiftRow> gifts)
    {
        var (itemCount, modifierCount) = (gifts.Count(gift => gift.Item is not null), gifts.Count(gift => gift.Modifier > 0));
        var noRoomForItems = itemCount > 0 && !Storeroom.HasRoom(player, itemCount);
        var noRoomForModifiers = modifierCount > 0 && !Modifiers.HasRoom(player, modifierCount);
        if (noRoomForItems && noRoomForModifiers) throw new Refusal(ServerError.P_LetterItemsAndModifiersDeniedLK);
        if (noRoomForItems) throw new Refusal(ServerError.P_LetterItemsDeniedLK);
        if (noRoomForModifiers) throw new Refusal(ServerError.P_LetterModifiersDeniedLK);

        foreach (var sums in gifts.GroupBy(gift => gift.TransactionKind))
            purse.Give(player, sums.Aggregate(new MultiCurrency(), (sum, gift) => sum + gift.Money), sums.Key);
        foreach (var gift in gifts) GiveThings(player, gift);
    }

    /// <summary>Describes the gift for display in a letter.</summary>
    internal UserLetterPrize Preview(GiftRow gift) => new()
    {
        BalanceGain = gift.Money.IsEmpty() ? null : gift.Money,
        Item = gift.Item is null ? null : itemFactory.Preview(itemTable.Row(gift.Item)),
        Modifier = gift.Modifier == 0 ? null : modifierTable.Row(gift.Modifier).ToModifier<ItemModifier>(id: 0),
        ModifierAmount = gift.Modifier == 0 ? 0 : 1,
        Material = gift.Material is [var kind, var amount] ? new() { Kind = kind, Amount = (ulong)amount } : null,
        Attack = gift.Attack is [var spell, var charges] ? spells.Preview(spell, charges) : null,
        ExperienceGain = gift.Experience,
    };

    /// <summary>Describes several gifts as one reward.</summary>
    internal BotReward PreviewAll(IReadOnlyCollection<GiftRow> gifts)
    {
        var prizes = gifts.Select(Preview).ToList();
        return new()
        {
            Coins = new() { Ingame = gifts.Sum(gift => gift.Ingame) },
            BotCrystals = new() { Premium = gifts.Sum(gift => gift.Premium) },
            Items = [.. prizes.Select(prize => prize.Item).OfType<Item>()],
            Materials = [.. prizes.Select(prize => prize.Material).OfType<UserMaterial>()],
        };
    }

    void GiveThings(Player player, GiftRow gift)
    {
        if (gift.Material is [var kind, var amount]) materials.Give(player, kind, (ulong)amount);
        if (gift.Attack is [var spell, var charges]) spells.Give(player, spell, charges);
        if (gift.Modifier > 0) modifiers.Give(player, modifierTable.Row(gift.Modifier));
        if (gift.Item is not null) storeroom.Add(player, itemFactory.Make(itemTable.Row(gift.Item), player.Data.Level));
        experience.Give(player, gift.Experience);
    }
}
