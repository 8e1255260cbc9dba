namespace Balance;

/// <summary>What a minute of each activity earns in each place, for a player who has just reached it.</summary>
static class IncomeTable
{
    const double Minutes = 30;

    static readonly (string Name, int Weeds, int Merges)[] Brews = [("One weed", 1, 0), ("Ten weeds", 10, 0), ("merged", 10, 1), ("twice", 10, 2)];

    /// <param name="sensible">Tells how strong a player is on reaching a place.</param>
    public static void Report(Village village, Aims aims, TextWriter report, Robot sensible)
    {
        report.WriteLine($"\n| Place | {string.Join(" | ", Brews.Select(brew => brew.Name))} | Guest | Errands | Gathering |\n|---|---|---|---|---|---|---|---|");
        for (byte place = 1; place <= sensible.Levels.Count; place++)
        {
            var brews = Brews.Select(brew => Income(brew.Weeds, brew.Merges)).ToList();
            var guest = Earn(robot => new Hunter(robot, place)).CoinsPerMinute;
            var errands = Earn(robot => new MissionRunner(robot)).CoinsPerMinute;
            report.WriteLine($"| {place} | {string.Join(" | ", brews.Select(coins => $"{coins:F0}"))} | {guest:F0} | {errands:F0} | |");
            aims.Expect(brews[1..].Min() > 1.5 * brews[0], $"in place {place}, filling the pot and merging pay clearly better than single weeds");

            double Income(int weeds, int merges) => Earn(robot => new PotionMaker(robot, weeds, _ => merges, place)).Coins / Minutes;

            Earnings Earn(Func<Robot, Skill> practise)
            {
                var robot = new Robot(village);
                village.Do($"level {robot.Data.Id} {place}");
                robot.Data.FullPower = sensible.Levels[place - 1].Power;
                var skill = practise(robot);
                robot.Play(Minutes, skill);
                return robot.Ledger[skill.Name];
            }
        }
    }
}
