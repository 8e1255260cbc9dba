namespace Server;

/// <summary>House spirits go visiting now and then, from the level on at which players see theirs.</summary>
public sealed class Keepers(World world, Tables tables, Push push, TimeProvider time) : ITimed
{
    const int FirstLevel = 2;

    void ITimed.Beat()
    {
        foreach (var player in world.Players)
        {
            if (player.Data.Level < FirstLevel || player.Data.MyKeeper is not { } keeper || player.KeeperMovesAt > time.GetUtcNow()) continue;
            if (player.KeeperMovesAt != default) Move(player, keeper);
            player.KeeperMovesAt = time.GetUtcNow().AddSeconds(keeper.NotAtHome ? tables.Keepers.AwayForSeconds : tables.Keepers.AwayEverySeconds);
        }
    }

    void Move(Player player, Keeper keeper)
    {
        keeper.NotAtHome = !keeper.NotAtHome;
        if (keeper.NotAtHome) push.To(player).OnKeeperRemoved(keeper.Id);
        else push.To(player).OnKeeperAdded(keeper);
    }
}
