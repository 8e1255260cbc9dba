namespace Server;

/// <summary>What hangs on the things of the room: one of each class.</summary>
public sealed class Trimmings(World world, Tables tables, Purse purse, ItemPower power, Push push, Random chance) : IRules
{
    /// <summary>Also for hooks that are taken: clients know the hooks of a thing by its offers.</summary>
    public StoreItemExtension[] GetPurchaseableExtensions(Player player, long itemId) =>
        RoomThings.InRoom(player, itemId) is { } item && HasHooks(item) ? [.. tables.Extensions.Select(row => Offer(row, item))] : [];

    public bool PurchaseExtension(Player player, long shopExtensionId, long itemId)
    {
        var row = tables.Extensions.FirstOrDefault(row => row.OfferId == shopExtensionId) ?? throw new Refusal(ServerError.P_InvalidStoreExtensionLK);
        var item = RoomThings.InRoom(player, itemId) ?? throw new Refusal(ServerError.P_NoItemLK);
        if (!HasHooks(item)) throw new Refusal(ServerError.P_IncompatibleExtensionLK);
        if (item.Extensions.Exists(extension => extension.Class == row.Class)) throw new Refusal(ServerError.P_ExtensionAlreadyPresentLK);
        purse.Pay(player, row.Price);

        var extension = Make<ItemExtension>(row, world.NewId(), item);
        extension.PowerDelta.Value = chance.Next(row.PowerMin, row.PowerMax + 1);
        item.Extensions.Add(extension);
        push.To(player).OnExtensionAddedToItem(itemId, extension);
        power.Update(player, item);
        return true;
    }

    static StoreItemExtension Offer(ExtensionRow row, Item item)
    {
        var offer = Make<StoreItemExtension>(row, row.OfferId, item);
        offer.Price = row.Price;
        return offer;
    }

    /// <summary>It fits all things of the class, whatever their kind.</summary>
    static T Make<T>(ExtensionRow row, long id, Item item) where T : ItemExtension, new() => new()
    {
        Id = id,
        Class = row.Class,
        Kind = row.Kind,
        CompatibleItemClass = item.Class,
        ViewLevel = item.ViewLevel,
        PowerDelta = new(0, new(up: new() { Value = row.PowerMax }, down: new() { Value = row.PowerMin })),
    };

    static bool HasHooks(Item item) => item is { Decoration: false, Special: false };
}
