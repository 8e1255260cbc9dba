/*
 * Plays a new robot for sixty minutes with the sensible skills, reports its levels and waits, and
 * records the aims it misses.
 */
namespace Balance;

/// <summary>The sensible player's first hour after the tutorial.</summary>
static class FirstHour
{
    public static void Report(Village village, Aims aims, TextWriter report)
    {
        var robot = new Robot(village);
        robot.Play(60, Players.Sensible(robot));
        var news = robot.News.ConvertAll(news => news.Age);
        // Start and end count as limits, so a quiet beginning or end is a gap too. News at 100 and
        // 400 with age 3600 gives gaps of 100, 300 and 3200.
        var longest = news.Prepend(0).Zip(news.Append(robot.Age), (from, to) => to - from).Max();
        report.WriteLine($"""
            First hour: level 2 after {robot.AgeAt(2) / 60:F0} minutes, level 3 after {robot.AgeAt(3) / 60:F0}, level 4 after {robot.AgeAt(4) / 60:F0}.
            Something new {news.Count} times, at the latest after {longest / 60:F1} minutes; the longest time with nothing to do is {robot.LongestWait:F0} seconds.

            """);
        // An unreached level has an infinite age, so the aim is missed.
        aims.Expect(robot.AgeAt(2) <= 10 * 60, "level 2 within 10 minutes");
        aims.Expect(robot.AgeAt(4) is >= 45 * 60 and <= 60 * 60, "level 4 in about an hour");
        aims.Expect(Math.Max(longest, robot.LongestWait) < 5 * 60, "never five minutes with nothing to do or nothing new");
    }
}
