namespace Server;

/// <summary>Items sent to a player wait as virtual items until the storeroom has a free cell.</summary>
public sealed class VirtualItems(World world, ItemTable items, ItemFactory itemFactory, Storeroom storeroom, Push push) : ITimed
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
    internal string Send(long id, ushort itemClass, ushort type, ushort kind)
    {
        if (world.Player(id) is not { } player) return $"There is no player {id}";
        var item = itemFactory.Make(items.Row([itemClass, type, kind]), player.Data.Level);
        player.Data.VirtualItems.Add(item);
        push.To(player).OnItemAddedToVirtual(item);
        return "sent";
    }
}
