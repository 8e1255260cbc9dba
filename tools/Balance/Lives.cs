namespace Balance;

/// <summary>Fourteen days of three players: one plays everything, one brews only single weeds, one only fights.</summary>
static class Lives
{
    const int Days = 14;

    /// <summary>The hour of each visit after the first hour, and its length in minutes.</summary>
    static readonly (double Hour, double Minutes)[] FirstDay = [(4, 15), (8, 15), (12, 12)], Day = [(0, 12), (4.5, 12), (9, 15), (12.5, 20)];

    /// <summary>Returns the sensible player.</summary>
    public static Robot Report(Village village, Aims aims, TextWriter report, bool withNews)
    {
        var sensible = new Life(village, Sensible);
        sensible.Live();
        ReportHour(sensible, aims, report);
        report.WriteLine();
        sensible.Report(report);
        var ways = sensible.Robot.Ledger.Where(entry => entry.Value.Coins > 0).ToList();
        report.WriteLine($"Coins came from: {string.Join(", ", ways.Select(way => $"{way.Key} {way.Value.Coins / ways.Sum(one => one.Value.Coins):P0}"))}");
        aims.Expect(sensible.Robot.AgeAt(10) / 86400 is >= 10 and <= Days, "level 10 in about two weeks");
        report.WriteLine();
        foreach (var (name, skills) in (Dictionary<string, Func<Robot, Skill[]>>)new() { ["only single weeds"] = SingleWeeds, ["only fights"] = Fighter })
        {
            var other = new Life(village, skills);
            other.Live();
            report.WriteLine($"Who {name}: level {other.Robot.Data.Level}, {other.Robot.Data.Experience} experience, power {other.Robot.Data.FullPower:F0}");
            aims.Expect(other.Robot.Data.Experience < 0.7 * sensible.Robot.Data.Experience, $"who {name} falls behind");
        }
        if (withNews) foreach (var (age, text) in sensible.Robot.News) report.WriteLine($"{age / 60,8:F1} {text}");
        return sensible.Robot;
    }

    static void ReportHour(Life life, Aims aims, TextWriter report)
    {
        var ages = life.Robot.News.Select(news => news.Age / 60).Where(age => age <= 60).ToList();
        var longest = ages.Prepend(0).Zip(ages.Append(60), (from, to) => to - from).Max();
        report.WriteLine($"The first hour: level 2 after {AgeAt(2):F0} minutes, 3 after {AgeAt(3):F0}, 4 after {AgeAt(4):F0}. "
            + $"{ages.Count} times something new, at the latest after {longest:F1} minutes; never more than {life.WaitInFirstHour / 60:F1} minutes without anything to do.");
        aims.Expect(AgeAt(2) <= 10, "level 2 within 10 minutes");
        aims.Expect(AgeAt(4) is >= 45 and <= 75, "level 4 in about an hour");
        aims.Expect(life.WaitInFirstHour < 300 && longest < 5, "never five minutes without anything to do, or anything new");

        double AgeAt(int level) => life.Robot.AgeAt(level) / 60;
    }

    static Skill[] Sensible(Robot robot) =>
    [
        new LetterReader(robot), new MissionRunner(robot), new Homemaker(robot),
        new PotionMaker(robot, 10, maker => maker.FreePlaces.Count() > 3 ? 1 : 2), new Hunter(robot), new Gatherer(robot),
    ];

    static Skill[] SingleWeeds(Robot robot) => [new LetterReader(robot), new Homemaker(robot), new PotionMaker(robot, 1, _ => 0)];

    static Skill[] Fighter(Robot robot) => [new LetterReader(robot), new Homemaker(robot), new Hunter(robot)];

    sealed class Life(Village village, Func<Robot, Skill[]> skills)
    {
        readonly List<string> table = [];

        public Robot Robot { get; } = new(village);

        public double WaitInFirstHour { get; private set; }

        public void Live()
        {
            var own = skills(Robot);
            Robot.Play(60, own);
            WaitInFirstHour = Robot.LongestWait;
            for (var day = 1; day <= Days; day++)
            {
                foreach (var (hour, minutes) in day == 1 ? FirstDay : Day)
                {
                    Robot.BeAway((day - 1) * 86400 + hour * 3600 - Robot.Age);
                    Robot.Play(minutes, own);
                }
                var data = Robot.Data;
                table.Add($"| {day} | {data.Level} | {data.Experience} | {data.Balance.Ingame} | {data.Balance.Premium} | {data.FullPower:F0} |");
            }
        }

        public void Report(TextWriter report)
        {
            report.WriteLine("| Day | Level | Experience | Coins | Gems | Power |\n|---|---|---|---|---|---|");
            table.ForEach(report.WriteLine);
        }
    }
}
