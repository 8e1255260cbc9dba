namespace Server;

/// <summary>Finds accounts, real or invented. Use <see cref="World.Player(long)"/> where only a real player will do.</summary>
public sealed class Accounts(World world, Neighbours neighbours) : IRules
{
    internal IEnumerable<Account> All => neighbours.All.Concat<Account>(world.Players);

    internal Account? Find(long id) =>
        id > World.LastReservedId ? world.Player(id) : neighbours.All.FirstOrDefault(neighbour => neighbour.Id == id);
}
