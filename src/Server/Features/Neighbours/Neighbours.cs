namespace Server;

/// <summary>
/// The invented accounts. They are not in <see cref="World.Players"/>, so logins, e-mails and the heartbeat never find them. Their
/// levels and rooms depend only on the table and the world's age in days, and are computed when asked for, at most once a day.
/// </summary>
public sealed class Neighbours(World world, NeighbourTable table, NeighbourRooms rooms, TimeProvider time) : IRules
{
    /// <summary>All growth has ended long before; the limit keeps the founding date within the range of dates.</summary>
    const int MaxAgeInDays = 36_500;

    int? computedForAge;

    /// <summary>In the table's order, as they are today.</summary>
    internal IReadOnlyList<Neighbour> All
    {
        get
        {
            var (neighbours, age) = (world.Neighbourhood.Neighbours, AgeInDays);
            if (age != computedForAge) neighbours.ForEach(neighbour => Grow(neighbour, age));
            computedForAge = age;
            return neighbours;
        }
    }

    int AgeInDays => Math.Clamp((time.GetUtcNow() - world.Neighbourhood.FoundedAt).Days, 0, MaxAgeInDays);

    /// <summary>Gives the world one neighbour for each row of the table, keeping the saved ones. Called once, before the server listens.</summary>
    internal void Populate()
    {
        var saved = world.Neighbourhood;
        if (saved.FoundedAt == default) saved.FoundedAt = world.Players.Select(player => player.CreatedAt).Append(time.GetUtcNow()).Min();
        saved.Neighbours = [.. table.Players.Select(FindOrCreate)];
    }

    [Command("age DAYS: makes the world that much older for the neighbours, who grow accordingly")]
    internal string Age(ushort days)
    {
        world.Neighbourhood.FoundedAt = time.GetUtcNow().AddDays(-Math.Min(AgeInDays + days, MaxAgeInDays));
        return $"The world is {AgeInDays} days old; the strongest neighbour has {All.Max(neighbour => neighbour.Data.FullPower):F0} power";
    }

    Neighbour FindOrCreate(NeighbourRow row)
    {
        var neighbour = world.Neighbourhood.Neighbours.Find(saved => saved.Id == row.Id)
            ?? new() { Id = row.Id, TreeParentId = row.Parent, SchoolId = row.School };
        (neighbour.Row, neighbour.Data.Name, neighbour.Data.ReferralId) = (row, row.Name, $"T{row.Id}");
        return neighbour;
    }

    void Grow(Neighbour neighbour, int age)
    {
        var power = table.PowerAfter(neighbour.Row, age);
        neighbour.Data.Level = table.LevelAt(neighbour.Row, power);
        rooms.Furnish(neighbour, power);
    }
}
