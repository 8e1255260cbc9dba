/*
 * Compares activities by letting a new robot play a single skill for thirty minutes, once for each
 * column and each place. The robot is first put at the level of the place and given the power that
 * the sensible player had on reaching it, so that player's run must be complete before.
 */
namespace Balance;

/// <summary>What a minute of each activity earns for an active player who has just reached a place.</summary>
static class IncomeTable
{
    const double Minutes = 30;

    /// <param name="sensible">Tells how strong a player is on reaching a place.</param>
    public static void Report(Village village, Aims aims, TextWriter report, Robot sensible)
    {
        report.WriteLine(
            "\n| Coins a minute, in place | one weed a pot | three | three merged twice | ten | merged once | merged twice | guests | errands |");
        report.WriteLine("|---|---|---|---|---|---|---|---|---|");
        // Levels has one entry for each level reached, so its count is the last place and place -
        // 1 is the index.
        for (var place = 1; place <= sensible.Levels.Count; place++)
        {
            var (single, few, fewMerged) = (Brew(1, merges: 0), Brew(3, merges: 0), Brew(3, merges: 2));
            var (full, merged, twice) = (Brew(10, merges: 0), Brew(10, merges: 1), Brew(10, merges: 2));
            var guests = Earn(robot => new Hunter(robot, (byte)place)).CoinsPerMinute;
            var errands = Earn(robot => new MissionRunner(robot)).CoinsPerMinute;
            report.WriteLine(
                $"| {place} | {single:F0} | {few:F0} | {fewMerged:F0} | {full:F0} | {merged:F0} | {twice:F0} | {guests:F0} | {errands:F0} |");
            aims.Expect(full > 3 * single && merged > 1.05 * full,
                $"in place {place}, a full pot pays better than a single weed, and merging better still");
            aims.Expect(fewMerged > 1.3 * few && few > single,
                $"in place {place}, merging also pays for a hand that puts only three weeds into the pot");

            // Divides by the whole half hour, waiting included, whereas CoinsPerMinute counts only
            // the seconds spent inside Try. 600 coins from 5 minutes of attention are 20 a minute
            // here, but 120 for guests or errands.
            double Brew(int weeds, int merges) => Earn(robot => new PotionMaker(robot, weeds, _ => merges)).Coins / Minutes;

            Earnings Earn(Func<Robot, Skill> choose)
            {
                var robot = new Robot(village);
                village.Do($"level {robot.Data.Id} {place}");
                // Set after the level command and before the skill plays, so that the fights begin
                // with this power.
                robot.Data.FullPower = sensible.Levels[place - 1].Power;
                var skill = choose(robot);
                robot.Play(Minutes, skill);
                // The entry exists because Play tries the skill at least once. Gifts for new
                // levels are booked under another name and do not count here.
                return robot.Ledger[skill.Name];
            }
        }
    }
}
