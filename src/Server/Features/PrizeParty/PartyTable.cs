namespace Server;

/// <param name="FundStart">The gems that lie on the heap before anybody has a point.</param>
/// <param name="PointsForGems">The points needed for the first gem, the second and so on.</param>
[Table("dragon")]
public sealed record PartyTable(double FundStart, double[] PointsForGems) : ICheckedTable
{
    public int GemsFor(double points) => PointsForGems.Count(needed => needed <= points);

    IEnumerable<string> ICheckedTable.Faults(Tables tables)
    {
        if (PointsForGems is not [> 0, ..] || !PointsForGems.Order().SequenceEqual(PointsForGems))
            yield return "PointsForGems must rise, and begin above 0";
    }
}
