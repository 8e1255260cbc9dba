using Balance;

namespace Tests;

/// <summary>The quick part of what the robots of tools/Balance check.</summary>
public sealed class BalanceTests
{
    [Fact]
    public void The_first_hour_is_never_dull_and_no_trade_makes_rich()
    {
        using var village = new Village();
        var aims = new Aims();
        FirstHour.Report(village, aims, TextWriter.Null);
        Trade.Report(village, aims, TextWriter.Null);
        Assert.Empty(aims.Missed);
    }
}
