namespace Server;

/// <summary>A thing that somebody sends waits until there is room for it in the storeroom.</summary>
public sealed class ReceivedThings(World world, Tables tables, ItemMaking making, Push push) : ITimed
{
    void ITimed.Beat()
    {
        foreach (var player in world.Players)
            while (player.Data is { VirtualItems: [var item, ..] } data && data.StoreroomItems.Count < data.MaxStoreroomStorage)
            {
                data.VirtualItems.Remove(item);
                push.To(player).OnItemRemovedFromVirtual(item.Id);
                data.StoreroomItems.Add(item);
                push.To(player).OnItemAddedToStoreroom(item);
            }
    }

    [Command("send ID CLASS TYPE KIND: somebody sends a thing")]
    internal string Send(long id, ushort itemClass, ushort type, ushort kind)
    {
        if (world.Player(id) is not { } player) return $"There is no player {id}";
        var item = making.Make(tables.Item([itemClass, type, kind]), player.Data.Level);
        player.Data.VirtualItems.Add(item);
        push.To(player).OnItemAddedToVirtual(item);
        return "sent";
    }
}
