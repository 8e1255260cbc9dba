namespace Server;

/// <summary>Sells extensions for the items in the room. An item holds one extension of each extension class.</summary>
public sealed class ItemExtensions(World world, ItemExtensionTable table, Purse purse, ItemPower power, Push push, Random random) : IRules
{
    /// <summary>Includes extension classes that the item already has, because the client derives the item's slots from the offers.</summary>
    public StoreItemExtension[] GetPurchaseableExtensions(Player player, long itemId) =>
        player.RoomItem(itemId) is { } item && TakesExtensions(item) ? [.. table.Select(row => Offer(row, item))] : [];

    public bool PurchaseExtension(Player player, long shopExtensionId, long itemId)
    {
        var row = table.Find(row => row.OfferId == shopExtensionId) ?? throw new Refusal(ServerError.P_InvalidStoreExtensionLK);
        var item = player.RoomItem(itemId) ?? throw new Refusal(ServerError.P_NoItemLK);
        if (!TakesExtensions(item)) throw new Refusal(ServerError.P_IncompatibleExtensionLK);
        if (item.Extensions.Exists(extension => extension.Class == row.Class)) throw new Refusal(ServerError.P_ExtensionAlreadyPresentLK);
        purse.Pay(player, row.Price);

        var extension = Make<ItemExtension>(row, world.NewId(), item);
        extension.PowerDelta.Value = random.Next(row.PowerMin, row.PowerMax + 1);
        item.Extensions.Add(extension);
        push.To(player).OnExtensionAddedToItem(itemId, extension);
        power.Update(player, item);
        return true;
    }

    static StoreItemExtension Offer(ItemExtensionRow row, Item item)
    {
        var offer = Make<StoreItemExtension>(row, row.OfferId, item);
        offer.Price = row.Price;
        return offer;
    }

    /// <summary>The extension fits every item of the same item class, whatever its kind.</summary>
    internal static T Make<T>(ItemExtensionRow row, long id, Item item) where T : ItemExtension, new() => new()
    {
        Id = id,
        Class = row.Class,
        Kind = row.Kind,
        CompatibleItemClass = item.Class,
        ViewLevel = item.ViewLevel,
        PowerDelta = new(0, new(up: new() { Value = row.PowerMax }, down: new() { Value = row.PowerMin })),
    };

    internal static bool TakesExtensions(Item item) => item is { Decoration: false, Special: false };
}

[Table("extensions")]
public sealed class ItemExtensionTable : List<ItemExtensionRow>, ICheckedTable
{
    public ItemExtensionRow Row(ItemExtension extension) => this.First(row => row.Class == extension.Class && row.Kind == extension.Kind);

    IEnumerable<string> ICheckedTable.Faults(Tables tables) => Tables.Duplicates(this, row => $"extension {row.OfferId}");
}

public sealed record ItemExtensionRow(byte Class, ushort Kind, int PowerMin, int PowerMax, MultiCurrency Price, byte AccessLevel)
{
    public long OfferId => 100 * Class + Kind;
}
