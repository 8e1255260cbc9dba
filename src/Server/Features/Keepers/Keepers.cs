namespace Server;

/// <summary>
/// Sends a player's keeper away and home again at fixed intervals, from the level at which the client shows keepers. While away it
/// wanders through the family tree from neighbour to neighbour, who mention it in the chat, and brings gossip home.
/// </summary>
public sealed class Keepers(
    KeeperTable table, FamilyTree tree, Neighbours neighbours, Chat chat, SmallTalk smallTalk, Push push, TimeProvider time, Random random)
    : ITimed
{
    const int FirstLevel = 2;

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

    /// <summary>Gives a keeper who is away other hosts, because the tree has changed around the player.</summary>
    internal void ChooseNewWay(Player player)
    {
        if (player.Data.MyKeeper is { NotAtHome: true }) player.KeeperTrip = new() { Hosts = ChooseHosts(player) };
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

    /// <summary>
    /// A random way through the family tree that starts at the player and passes each neighbour once. It never goes up to a parent and down
    /// to another child, because on the screen those two children may be far apart. Empty if no such way is long enough.
    /// </summary>
    List<long> ChooseHosts(Player player)
    {
        var (way, length) = (new List<long>(), random.Next(table.MinHosts, table.MaxHosts + 1));
        Extend(player, hasComeUp: false);
        return way;

        bool Extend(Account last, bool hasComeUp)
        {
            if (way.Count == length) return true;
            var next = tree.NextTo(last).OfType<Neighbour>()
                .Where(neighbour => !way.Contains(neighbour.Id) && !(hasComeUp && tree.ParentOf(neighbour) == last)).ToArray();
            random.Shuffle(next);
            foreach (var host in next)
            {
                way.Add(host.Id);
                if (Extend(host, hasComeUp: tree.ParentOf(last) == host)) return true;
                way.RemoveAt(way.Count - 1);
            }
            return false;
        }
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
