namespace Server;

/// <summary>Sends a player's keeper away and home again at fixed intervals, from the level at which the client shows keepers.</summary>
public sealed class Keepers(KeeperTable table, Push push, TimeProvider time) : ITimed
{
    const int FirstLevel = 2;

    void ITimed.Beat(Player player)
    {
        if (player.Data.Level < FirstLevel || player.Data.MyKeeper is not { } keeper || player.KeeperMovesAt > time.GetUtcNow()) return;
        if (player.KeeperMovesAt != default) Move(player, keeper);
        player.KeeperMovesAt = time.GetUtcNow().AddSeconds(keeper.NotAtHome ? table.AwayForSeconds : table.AwayEverySeconds);
    }

    void Move(Player player, Keeper keeper)
    {
        keeper.NotAtHome = !keeper.NotAtHome;
        if (keeper.NotAtHome) push.To(player).OnKeeperRemoved(keeper.Id);
        else push.To(player).OnKeeperAdded(keeper);
    }
}

[Table("keepers")]
public sealed record KeeperTable(int AwayEverySeconds, int AwayForSeconds);
