namespace Server;

/// <summary>
/// The neighbours' team monsters that each player sees, in the game levels that the player has reached. The neighbours fight them with
/// or without the player; after a battle the record is used for the next monster, so that clients do not collect old ones.
/// </summary>
public sealed class NeighbourMonsters(
    World world, NeighbourMonsterTable table, Neighbours neighbours, Monsters monsters, Battles battles, Push push, TimeProvider time, Random random)
    : ITimed, ILoggingIn
{
    /// <summary>What should have happened longer ago is skipped.</summary>
    const int MaxSecondsLate = 300;

    readonly NeighbourMonsterRow row = table.NeighbourMonsters;

    void ITimed.Beat(Player player)
    {
        if (push.IsOnline(player)) GoOn(player);
    }

    void ILoggingIn.LoggingIn(Player player) => GoOn(player);

    void GoOn(Player player)
    {
        while (player.NeighbourMonsters.Count < row.Most) player.NeighbourMonsters.Add(new() { Monster = new() { Id = world.NewId() } });
        var resting = player.NeighbourMonsters.FindAll(owned => owned is { Battle: null, Monster.Status: not MonsterStatus.InactiveTeam });
        var missing = row.Least - (player.NeighbourMonsters.Count - resting.Count);
        foreach (var owned in resting.OrderBy(owned => owned.ReadyAt).Take(missing)) owned.ReadyAt = time.GetUtcNow();
        player.NeighbourMonsters.ForEach(owned => GoOn(player, owned));
    }

    /// <summary>A monster waits, is fought, and makes room for the next one.</summary>
    void GoOn(Player player, OwnedMonster owned)
    {
        for (var now = time.GetUtcNow(); ;)
        {
            battles.CatchUp(owned);
            if (owned.Battle is not null || owned.ReadyAt > now) return;
            if (owned.ReadyAt < now.AddSeconds(-MaxSecondsLate)) owned.ReadyAt = now.AddSeconds(-random.Next(MaxSecondsLate));
            if (owned.Monster.Status == MonsterStatus.InactiveTeam) battles.Begin(owned, owned.ReadyAt);
            else Arrive(player, owned);
        }
    }

    void Arrive(Player player, OwnedMonster owned)
    {
        var monster = owned.Monster;
        monster.GameLevel = monster.Kind = (byte)random.Next(1, (int)player.Data.Level + 1);
        var hosts = neighbours.All.Where(neighbour => neighbour.Data.Level >= monster.GameLevel).ToList();
        monster.OwnerId = hosts[random.Next(hosts.Count)].Id;
        owned.Wins = random.Next(row.MostWins + 1);
        monsters.Appear(owned, asTeam: true);
        monster.Published = true;
        owned.ReadyAt = owned.ReadyAt.AddSeconds(random.Next(row.LeastWait, row.MostWait));
    }
}

/// <param name="Least">The smallest number that a player sees at any time.</param>
/// <param name="MostWins">The more often a neighbour has won, the stronger the monster.</param>
/// <param name="LeastWait">The shortest time in seconds before the neighbours begin the battle.</param>
public sealed record NeighbourMonsterRow(int Least, int Most, int MostWins, int LeastWait, int MostWait);

[Table("monsters")]
public sealed record NeighbourMonsterTable(NeighbourMonsterRow NeighbourMonsters);
