using Balance;

const string Usage = """
    dotnet run --project tools/Balance          robots play the game: income by activity, the first hour, fourteen days, circles of trade
    dotnet run --project tools/Balance -- news  also everything new in the first robot's life

    The exit code is 1 if an aim is missed.
    """;

if (args is not ([] or ["news"]))
{
    Console.Error.WriteLine(Usage);
    return 2;
}

using var village = new Village();
var aims = new Aims(Console.Out);
var sensible = Lives.Report(village, aims, Console.Out, withNews: args is ["news"]);
IncomeTable.Report(village, aims, Console.Out, sensible);
Trade.Report(village, aims, Console.Out);
return aims.Missed == 0 ? 0 : 1;
