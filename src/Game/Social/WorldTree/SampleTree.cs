/*
 * Makes a fixed navigation frame and suggestions out of the sample neighbours, without asking the
 * server. Each read of a property builds new objects.
 */
namespace Game;

/// <summary>An example part of the player tree, for the gallery.</summary>
static class SampleTree
{
    const long Own = 4;

    /// <summary>
    /// Side lists run outwards from the cursor, as NavigationWheel reads them, so the central row
    /// appears as 6, 8, 4, 3 from left to right.
    /// </summary>
    public static NavigationFrame Frame => new()
    {
        Cursor = Row(Own, left: [8, 6], right: [3]),
        Right = Row(7, left: [5]),
        Class1CursorItem = SampleNeighbour.Own.CauldronItem,
        Parents = [Row(12)],
        Children = [Row(1, left: [9], right: [10]), Row(2)],
    };

    public static TopListItem[] SuitableNodes => [Suggest(2), Suggest(4), Suggest(6)];

    static NavigationNode Node(long id)
    {
        // Other ids serve as neighbour numbers too, so the id must fit an int.
        var neighbour = id == Own ? SampleNeighbour.Own : SampleNeighbour.Number((int)id);
        return new()
        {
            Id = id,
            Nick = neighbour.Name,
            Power = new() { Value = neighbour.Power },
            KeeperTrailLength = id switch { Own => 0, 10 => 1, _ => -1 },
            Visited = true,
        };
    }

    static TopListItem Suggest(int number)
    {
        var neighbour = SampleNeighbour.Number(number);
        return new() { UserId = number, Nick = neighbour.Name, Power = neighbour.Power };
    }

    /// <summary>
    /// An omitted side becomes an empty list, not null.
    /// </summary>
    static NavigationLayer Row(long cursor, long[]? left = null, long[]? right = null) => new()
    {
        Cursor = Node(cursor),
        Left = [.. (left ?? []).Select(Node)],
        Right = [.. (right ?? []).Select(Node)],
    };
}
