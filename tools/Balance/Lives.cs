/*
 * Simulates fourteen days of visits for the sensible player and then for each of the other ways to
 * play, and compares their final power. Live creates the robot, builds its skills and alternates
 * absence with play. Report prints the sensible player's progress through a callback after each
 * day, and returns that robot so that its levels and news can be used further.
 */
namespace Balance;

/// <summary>Fourteen days of the sensible player, and of others who leave something out.</summary>
static class Lives
{
    const int Days = 14;

    /// <summary>The hour of each visit, and its length in minutes. The first day begins with an hour.</summary>
    static readonly (double Hour, double Minutes)[] FirstDay = [(0, 60), (4, 15), (8, 15), (12, 12)], Day = [(0, 12), (4.5, 12), (9, 15), (12.5, 20)];

    /// <summary>
    /// The names are put into the sentence "who ... is weaker", so they must be verb phrases. The
    /// functions are called once for each robot, because skills belong to one robot and keep state.
    /// </summary>
    static readonly (string Name, Func<Robot, Skill[]> Skills)[] Others =
    [
        ("never brews", Players.Without<PotionMaker>), ("never fights", Players.Without<Hunter>), ("runs no errands", Players.Without<MissionRunner>),
        ("never gathers", Players.Without<Gatherer>), ("brews only single weeds", Players.SingleWeeds), ("only fights", Players.Fighter),
    ];

    /// <summary>Returns the sensible player.</summary>
    public static Robot Report(Village village, Aims aims, TextWriter report)
    {
        report.WriteLine("| Day | Level | Experience | Coins | Gems | Power |\n|---|---|---|---|---|---|");
        var sensible = Live(village, Players.Sensible, (day, data) =>
        {
            if (day is 1 or 2 or 4 or 7 or 10 or Days)
                report.WriteLine(
                    $"| {day} | {data.Level} | {data.Experience} | {data.Balance.Ingame} | {data.Balance.Premium} | {data.FullPower:F0} |");
        });
        // Both ends count, and a level that was never reached is infinite and misses the aim.
        aims.Expect(sensible.AgeAt(10) / 86400 is >= 10 and <= Days, "level 10 in about two weeks");
        // Activities that cost more than they earned are left out of the total as well, so the
        // shares add up to 100%. With 300, 100 and -250, the shares are 75% and 25%.
        var sources = sensible.Ledger.Where(source => source.Value.Coins > 0).ToList();
        var total = sources.Sum(source => source.Value.Coins);
        report.WriteLine($"\nCoins came from: {string.Join(", ", sources.Select(source => $"{source.Key} {source.Value.Coins / total:P0}"))}.");

        report.WriteLine("\n| After fourteen days | Level | Experience | Power |\n|---|---|---|---|");
        Compare("plays everything", sensible);
        foreach (var (name, skills) in Others)
        {
            var other = Live(village, skills);
            Compare(name, other);
            // The margin demands more than 3% less power; against 1000, a robot with 970 still
            // misses the aim.
            aims.Expect(other.Data.FullPower < 0.97 * sensible.Data.FullPower, $"who {name} is weaker than who plays everything");
        }
        return sensible;

        void Compare(string name, Robot robot) =>
            report.WriteLine($"| {name} | {robot.Data.Level} | {robot.Data.Experience} | {robot.Data.FullPower:F0} |");
    }

    static Robot Live(Village village, Func<Robot, Skill[]> choose, Action<int, AccountData>? afterDay = null)
    {
        var robot = new Robot(village);
        var skills = choose(robot);
        for (var day = 1; day <= Days; day++)
        {
            foreach (var (hour, minutes) in day == 1 ? FirstDay : Day)
            {
                // Visit times count from the robot's start, and only the remainder is waited, so a
                // visit that overruns does not shift later ones. If the first ends at 3610
                // seconds, the wait until hour 4 is 14400 - 3610 = 10790. Visits must be in order
                // and not overlap, or the wait becomes negative.
                robot.BeAway((day - 1) * 86400 + hour * 3600 - robot.Age);
                robot.Play(minutes, skills);
            }
            // Called after the day's last visit, not at midnight.
            afterDay?.Invoke(day, robot.Data);
        }
        return robot;
    }
}
