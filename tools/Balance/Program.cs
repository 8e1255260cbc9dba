/*
 * Runs the four reports against one shared village and one list of aims, then writes the missed
 * aims to the error stream. Any arguments other than none or exactly "news" print the usage and
 * return 2 before a village is created.
 */
using Balance;

const string Usage = """
    dotnet run --project tools/Balance          robots play: the first hour, fourteen days, income by activity, circles of trade
    dotnet run --project tools/Balance -- news  also everything new in the sensible player's fourteen days

    The exit code is 1 if the game's numbers miss an aim.
    """;

if (args is not ([] or ["news"]))
{
    Console.Error.WriteLine(Usage);
    return 2;
}
using var village = new Village();
var aims = new Aims();
FirstHour.Report(village, aims, Console.Out);
// Must precede the income table, which takes its places and powers from this robot.
var sensible = Lives.Report(village, aims, Console.Out);
IncomeTable.Report(village, aims, Console.Out, sensible);
Trade.Report(village, aims, Console.Out);
if (args is ["news"]) foreach (var (age, text) in sensible.News) Console.WriteLine($"{TimeSpan.FromSeconds(age):d' 'hh':'mm':'ss} {text}");
foreach (var aim in aims.Missed) Console.Error.WriteLine($"Missed: {aim}");
return aims.Missed.Count == 0 ? 0 : 1;
