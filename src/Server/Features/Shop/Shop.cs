namespace Server;

/// <summary>Offers items and modifiers for sale.</summary>
public sealed class Shop(
    ItemTable items, ModifierTable modifierTable, LevelTable levels, ItemFactory itemFactory, WinterShop winterShop, Purse purse, Storeroom storeroom,
    Modifiers modifiers) : IRules
{
    /// <summary>The offers by player level, starting with level 1. They differ only in <see cref="StoreItem.IsNew"/>.</summary>
    readonly StoreItem[][] offers = [.. levels.Select(level => OffersAt(level.Level, items, itemFactory))];
    readonly StoreItemModifier[] modifierOffers = [.. modifierTable.Select(Offer)];

    /// <summary>All items are offered at every player level. Like the modifiers, they can be listed without a login.</summary>
    public StoreItem[] GetPurchaseableItems(Session session) => offers[(session.Player?.Data.Level ?? 1) - 1];

    public StoreItemModifier[] GetPurchaseableModifiers() => modifierOffers;

    public bool PurchaseItem(Player player, long shopItemId)
    {
        var offer = offers[0].Concat(winterShop.OffersTo(player)).FirstOrDefault(offer => offer.Id == shopItemId)
            ?? throw new Refusal(ServerError.P_InvalidStoreItemLK);
        if (!Storeroom.HasRoom(player)) throw new Refusal(ServerError.P_ErrorPurchasingItemNoRoomLK);
        purse.Pay(player, offer.Price);
        storeroom.Add(player, itemFactory.Make(items.Row(offer), player.Data.Level));
        return true;
    }

    public bool PurchaseModifier(Player player, long shopModifierId)
    {
        var row = modifierTable.Find(row => row.Kind == shopModifierId) ?? throw new Refusal(ServerError.P_InvalidStoreModifierLK);
        if (!Modifiers.HasRoom(player)) throw new Refusal(ServerError.P_ErrorPurchasingModifierNoRoomLK);
        purse.Pay(player, row.Price);
        modifiers.Give(player, row);
        return true;
    }

    /// <summary>The offer's id is the modifier's kind.</summary>
    static StoreItemModifier Offer(ModifierRow row)
    {
        var offer = row.ToModifier<StoreItemModifier>(row.Kind);
        offer.Price = row.Price;
        return offer;
    }

    static StoreItem[] OffersAt(byte level, ItemTable items, ItemFactory itemFactory)
    {
        var rows = items.Where(row => row.Source == ItemSource.Shop).ToArray();
        var offers = Array.ConvertAll(rows, itemFactory.Offer);
        for (var i = 0; i < rows.Length; i++) offers[i].IsNew = level > 1 && rows[i].AccessLevel == level;
        return offers;
    }
}
