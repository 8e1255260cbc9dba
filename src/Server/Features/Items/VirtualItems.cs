namespace Server;

/// <summary>Items sent to a player wait as virtual items until the storeroom has a free cell.</summary>
public sealed class VirtualItems(ItemTable items, ItemFactory itemFactory, Storeroom storeroom, Push push) : ITimed
{
    void ITimed.Beat(Player player)
    {
        while (player.Data is { VirtualItems: [var item, ..] } data && Storeroom.HasRoom(player))
        {
            data.VirtualItems.Remove(item);
            push.To(player).OnItemRemovedFromVirtual(item.Id);
            storeroom.Add(player, item);
        }
    }

    [Command("send ID CLASS TYPE KIND: sends a player an item")]
    internal string Send(Player player, ushort itemClass, ushort type, ushort kind)
    {
        if (!items.Has([itemClass, type, kind])) throw new UsageException($"There is no item {itemClass} {type} {kind}");
        Send(player, items.Row([itemClass, type, kind]));
        return "sent";
    }

    internal Item Send(Player player, ItemRow row)
    {
        var item = itemFactory.Make(row, player.Data.Level);
        player.Data.VirtualItems.Add(item);
        push.To(player).OnItemAddedToVirtual(item);
        return item;
    }
}
