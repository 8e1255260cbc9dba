namespace Server;

/// <summary>The only place where items enter or leave a player's storeroom.</summary>
public sealed class Storeroom(Push push)
{
    public static bool HasRoom(Player player, int count = 1) => player.Data.StoreroomItems.Count + count <= player.Data.MaxStoreroomStorage;

    /// <summary>Adds and pushes the item. The caller checks <see cref="HasRoom"/> before paying, because each call has its own refusal.</summary>
    public void Add(Player player, Item item)
    {
        player.Data.StoreroomItems.Add(item);
        push.To(player).OnItemAddedToStoreroom(item);
    }

    public void Remove(Player player, Item item)
    {
        player.Data.StoreroomItems.Remove(item);
        push.To(player).OnItemRemovedFromStoreroom(item.Id);
    }

    /// <summary>Pushes a changed item as removed and added again, because no push updates an item in the storeroom.</summary>
    public void PushChanged(Player player, Item item)
    {
        push.To(player).OnItemRemovedFromStoreroom(item.Id);
        push.To(player).OnItemAddedToStoreroom(item);
    }
}
