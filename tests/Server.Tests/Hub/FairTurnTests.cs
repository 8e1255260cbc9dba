using Server;

namespace Tests;

public sealed class FairTurnTests
{
    readonly FairTurns turns = new(atOnce: 1);

    [Fact]
    public void A_hundred_calls_of_one_address_keep_nobody_else_waiting()
    {
        var crowd = Enumerable.Range(0, 100).Select(_ => turns.WaitAsync("10.6.6.6")).ToList();
        var other = turns.WaitAsync("10.1.1.1");
        for (var i = 0; i < 2; i++) turns.Release();
        Assert.Equal((true, 2), (other.IsCompleted, crowd.Count(call => call.IsCompleted)));
    }

    [Fact]
    public void Who_shares_an_address_is_not_overtaken_by_those_who_come_later()
    {
        var pupils = Enumerable.Range(0, 50).Select(_ => turns.WaitAsync("10.1.1.1")).ToList();
        for (var i = 0; i < 25; i++) turns.Release();
        for (var i = 0; i < 25; i++)
        {
            _ = turns.WaitAsync("10.1.1.1");
            turns.Release();
        }
        Assert.All(pupils, pupil => Assert.True(pupil.IsCompleted));
    }
}
