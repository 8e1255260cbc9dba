namespace Server;

/// <summary>Moves items between the room and the storeroom. The room holds one item of each class.</summary>
public sealed class RoomItems(Storeroom storeroom, ItemPower power, Push push) : IRules
{
    public void MoveItemToLounge(Player player, long itemId) => MoveToRoom(player, itemId);

    public void MoveItemToDecorations(Player player, long itemId) => MoveToRoom(player, itemId);

    public void MoveItemToStoreroom(Player player, long itemId)
    {
        if (player.Data.StoreroomItems.Exists(item => item.Id == itemId)) throw new Refusal(ServerError.P_AlreadyInStoreroomLK);
        var item = player.RoomItem(itemId) ?? throw new Refusal(ServerError.P_NoItemLK);
        if (!Storeroom.HasRoom(player)) throw new Refusal(ServerError.P_NoRoomInStoreroomLK);
        MoveToStoreroom(player, item);
        power.Update(player);
    }

    /// <summary>An item of the same class in the room takes the freed storeroom cell, so the swap needs no free cell.</summary>
    void MoveToRoom(Player player, long itemId)
    {
        if (player.RoomItem(itemId) is not null) throw new Refusal(ServerError.P_AlreadyInRoomLK);
        var item = player.Data.StoreroomItems.Find(item => item.Id == itemId) ?? throw new Refusal(ServerError.P_NoItemLK);
        storeroom.Remove(player, item);
        Place(player, item);
    }

    /// <summary>Refuses if the room has an item of this class that the storeroom cannot take.</summary>
    internal static void RequirePlaceFor(Player player, byte itemClass)
    {
        if (FindInRoom(player, itemClass) is not null && !Storeroom.HasRoom(player)) throw new Refusal(ServerError.P_NoRoomInStoreroomLK);
    }

    /// <summary>Puts an item into the room. One of the same class moves to the storeroom.</summary>
    internal void Place(Player player, Item item)
    {
        if (FindInRoom(player, item.Class) is { } former) MoveToStoreroom(player, former);
        RoomListOf(player, item).Add(item);
        if (item.Decoration) push.To(player).OnItemAddedToDecorations(item);
        else push.To(player).OnItemAddedToLounge(item);
        power.Update(player);
    }

    void MoveToStoreroom(Player player, Item item)
    {
        RoomListOf(player, item).Remove(item);
        if (item.Decoration) push.To(player).OnItemRemovedFromDecorations(item.Id);
        else push.To(player).OnItemRemovedFromLounge(item.Id);
        storeroom.Add(player, item);
    }

    static Item? FindInRoom(Player player, byte itemClass) => player.RoomItems().FirstOrDefault(item => item.Class == itemClass);

    static List<Item> RoomListOf(Player player, Item item) => item.Decoration ? player.Data.DecorationItems : player.Data.LoungeItems;
}
