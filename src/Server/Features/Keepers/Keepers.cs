namespace Server;

/// <summary>
/// Sends a player's keeper away and home again at fixed intervals, from the level at which the client shows keepers. While away it visits
/// some neighbours in turn, who mention it in the chat, and brings gossip home.
/// </summary>
public sealed class Keepers(KeeperTable table, Neighbours neighbours, Chat chat, SmallTalk smallTalk, Push push, TimeProvider time, Random random)
    : ITimed
{
    const int FirstLevel = 2;

    /// <summary>The strongest neighbours, whom every player finds in the rating, can be hosts.</summary>
    const int KnownToAll = 10;

    /// <summary>Whether the keeper is or was at that user's since it left home.</summary>
    public KeeperSearchResult SeekKeeper(Player player, long keeperId, long userId)
    {
        var trail = player.Data.MyKeeper?.Id == keeperId ? Trail(player) : [];
        return trail is [.., var host] && host == userId ? KeeperSearchResult.IsHere
            : trail.Contains(userId) ? KeeperSearchResult.WasHere : KeeperSearchResult.NotHere;
    }

    void ITimed.Beat(Player player)
    {
        if (player.Data.Level < FirstLevel || player.Data.MyKeeper is not { } keeper) return;
        if (player.KeeperMovesAt <= time.GetUtcNow())
        {
            if (player.KeeperMovesAt != default) Move(player, keeper);
            player.KeeperMovesAt = time.GetUtcNow().AddSeconds(keeper.NotAtHome ? table.AwayForSeconds : table.AwayEverySeconds);
        }
        if (push.IsOnline(player) && Trail(player) is { Count: var visits } trail && visits > player.KeeperTrip.MentionedVisits)
        {
            player.KeeperTrip.MentionedVisits = visits;
            Say(trail[^1], "KeeperHere", player.Data.Name);
        }
    }

    /// <summary>The ids of the hosts since the keeper left home, ending with the present one. Empty while it is at home.</summary>
    internal IReadOnlyList<long> Trail(Player player)
    {
        var hosts = player.KeeperTrip.Hosts;
        if (player.Data.MyKeeper is not { NotAtHome: true } || hosts.Count == 0) return [];
        var shareLeft = (player.KeeperMovesAt - time.GetUtcNow()).TotalSeconds / table.AwayForSeconds;
        return hosts[..Math.Clamp((int)((1 - shareLeft) * hosts.Count) + 1, 1, hosts.Count)];
    }

    void Move(Player player, Keeper keeper)
    {
        keeper.NotAtHome = !keeper.NotAtHome;
        if (!keeper.NotAtHome && push.IsOnline(player) && player.KeeperTrip.Hosts is [.., var teller, var last] && Find(last) is { } subject)
            Say(teller, "Gossip", subject.Data.Name);
        player.KeeperTrip = new() { Hosts = keeper.NotAtHome ? ChooseHosts(player) : [] };
        if (keeper.NotAtHome) push.To(player).OnKeeperRemoved(keeper.Id);
        else push.To(player).OnKeeperAdded(keeper);
    }

    void Say(long neighbourId, string textKeys, string name)
    {
        if (Find(neighbourId) is { } speaker) chat.Say(speaker, smallTalk.Unheard(textKeys), name);
    }

    Neighbour? Find(long id) => neighbours.All.FirstOrDefault(neighbour => neighbour.Id == id);

    /// <summary>Only neighbours whose rooms the player has a way to.</summary>
    List<long> ChooseHosts(Player player)
    {
        var known = neighbours.All.OrderByDescending(neighbour => neighbour.Data.FullPower).Take(KnownToAll)
            .Concat(neighbours.All.Where(neighbour => player.Circle.Friends.Exists(friend => friend.Id == neighbour.Id)))
            .Select(neighbour => neighbour.Id).Distinct().ToArray();
        random.Shuffle(known);
        return [.. known.Take(random.Next(table.MinHosts, table.MaxHosts + 1))];
    }
}

[Table("keepers")]
public sealed record KeeperTable(int AwayEverySeconds, int AwayForSeconds, int MinHosts, int MaxHosts) : ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables)
    {
        if (AwayForSeconds <= 0 || MinHosts < 1 || MaxHosts < MinHosts)
            yield return "AwayForSeconds and MinHosts must be above 0, and MaxHosts no smaller";
    }
}

/// <summary>The way of a keeper who is away from home.</summary>
public sealed class KeeperTrip
{
    /// <summary>The ids of the neighbours whom it visits, one after the other and equally long.</summary>
    public List<long> Hosts { get; set; } = [];

    /// <summary>The number of visits that the chat has heard of.</summary>
    public int MentionedVisits { get; set; }
}
