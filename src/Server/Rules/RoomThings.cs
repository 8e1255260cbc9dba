namespace Server;

/// <summary>Things move between room and storeroom. In the room there is one place for each class.</summary>
public sealed class RoomThings(ItemPower power, Push push) : IRules
{
    public void MoveItemToLounge(Player player, long itemId) => Put(player, itemId);

    public void MoveItemToDecorations(Player player, long itemId) => Put(player, itemId);

    public void MoveItemToStoreroom(Player player, long itemId)
    {
        var data = player.Data;
        if (data.StoreroomItems.Exists(item => item.Id == itemId)) throw new Refusal(ServerError.P_AlreadyInStoreroomLK);
        var item = InRoom(player, itemId) ?? throw new Refusal(ServerError.P_NoItemLK);
        if (data.StoreroomItems.Count >= data.MaxStoreroomStorage) throw new Refusal(ServerError.P_NoRoomInStoreroomLK);
        PutAway(player, item);
        power.Update(player);
    }

    internal static Item? InRoom(Player player, long itemId) =>
        player.Data.LoungeItems.Concat(player.Data.DecorationItems).FirstOrDefault(item => item.Id == itemId);

    /// <summary>What stands in its place goes where it has been, so there is always room for that.</summary>
    void Put(Player player, long itemId)
    {
        var (data, client) = (player.Data, push.To(player));
        if (InRoom(player, itemId) is not null) throw new Refusal(ServerError.P_AlreadyInRoomLK);
        var item = data.StoreroomItems.Find(item => item.Id == itemId) ?? throw new Refusal(ServerError.P_NoItemLK);
        var former = PlaceOf(player, item).Find(other => other.Class == item.Class);

        data.StoreroomItems.Remove(item);
        client.OnItemRemovedFromStoreroom(itemId);
        if (former is not null) PutAway(player, former);
        PlaceOf(player, item).Add(item);
        if (item.Decoration) client.OnItemAddedToDecorations(item);
        else client.OnItemAddedToLounge(item);
        power.Update(player);
    }

    void PutAway(Player player, Item item)
    {
        PlaceOf(player, item).Remove(item);
        if (item.Decoration) push.To(player).OnItemRemovedFromDecorations(item.Id);
        else push.To(player).OnItemRemovedFromLounge(item.Id);
        player.Data.StoreroomItems.Add(item);
        push.To(player).OnItemAddedToStoreroom(item);
    }

    static List<Item> PlaceOf(Player player, Item item) => item.Decoration ? player.Data.DecorationItems : player.Data.LoungeItems;
}
