namespace Server;

/// <summary>
/// Mends what no rule makes, but what an edited file or a fault of an earlier server can have left: with it, each login would fail or never end,
/// and so would others' lists.
/// </summary>
static class WorldRepair
{
    /// <summary>Removes the players who cannot be as they are, and returns one message for each who is missing.</summary>
    public static List<string> LeaveOutDamaged(World world, LevelTable levels)
    {
        var damaged = world.Players.Where(player => !IsSound(player.Data, levels)).ToList();
        damaged.ForEach(world.Players.Remove);
        return
        [
            .. world.Players.Unreadable.Select(reason => $"A player cannot be read and is left out: {reason}"),
            .. damaged.Select(player => $"Player {player.Data.Id} has an impossible level or sum and is left out"),
        ];
    }

    /// <summary>
    /// Takes one account out of each ring in the family tree, if possible a neighbour, or a player who has not paid for the place. Returns one
    /// message for each. A player gets another place at the next login, a neighbour becomes a root.
    /// </summary>
    public static List<string> CutRings(World world)
    {
        var accounts = world.Neighbourhood.Neighbours.Concat<Account>(world.Players).DistinctBy(account => account.Data.Id)
            .ToDictionary(account => account.Data.Id);
        var (seen, messages) = (new HashSet<Account>(), new List<string>());
        foreach (var account in accounts.Values)
        {
            var (way, next) = (new List<Account>(), account);
            for (; next is not null && seen.Add(next); next = accounts.GetValueOrDefault(next.TreeParentId ?? 0)) way.Add(next);
            if (next is null || way.IndexOf(next) is not (>= 0 and var start)) continue;
            var cut = way[start..].MinBy(member => member is Player player ? 1 + player.TreeMoves : 0)!;
            cut.TreeParentId = cut is Player ? null : 0;
            messages.Add($"Account {cut.Data.Id} stood below itself in the family tree and gets another place");
        }
        return messages;
    }

    static bool IsSound(AccountData data, LevelTable levels) => data is { Balance: var balance } && data.Level >= 1 && data.Level <= levels.Count
        && double.IsFinite(balance.Ingame + balance.Premium + balance.Festive + data.FullPower + data.IntrinsicPower + data.ActivityValue);
}
