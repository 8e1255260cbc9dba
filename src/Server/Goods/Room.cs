namespace Server;

/// <summary>Finds items in an account's room, which is the lounge and the decorations together.</summary>
static class Room
{
    public static IEnumerable<Item> RoomItems(this Account account) => account.Data.LoungeItems.Concat(account.Data.DecorationItems);

    /// <summary>Also the items in the storeroom.</summary>
    public static IEnumerable<Item> AllItems(this Account account) => account.RoomItems().Concat(account.Data.StoreroomItems);

    public static Item? RoomItem(this Account account, long itemId) => account.RoomItems().FirstOrDefault(item => item.Id == itemId);

    public static Item? Cauldron(this Account account) => account.Data.LoungeItems.Find(item => item.Class == ItemClass.Cauldron);
}
