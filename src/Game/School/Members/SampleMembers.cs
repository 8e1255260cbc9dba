namespace Game;

/// <summary>The example users as members of a school and as applicants to it.</summary>
static class SampleMembers
{
    /// <summary>The first is the master.</summary>
    public static List<SchoolMemberItem> All => [.. SampleNeighbour.All.Take(9).Select((neighbour, i) => Join(neighbour, i))];

    public static SchoolMemberItem Own => Join(SampleNeighbour.Own, daysAway: 0);

    public static List<SchoolApplication> Applicants => [.. SampleNeighbour.All.Skip(5).Take(4).Select(Apply)];

    static SchoolMemberItem Join(SampleNeighbour neighbour, int daysAway) => new()
    {
        UserId = neighbour.Power,
        Name = neighbour.Name,
        Rank = neighbour.Rank,
        Glory = neighbour.Glory,
        Power = neighbour.Power,
        LastAuthorized = new DateTime(2026, 12, 26).AddDays(-daysAway),
        Class1Item = neighbour.CauldronItem,
    };

    static SchoolApplication Apply(SampleNeighbour neighbour) =>
        new() { Name = neighbour.Name, Level = (byte)neighbour.Level, Power = neighbour.Power, Class1Item = neighbour.CauldronItem };
}
