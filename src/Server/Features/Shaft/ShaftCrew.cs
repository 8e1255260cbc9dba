namespace Server;

/// <summary>Those who dig with a player: friends who have a shaft of their own, and neighbours, the player's friends first.</summary>
public sealed class ShaftCrew(World world, Neighbours neighbours, Calendar calendar, ShaftTable table, EventTable events, Random random) : ITimed
{
    /// <summary>Friends who have come since the last look dig at once, because the game asks the player to invite some.</summary>
    void ITimed.Beat(Player player)
    {
        var (shaft, friends) = (player.Shaft, player.Circle.Friends);
        if (shaft.Crew.Count == 0) return;
        for (var i = 0; i < friends.Count; i++)
            if (Friends.IsOwn(friends[i]) && !shaft.Crew.Contains(friends[i].Id) && (i >= shaft.KnownFriends || HasShaft(friends[i].Id)))
                shaft.Crew.Insert(0, friends[i].Id);
        shaft.KnownFriends = friends.Count;
    }

    internal void Gather(Player player)
    {
        player.Shaft.KnownFriends = player.Circle.Friends.Count;
        Add(player, table.CrewAtStart + 1);
    }

    internal void Grow(Player player) => Add(player, table.CrewGrowth);

    /// <summary>The number of diggers when nobody rests.</summary>
    internal static int Full(Player player) => Math.Max(0, player.Shaft.Crew.Count - 1);

    /// <summary>The number of diggers right now. In the first half of one round too few dig to keep the level.</summary>
    internal int Digging(Player player)
    {
        var (state, full) = (calendar.StateOf(player, Shaft.Code), Full(player));
        if (state.Phase != EventPhase.Round || state.Round != table.PauseInRound) return full;
        var length = events.Row(Shaft.Code).Phases.First(phase => phase.Round == state.Round).Seconds ?? 0;
        return calendar.SecondsLeft(player, Shaft.Code) <= length / 2 ? full
            : Math.Min(full, (table.Row(player.Shaft.EfficiencyLevel)?.Referral1Count ?? 1) - 1);
    }

    /// <summary>The level of the next round, if the crew stays as it is.</summary>
    internal int NextLevel(Player player) => table.LevelWith(Digging(player));

    internal void Add(Player player, int count)
    {
        var crew = player.Shaft.Crew;
        var friends = player.Circle.Friends.Where(Friends.IsOwn).Select(friend => friend.Id).ToHashSet();
        var free = neighbours.All.Select(neighbour => neighbour.Id).Where(id => !crew.Contains(id)).ToArray();
        random.Shuffle(free);
        crew.AddRange(free.OrderByDescending(friends.Contains).Take(count));
    }

    bool HasShaft(long id) => world.Player(id) is { } friend && calendar.StateOf(friend, Shaft.Code).Phase == EventPhase.Round;
}
