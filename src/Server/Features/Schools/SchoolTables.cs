namespace Server;

/// <param name="LevelGlory">The glory at which a school reaches each level, starting with level 1.</param>
/// <param name="MembersAtLevel">The seats at each level, the master's included.</param>
/// <param name="MembershipFromLevel">The player level at which schools open.</param>
/// <param name="RankGlory">The glory that a member has brought for rank 1, rank 2 and so on; the last rank needs none.</param>
/// <param name="CallerAfterMinutes">The time until the first neighbour comes to a new school, then to the next; the last value repeats.</param>
/// <param name="Crest">The crest store. A shade has one row for each shape.</param>
[Table("school")]
public sealed record SchoolTable(
    long[] LevelGlory, int[] MembersAtLevel, int MembershipFromLevel, long[] RankGlory, double[] CallerAfterMinutes,
    VisitHabit[] VisitHabits, UserEdification[] Offerings, SchoolCrestStoreElement[] Crest) : ICheckedTable
{
    public byte LevelAt(long glory) => (byte)LevelGlory.Count(needed => needed <= glory);

    public int SeatsAt(long glory) => MembersAtLevel[LevelAt(glory) - 1];

    /// <summary>0 at the last level.</summary>
    public long GloryToNextLevel(long glory) => Math.Max(0, LevelGlory.ElementAtOrDefault(LevelAt(glory)) - glory);

    public int RankAt(long glory) => 1 + RankGlory.Count(needed => needed > glory);

    public long GloryOf(byte offering) => (long)Array.Find(Offerings, other => other.Kind == offering)!.Glory;

    public VisitHabit HabitOf(Neighbour neighbour) => VisitHabits.Last(habit => habit.FromActivity <= neighbour.Row.Activity);

    IEnumerable<string> ICheckedTable.Faults(Tables tables)
    {
        if (LevelGlory is not [0, ..] || !LevelGlory.Order().SequenceEqual(LevelGlory)) yield return "LevelGlory must start with 0 and rise";
        if (MembersAtLevel.Length != LevelGlory.Length) yield return "MembersAtLevel and LevelGlory must have the same length";
        if (CallerAfterMinutes is [] || CallerAfterMinutes.Any(minutes => minutes < 1)) yield return "CallerAfterMinutes needs values from 1 up";
        if (VisitHabits is not [{ FromActivity: 0 }, ..]) yield return "VisitHabits must start with FromActivity 0";
        foreach (var habit in VisitHabits)
            if (habit.EveryDays < 1 || !Array.Exists(Offerings, offering => offering.Kind == habit.Offering))
                yield return $"the visit habit from activity {habit.FromActivity} has no days or the unknown offering {habit.Offering}";
        foreach (var fault in Tables.Duplicates(Offerings, offering => $"offering {offering.Kind}")) yield return fault;
        foreach (var fault in Tables.Duplicates(Crest, part => $"crest part {part.Type}.{part.Kind}")) yield return fault;
    }
}

/// <summary>How often neighbours come to their school, and what they put on the plinth.</summary>
/// <param name="FromActivity">The habit is that of neighbours with at least this activity.</param>
public sealed record VisitHabit(double FromActivity, int EveryDays, byte Offering)
{
    long Period => EveryDays * TimeSpan.TicksPerDay;

    public long VisitsBetween(Neighbour neighbour, DateTimeOffset from, DateTimeOffset to) =>
        VisitNumber(neighbour, to) - VisitNumber(neighbour, from);

    public DateTimeOffset LastVisit(Neighbour neighbour, DateTimeOffset now) =>
        new(VisitNumber(neighbour, now) * Period + FirstVisit(neighbour), TimeSpan.Zero);

    long VisitNumber(Neighbour neighbour, DateTimeOffset date) => Math.Max(0, date.UtcTicks - FirstVisit(neighbour)) / Period;

    /// <summary>Spreads the neighbours evenly over the days and hours.</summary>
    long FirstVisit(Neighbour neighbour) => (long)(neighbour.Id * 0.618 % 1 * Period);
}

/// <summary>The schools of a new world. Their members are in players.json.</summary>
[Table("schools")]
public sealed class FirstSchoolTable : List<FirstSchool>, ICheckedTable
{
    IEnumerable<string> ICheckedTable.Faults(Tables tables)
    {
        var (neighbours, store) = (tables.Get<NeighbourTable>().Players, tables.Get<SchoolTable>().Crest);
        foreach (var school in this)
        {
            if (!Array.Exists(neighbours, row => row.Id == school.Master && row.School == school.Master))
                yield return $"{school.Name} has the unknown master {school.Master}";
            if (school.CrestElements().Any(part => part.Type != SchoolCrestElement.Gradient
                && !Array.Exists(store, row => (row.Type, row.Kind) == (part.Type, part.Kind))))
                yield return $"{school.Name} has an unknown crest part";
        }
        foreach (var row in neighbours.Where(row => row.School != 0 && !Exists(school => school.Master == row.School)))
            yield return $"the school {row.School} of neighbour {row.Id} is missing";
    }
}

/// <param name="Crest">Type and kind of each part.</param>
public sealed record FirstSchool(long Master, string Name, long Glory, byte MinLevel, bool AutoApprove, int[][] Crest)
{
    public SchoolCrestElement[] CrestElements() =>
        [.. Crest.Select(part => new SchoolCrestElement { Type = (byte)part[0], Kind = (byte)part[1] })];
}
