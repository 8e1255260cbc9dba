namespace Server;

/// <summary>Sells the pickaxe that opens the mine shaft, and its upgrades.</summary>
public sealed class Pickaxes(
    ItemTable items, ItemFactory itemFactory, FeeTable fees, Calendar calendar, ShaftCrew crew, RoomItems roomItems, ItemPower power, Purse purse,
    ShaftTimer timer, Push push) : IRules
{
    readonly Fee upgrade = fees.SpecialItemUpgrade;

    /// <summary>The cheapest first, because the game compares the player's gems with the first offer.</summary>
    internal StoreItem[] Offers { get; } =
        [.. items.Where(row => row.Source == ItemSource.Shaft).Select(itemFactory.Offer).OrderBy(offer => offer.Price.Premium)];

    public bool PurchaseSpecialItem(Player player, long specialItemId)
    {
        var phase = calendar.StateOf(player, Shaft.Code).Phase;
        if (phase == EventPhase.Round) throw new Refusal(ServerError.P_CannotBuyAlreadyActiveEventLK);
        if (phase != EventPhase.Invited) throw new Refusal(ServerError.P_CannotBuyNoActiveShaftEventsLK);
        var offer = Array.Find(Offers, offer => offer.Id == specialItemId) ?? throw new Refusal(ServerError.P_InvalidStoreItemLK);
        Purse.Require(player, offer.Price);
        Equip(player, offer);
        calendar.EndPhase(player, Shaft.Code);
        purse.Pay(player, offer.Price); // last, because each new balance makes the game offer a pickaxe to whoever has none
        return true;
    }

    internal void EquipCheapest(Player player) => Equip(player, Offers[0]);

    void Equip(Player player, StoreItem offer)
    {
        RoomItems.RequirePlaceFor(player, offer.Class);
        var pickaxe = itemFactory.Make(items.Row(offer), player.Data.Level);
        roomItems.Place(player, pickaxe);
        player.Shaft.PickaxeId = pickaxe.Id;
        player.Shaft.Investments = player.Shaft.NextInvestments = offer.Price.Premium;
    }

    /// <summary>Empty for an item that is no pickaxe of the player.</summary>
    public ItemPowerPayment GetSpecialItemUpgradeFee(Player player, long itemId) =>
        player.AllItems().FirstOrDefault(item => item.Id == itemId && item.Special) is { } item
            ? new() { Fee = FeeFor(item), NextLevelPower = power.Of(item, moreLevels: 1) }
            : new();

    public bool UpgradeSpecialItemLevel(Player player, long itemId)
    {
        if (!IsInUse(player, itemId)) throw new Refusal(ServerError.P_CannotUpgradeNoActiveEventLK);
        var item = player.RoomItem(itemId) ?? throw new Refusal(ServerError.P_NoItemLK);
        if (item.Level >= item.MaxLevel) throw new Refusal(ServerError.P_ItemLevelAtMaxLK);
        var fee = FeeFor(item);
        purse.Pay(player, fee);

        item.MaxEnchantmentLevel = ++item.Level;
        player.Shaft.NextInvestments += fee.Premium;
        player.Shaft.RepairFund += fee.Premium;
        crew.Grow(player);
        power.Update(player, item, () => push.To(player).OnItemLevelChanged(itemId, item.Level, item.MaxEnchantmentLevel));
        timer.Push(player, push.To(player));
        return true;
    }

    /// <summary>Whether this is the pickaxe of a shaft in which the player digs.</summary>
    internal bool IsInUse(Player player, long itemId) =>
        itemId == player.Shaft.PickaxeId && calendar.StateOf(player, Shaft.Code).Phase == EventPhase.Round;

    internal MultiCurrency FeeFor(Item item) => upgrade.After(item.Level - 1);
}
