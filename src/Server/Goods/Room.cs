namespace Server;

/// <summary>Finds items in a player's room, which is the lounge and the decorations together.</summary>
static class Room
{
    public static IEnumerable<Item> RoomItems(this Player player) => player.Data.LoungeItems.Concat(player.Data.DecorationItems);

    public static Item? RoomItem(this Player player, long itemId) => player.RoomItems().FirstOrDefault(item => item.Id == itemId);

    public static Item? Cauldron(this Player player) => player.Data.LoungeItems.Find(item => item.Class == ItemClass.Cauldron);
}
